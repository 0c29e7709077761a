/*
 * Draws an NPC in two passes, paint for the body and paintName for the label, and both return
 * early unless isPainted agrees. paint picks a branch by template id; the branches for the post
 * and for ordinary bodies set markLift, which paintTaskMark reads afterwards to place its sign.
 * Both passes ask fruitPicture, so a fruit's picture, timer and name vanish together. Painting
 * also moves state on: the sign's frame and the celebration's tick count step forward inside
 * paint, and a call that returns early leaves them as they were.
 */
namespace Quorvane.World;

// Body pass and name pass of an NPC.
public partial class Npc
{
    const int PostPicture = 265;
    /// <summary>What the sign for an errand takes up while it nods.</summary>
    const int MarkWidth = 12, MarkHeight = 20;

    protected bool isFocused() => myCharacter().npcFocus == this;

    public override bool isShown() => !hidden && statusMe != StateHidden;

    bool isPainted() => !awaitingMap && isShown() && isInScreen();

    public override void paint(DrawContext g)
    {
        if (!isPainted())
            return;
        // With a nonzero typePk the inherited painting takes over, and the marker, sign and
        // template branches below are skipped; paintName makes no such check.
        if (typePk != 0)
        {
            base.paint(g);
            return;
        }
        // The constructor leaves the template null when its id lies outside templates.
        if (npcTemplate == null)
            return;
        switch (npcTemplate.id)
        {
            // No body is drawn, but control still reaches paintTaskMark.
            case Tree:
                break;
            case Post:
                paintOwnShadow(g);
                IconImageStore.drawIcon(g, PostPicture, cx, cy, 0, BottomCentre);
                paintFocusMarker(g, cy - height + 4);
                markLift = 60;
                break;
            case Fruit or GrowingFruit:
                paintFruit(g);
                break;
            default:
                paintOwnShadow(g);
                paintBodyOfTemplate(g, npcTemplate);
                if (TileMap.mapId != 51)
                    paintFocusMarker(g, cy - height - (npcTemplate.id == HighName ? 39 : 7));
                markLift = 65;
                break;
        }
        paintTaskMark(g);
    }

    void paintOwnShadow(DrawContext g) => g.drawImage(TileMap.shadowImage, cx, cy, Centre);

    void paintBodyOfTemplate(DrawContext g, CharTemplate template)
    {
        // Clamping keeps a frame beyond the table on its last row. Each row holds the head, leg
        // and body pieces in that order, and the body, painted last, covers the other two where
        // they overlap.
        var rows = frameTable[Math.Clamp(frame, 0, frameTable.Length - 1)];
        paintPiece(g, pieceOf(partAt(template.headId), rows[0]), rows[0], cx, cy, dir);
        paintPiece(g, pieceOf(partAt(template.legId), rows[1]), rows[1], cx, cy, dir);
        paintPiece(g, pieceOf(partAt(template.bodyId), rows[2]), rows[2], cx, cy, dir);
    }

    void paintFocusMarker(DrawContext g, int y)
    {
        if (isFocused() && currentSpeech == null)
            g.drawRegion(Monster.hpImage, 0, 0, 9, 6, 0, cx, y, BottomCentre);
    }

    void paintTaskMark(DrawContext g)
    {
        // clearTaskMarks sets the frame to -1, which ends here until chooseTaskMark finds a new
        // sign.
        if (effectFrameB < 0 || effectTemplateB is not { } mark || effectFrameB >= mark.frames.Length)
            return;
        var picture = mark.frames[effectFrameB];
        IconImageStore.drawIcon(g, picture.imageId, cx + picture.dx, cy + picture.dy - markLift, 0, Centre);
        // Takes screen coordinates, hence the camera is subtracted.
        BubbleRoom.take(cx - MarkWidth / 2 - GameScreen.camX, cy - markLift - MarkHeight / 2 - GameScreen.camY, MarkWidth, MarkHeight);
        // One frame lasts two game ticks, then the index wraps to 0.
        if (GameCanvas.gameTick % 2 == 0 && ++effectFrameB >= mark.frames.Length)
            effectFrameB = 0;
    }

    // --- the fruit that grows in stages ---

