/*
 * Draws two overlays on the game view. The arrow takes the nearest NPC of the task's template and,
 * if it lies outside the camera's view, marks the screen edge in its direction. The war bar fits
 * its width between panel and chat button, draws both empty halves, lays each team's score over
 * them through a clip, and then adds the emblem, time, names and set marks. Positions of NPCs are
 * map pixels, while the painting works in screen pixels.
 */
namespace Quorvane.Game;

/// <summary>The arrow to the task's NPC and the score bar of a war between two sides.</summary>
public sealed partial class GameScreen
{
    /// <summary>Team colour whose tiles are the last pair of the bar's strip.</summary>
    const int LastPairColour = 4;

    string warTime = "";

    internal static bool isOnScreen(int x, int y) => x > camX && x < camX + screenW && y > camY && y < camY + screenH;

    /// <summary>Blinks at the edge while the NPC of the task is out of sight.</summary>
    static void paintNpcArrow(DrawContext g)
    {
        // A template of -1 means there is no NPC to point at. The arrow shows in ticks 5 to 9 of
        // every ten.
        int template = taskNpcTemplate();
        if (SpeechPopup.current != null || template == -1 || GameCanvas.gameTick % 10 < 5)
            return;
        var me = Char.myCharacter();
        if (nearestNpc(template, me.cx) is not { } npc || !npc.isShown() || isOnScreen(npc.cx, npc.cy))
            return;
        resetTranslateClip(g);
        paintEdgeArrow(g, npc.cx - me.cx, npc.cy - me.cy);
    }

    /// <summary>
    /// Compares horizontal distance only, so an NPC far above can win over one on the same level.
    /// On a tie the earlier in the list stays; null if none matches.
    /// </summary>
    static Npc? nearestNpc(int template, int x)
    {
        Npc? best = null;
        for (int i = 0; i < npcsOnMap.size(); i++)
            if (npcsOnMap.elementAt(i) is { } npc && npc.npcTemplate?.id == template
                && (best == null || Math.Abs(npc.cx - x) < Math.Abs(best.cx - x)))
                best = npc;
        return best;
    }