    /// <summary>The picture of the current stage; -1 when there is none to show.</summary>
    int fruitPicture() => imageIds != null && (uint)imageIndex < (uint)imageIds.Length && !npcTemplate!.pictureGone ? imageIds[imageIndex] : -1;

    static int heightOf(int iconId) =>
        IconImageStore.entries is { } entries && (uint)iconId < (uint)entries.Length ? DrawContext.getImageHeight(entries[iconId]?.image) : 0;

    void paintFruit(DrawContext g)
    {
        // Runs before fruitPicture is asked, so the tick that ends the celebration already paints
        // no fruit.
        if (celebrating && npcTemplate!.id == Fruit && imageIds != null)
            celebrate(npcTemplate);
        int picture = fruitPicture();
        if (picture < 0)
            return;
        int top = cy - heightOf(picture) - height;
        IconImageStore.drawIcon(g, picture, cx + GameUtil.randomRange(-1, 1), cy, 0, BottomCentre);
        int above = 12;
        if (isFocused())
        {
            paintFocusMarker(g, top + 7);
            // The timer moves up 8 pixels to clear the marker, as the name does in paintName.
            above = 20;
        }
        TextFont.boldWhite.drawStringBorder(g, timerText(), cx, top - above - TextFont.regularBlack.getHeight(), TextFont.alignCenter, TextFont.boldBrown);
    }

    /// <summary>
    /// Starts at -1 so that a timer standing at 0 still gets its text on the first call.
    /// </summary>
    int shownSeconds = -1;
    string secondsText = "";

    string timerText()
    {
        if (shownSeconds != timerSeconds)
        {
            shownSeconds = timerSeconds;
            secondsText = FormatUtil.formatDuration(timerSeconds);
        }
        return secondsText;
    }

    /// <summary>Sparks and bursts, a flash, and the fruit is gone for as long as the map lasts.</summary>
    void celebrate(CharTemplate template)
    {
        celebrationTicks++;
        if (GameCanvas.gameTick % 3 == 0)
            AnimEffectLayers.add(new AnimEffect(19, cx + GameUtil.randomRange(-50, 50), cy, 2, 1, -1));
        if (GameCanvas.gameTick % 15 == 0)
            AnimEffectLayers.add(new AnimEffect(18, cx + GameUtil.randomRange(-5, 5), cy + GameUtil.randomRange(-90, 0), 2, 1, -1));
        // The flash comes at tick 100, ten ticks before the picture goes.
        if (celebrationTicks == 100)
            GameScreen.getInstance().startPowerFlash(cx, cy);
        if (celebrationTicks < 110)
            return;
        celebrating = false;
        celebrationTicks = 0;
        // Set on the template, so it holds for each NPC that shares it; setTimer and forgetMap
        // bring the picture back.
        template.pictureGone = true;
    }

    // --- names lie on top of all bodies ---

    public virtual void paintName(DrawContext g)
    {
        if (!isPainted() || npcTemplate == null)
            return;
        bool focused = isFocused();
        switch (npcTemplate.id)
        {
            case Tree:
                return;
            case Post:
                drawTemplateName(g, focused ? -5 : -3);
                return;
            case Fruit or GrowingFruit:
                int picture = fruitPicture();
                if (picture >= 0)
                    drawTemplateName(g, focused ? -heightOf(picture) : 8 - heightOf(picture));
                return;
        }
        // Posts and fruit have returned by now, so they keep their names on these maps.
        if (TileMap.mapId is 51 or 113)
            return;
        if (npcTemplate.id == HighName)
            drawTemplateName(g, focused ? -47 : -40);
        else
            drawTemplateName(g, focused ? -15 : -8);
    }

    /// <summary>
    /// Height of the name above cy; 8 and 15 match the offsets of ordinary bodies in paintName and
    /// must change with them.
    /// </summary>
    public override int nameTop() => height + TextFont.regularBlack.getHeight() + (isFocused() ? 15 : 8);

    void drawTemplateName(DrawContext g, int dy) => WorldWriting.paintFixedName(g, TextFont.regularYellow, npcTemplate!.name, cx,
        cy - height - TextFont.regularBlack.getHeight() + dy);
}