    /// <summary>An arrow at the middle of the edge toward which a distance points.</summary>
    internal static void paintEdgeArrow(DrawContext g, int dx, int dy)
    {
        int sideY = screenH / 2 + (GameCanvas.isTouch ? 10 : 30);
        // The longer axis picks the edge, and a tie goes to the sides. A distance of (30, -90)
        // gives the top middle, (-80, 50) the left edge; the unturned picture serves the right
        // edge.
        var (x, y, transform) = Math.Abs(dx) < Math.Abs(dy)
            ? dy < 0 ? (screenW / 2, 10, DrawContext.TRANS_ROT270) : (screenW / 2, screenH - 10, DrawContext.TRANS_ROT90)
            : dx > 0 ? (screenW - 10, sideY, DrawContext.TRANS_NONE) : (10, sideY, DrawContext.TRANS_ROT180);
        g.drawRegion(npcArrowImage, 0, 0, 13, 16, transform, x, y, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Centred, but between the info panel and the chat button.</summary>
    void paintWarBar(DrawContext g, int x, int y, int width)
    {
        // The frame width must be above 0 because paintWarSide() divides by it.
        if (warInfo is not { } war || warBarStrip is not { frameWidth: > 0 } bar || warEmblemStrip is not { } emblem)
            return;
        if (hudHidden || infoPanelMode != 1 || GameCanvas.panel.isShown || !isCompactWarMap())
            return;

        int from = DrawContext.getImageWidth(isNarrowScreen() ? compactFrameImage : panelFrameImage) + 4, to = chatButtonX - 4;
        // The minimum wins over the free space: it leaves each half two frames, one for the cap
        // and one for a tile.
        width = Math.Max(Math.Min(width, to - from), emblem.frameWidth + 4 * bar.frameWidth);
        int half = width / 2;
        x = Math.Max(Math.Min(x, GameCanvas.screenWidth - half), from + half);
        // With x 200, half 60 and an emblem 20 wide, side is 50: the left half spans 140 to 190,
        // the emblem 190 to 210, and the right half starts at 210.
        int side = half - emblem.frameWidth / 2, top = y + 3;
        int leftStart = x - half, rightStart = x + emblem.frameWidth / 2;

        paintWarSide(g, bar, leftStart, side, top, true, 1);
        paintWarSide(g, bar, rightStart, side, top, false, 1);
        int score = barFill(war.scoreA, war.matchCount, side);
        if (score > 0)
        {
            // The full half is drawn again in the team's tile, and the clip lets only the score's
            // pixels through. They adjoin the emblem, so this bar grows outward to the left: side
            // 50 and score 20 show the last 20 pixels.
            g.setClip(leftStart + side - score, top, score, bar.frameHeight);
            paintWarSide(g, bar, leftStart, side, top, true, war.const4 == LastPairColour ? 5 : 3);
        }
        score = barFill(war.scoreB, war.matchCount, side);
        if (score > 0)
        {
            g.setClip(rightStart, top, score, bar.frameHeight);
            paintWarSide(g, bar, rightStart, side, top, false, war.const6 == LastPairColour ? 5 : 3);
        }
        GameCanvas.resetTranslate(g);

        emblem.drawFrame(0, leftStart + side, y, 0, 0, g);
        paintWarTexts(g, war, x, y, bar.frameHeight, emblem.frameHeight);
    }

    /// <summary>One team's half: tiles with a cap at the outer end. The cap stands one frame before its tile in the strip.</summary>
    static void paintWarSide(DrawContext g, FrameStrip bar, int start, int side, int y, bool capLeft, int tile)
    {
        // The count is rounded up and the last tile is set flush with the end, overlapping its
        // neighbour. Side 45 and frames 10 wide leave 35 to tile: on the right half tiles stand at
        // 0, 10, 20 and 25, the cap at 35.
        int w = bar.frameWidth, tiled = side - w, count = (tiled + w - 1) / w;
        int first = capLeft ? start + w : start, last = capLeft ? start + tiled : start + tiled - w;
        for (int i = 0; i < count; i++)
            bar.drawFrame(tile, i < count - 1 ? first + w * i : last, y, 0, 0, g);
        bar.drawFrame(tile - 1, capLeft ? start : start + tiled, y, capLeft ? DrawContext.TRANS_MIRROR : DrawContext.TRANS_NONE, 0, g);
    }

    void paintWarTexts(DrawContext g, WarInfo war, int x, int y, int barHeight, int emblemHeight)
    {
        // The text is kept between frames and made anew only every tenth tick, or at once while it
        // is still empty.
        if (GameCanvas.gameTick % 10 == 0 || warTime.Length == 0)
            warTime = SystemUtil.formatTimeLeft(war.lastChangeTime, war.timeLeft, true, false);
        TextFont.boldYellow.drawOverWorld(g, warTime, x + 1, y + emblemHeight / 2 - TextFont.boldDarkGreen.getHeight() / 2, TextFont.alignCenter);

        int nameY = y + barHeight + DrawContext.getImageHeight(setMarkImage) / 2 + 7;
        fontForColor(war.const4).drawOverWorld(g, war.title, x - 5, nameY, TextFont.alignRight);
        fontForColor(war.const6).drawOverWorld(g, war.text, x + 5, nameY, TextFont.alignLeft);
        g.drawImage(warFlagImage, x, y + emblemHeight + 2, AnchorConst.VCENTER_HCENTER);
        paintSetMarks(g, war.state, war.valueA, x - 13, war.valueB, x + 13, nameY - 5);
    }

    /// <summary>The font of a team's colour.</summary>
    static TextFont fontForColor(int colour) => colour switch
    {
        1 => TextFont.boldGreen,
        3 => TextFont.boldDarkGreen,
        4 => TextFont.boldBlue,
        5 => TextFont.boldYellow,
        6 => TextFont.boldRed,
        7 => TextFont.boldBrown,
        _ => TextFont.boldWhite,
    };

    /// <summary>One mark for each set, growing outward; the lower half of the picture stands for a won one.</summary>
    public static void paintSetMarks(DrawContext g, int sets, int leftWins, int leftX, int rightWins, int rightX, int y)
    {
        if (setMarkImage is not { } marks)
            return;
        int w = marks.getWidth(), half = marks.getHeight() / 2;
        // With 3 sets and 2 wins the two marks nearest the middle come from the lower half, the
        // third from the upper. Wins beyond the number of sets are not drawn.
        for (int i = 0; i < sets; i++)
        {
            g.drawRegion(marks, 0, i < leftWins ? half : 0, w, half, 0, leftX - i * (half + 1), y, AnchorConst.VCENTER_HCENTER);
            g.drawRegion(marks, 0, i < rightWins ? half : 0, w, half, 0, rightX + i * (half + 1), y, AnchorConst.VCENTER_HCENTER);
        }
    }
}
