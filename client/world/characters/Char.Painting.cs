/*
 * Draws a character from the back layer to the front. paint() first settles whether and where
 * anything is shown, then calls the layers in order; paintCharWithoutSkill() chooses the place of
 * the body, and paintBody() looks up the parts and sets their pieces by the rows of frameTable.
 * Painting also writes state: measure() stores height and headTopY, which later layers and the
 * movement's ceiling test rely on. Shadow, head icons and ground dust are separate calls outside
 * this order.
 */
namespace Quorvane.World;

// The order of a character's layers, and its body: head, leg and body pieces with bag, hat and eyes.
public partial class Char
{
    protected const int TopLeft = 0, TopRight = DrawContext.ANCHOR_TOP | DrawContext.ANCHOR_RIGHT;
    protected const int Centre = DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_VCENTER;
    protected const int BottomCentre = DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_BOTTOM;
    const int TopCentre = DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_TOP;

    const int InvisibleMark = 1195, InvisibleMarkBlink = 1196, Bomb = 290;

    /// <summary>Height of the figure; names, bars and marks stand above it.</summary>
    public int height = 32;
    /// <summary>
    /// Unlike height, this becomes a y position in the coordinates the body was last painted at.
    /// </summary>
    public int headTopY = 32;
    public int bagTick;
    /// <summary>What the body was last painted from.</summary>
    public PartTemplate? headPart, legPart, bodyPart;
    ShownPart shownHead, shownBody, shownLeg;

    /// <summary>
    /// Any dir other than 1 is mirrored, 0 included.
    /// </summary>
    protected static int transformOf(int dir) => dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR;

    /// <summary>
    /// Looks at the horizontal range alone, so a runner above or below the view still passes;
    /// isInScreen() asks for both axes and the hiding flags.
    /// </summary>
    public bool isOutOfScreenX() => cx < GameScreen.camX || cx > GameScreen.camX + GameScreen.screenW;

    public bool isInScreen() => MapView.contains(cx, cy) && !offScreenFlag && !hiddenBody;

    public virtual void paint(DrawContext g)
    {
        if (hiddenByEffect)
            return;
        // A figure at a fixed place skips the screen test and all other layers, since its cx and
        // cy say nothing about where it is drawn.
        if (drawAtFixed)
        {
            paintCharWithoutSkill(g);
            return;
        }
        // Such a character is never drawn here; it can only lead the camera.
        if (cameraOnly)
        {
            if (isMainChar)
                leadCamera();
            return;
        }
        if (!isInScreen() || (GameScreen.hideOthers && !isMe))
            return;
        follower?.paint(g);
        paintMountBack(g);
        // Follower and rear mount are already drawn at this point and stay visible; everything
        // after them is left out.
        if ((TileMap.inMapSetA() && cy >= TileMap.pixelHeight - 48) || isTravelling)
            return;
        paintLink(g);
        paintPowerBadge(g);
        paintAuraBack(g);
        paintEffectsBehind(g);
        paintSetEffectBack(g);
        paintEffectsHighId(g);
        paintTrail(g);
        // A hidden body keeps the layers behind it but loses its name, bars and all that lies in
        // front.
        if (isBodyHidden())
            return;
        paintNameAndBars(g);
        // Only the body gives way to the skill; name, projectiles and front effects are still
        // drawn.
        if (!isBodyHeldBySkill())
            paintCharWithoutSkill(g);
        projectile?.paint(g);
        homingProjectile?.paint(g);
        paintSkillMarks(g);
        paintMountFront(g);
        paintSetEffectFront(g);
        paintFloorRing(g);
        paintAuraFront(g);
        paintEffectsFront(g);
        paintTargetArrow(g);
    }

    /// <summary>
    /// The length pattern rules out null and an empty array before element 0 is read.
    /// </summary>
    bool isBodyHidden() => statusMe == StateHidden || (hideFlags is { Length: > 0 } jump && jump[0] > 0);

    void leadCamera()
    {
        GameScreen.camTargetX = cx - GameScreen.halfScreenW;
        GameScreen.camTargetY = cy - GameScreen.twoThirdScreenH;
        // On a narrow screen the view shifts by a sixth toward dir: at a width of 180 and dir 1,
        // the character stands at 60 instead of 90, with more room ahead.
        if (!GameCanvas.isWidthAbove239)
            GameScreen.camTargetX += dir * GameScreen.sixthScreenW;
    }

    void paintLink(DrawContext g)
    {
        if (!showLink || !everyTick(2))
            return;
        g.setColor(0xF6F900);
        // Both ends are at half the figure's height. The two targets are tested separately, so two
        // lines can be drawn.
        if (linkChar != null)
            g.drawLine(cx, cy - height / 2, linkChar.cx, linkChar.cy - linkChar.height / 2);
        if (linkMonster != null)
            g.drawLine(cx, cy - height / 2, linkMonster.x, linkMonster.y - linkMonster.h / 2);
    }

    /// <summary>The afterimage of an instant move.</summary>
    void paintTrail(DrawContext g)
    {
        if (trailTicks <= 0)
            return;
        // Two poses take turns while more than 5 ticks are left; after that the second is dropped
        // and the image flickers out. paintBody() measures here too, so headTopY belongs to the
        // trail until the body itself is painted.
        if (everyTick(2))
            paintBody(g, trailX, trailY, dir, 25, true);
        else if (trailTicks > 5)
            paintBody(g, trailX, trailY, dir, 7, true);
    }

    public void paintCharWithoutSkill(DrawContext g)
    {
        // A failure in one body is logged and ends here, so that paint() still reaches the layers
        // that follow.
        try
        {
            if (drawAtFixed)
            {
                paintBody(g, fixedX, fixedY, dir, frame, false);
                return;
            }
            // An invisible character shows a mark to its own player and nothing of the body to
            // others. The mark changes for one tick in 50.
            if (!isInvisible)
                paintBody(g, cx, cy + bobOffset, dir, frame, true);
            else if (isMe)
                IconImageStore.drawIcon(g, GameCanvas.gameTick % 50 == 48 ? InvisibleMarkBlink : InvisibleMark, cx, cy - 18, 0, Centre);
            // Outside the branches above, so the bomb is seen on an invisible character too.
            if (showBomb)
                IconImageStore.drawIcon(g, Bomb, cx, cy, 0, BottomCentre);
        }
        catch (Exception e)
        {
            DebugLog.logError("Loi paint char without skill: " + e.Message);
            ErrorLog.once("character painting", e);
        }
    }

    public void paintBody(DrawContext g, int x, int y, int dir, int frame, bool withBag)
    {
        // A frame outside the table would fail at the lookups below; it takes the nearest valid
        // row instead.
        frame = Math.Clamp(frame, 0, frameTable.Length - 1);
        (headPart, legPart, bodyPart) = (partAt(head), partAt(leg), partAt(body));
        legPart?.fetchNextPiece();
        bodyPart?.fetchNextPiece();
        if (bag >= 0 && statusMe != StateDead)
            paintCarriedBag(g, x, y, dir, withBag);

        // In a row, element 1 is the distance to the side and element 2 the height above y.
        int[] headRow = frameTable[frame][HeadRow], legRow = frameTable[frame][LegRow], bodyRow = frameTable[frame][BodyRow];
        var headPiece = pieceOf(headPart, headRow);
        var bodyPiece = shownBody.piece(bodyPart, bodyRow);
        // The top of the body piece, by which the hat layers are placed; a missing piece counts as
        // dy 0.
        int hatY = y + (bodyPiece?.dy ?? 0) - bodyRow[2];
        if (statusMe == StateDead)
            paintDeadHalo(g, x, y, hatY, dir, headPiece, headRow);
        paintHatBack(g, frame, hatY);
        // The visible head may be an animated one, while eyes and measures go by the plain head,
        // so that names do not jump with the animation.
        var shownFace = shownHead.piece(partAt(animatedHeadId(head)), headRow);
        paintPiece(g, shownFace, headRow, x, y, dir);
        paintHatFront(g, frame, hatY);
        // The dead keep their head; legs and body are left out.
        if (statusMe != StateDead)
        {
            paintPiece(g, shownLeg.piece(legPart, legRow), legRow, x, y, dir);
            paintPiece(g, bodyPiece, bodyRow, x, y, dir);
        }
        int headDy = headPiece?.dy ?? 0, headTop = y + headDy - headRow[2];
        paintRedEye(g, x + dir * (headRow[1] + (headPiece?.dx ?? 0)), headTop, transformOf(dir), dir == 1 ? TopLeft : TopRight);
        measure(headTop, headDy);
        // Without a loaded face the lids would hang in the air.
        if (shownFace != null && IconImageStore.tryFetch(shownFace.id))
            paintBlink(g, x, y, dir, frame);
        charEffect?.paint(g);
        paintFlag(g);
    }

    /// <summary>A row of the frame table places a piece by its top corner on the side that the figure looks away from.</summary>
    protected static void paintPiece(DrawContext g, PartPiece? piece, int[] row, int x, int y, int dir)
    {
        if (piece == null)
            return;
        // Turning round mirrors the offset and the anchor together: with x 100 and dx -13, the
        // left corner is at 87, or the right corner at 113.
        int dx = row[1] + piece.dx;
        IconImageStore.drawIcon(g, piece.id, dir == 1 ? x + dx : x - dx, y + piece.dy - row[2], transformOf(dir), dir == 1 ? TopLeft : TopRight);
    }

    /// <summary>Sets what names, bars and hats are placed by.</summary>
    void measure(int headTop, int headDy)
    {
        // Taken from frame 0 whatever frame is drawn, so the height stays the same through a walk
        // or a leap.
        height = sizeMode == 1 || hiddenBody ? 60 : frameTable[0][HeadRow][2] + (face()?.dy ?? 0) + 10;
        // Heads with a large offset are corrected by 5 pixels: a headDy of -25 moves headTopY 5
        // down, 25 moves it 5 up, and 21 leaves it.
        int lift = Math.Abs(headDy) < 22 ? 0 : headDy < 0 ? 5 : -5;
        headTopY = headTop + lift;
    }

    /// <summary>The dead lie down to a head under a halo.</summary>
    void paintDeadHalo(DrawContext g, int x, int y, int bodyTop, int dir, PartPiece? headPiece, int[] headRow)
    {
        const int Halo = 79, Cover = 834;
        // height still comes from an earlier painting here, as paintBody() calls measure() after
        // the halo.
        if (!everyTick(4))
            g.drawImage(ItemMap.flareImage, x, y - height - 11, Centre);
        // "and" binds tighter than "or": the heads meant are 89, 457 and 460 to 466.
        int coverDy = head is 89 or 457 or >= 460 and <= 466 ? 15 : 0;
        IconImageStore.drawIcon(g, Cover, x, bodyTop + coverDy - 2, transformOf(dir), TopCentre);
        IconImageStore.drawIcon(g, Halo, x, y - height - 8, 0, BottomCentre);
        paintPiece(g, headPiece, headRow, x, y, dir);
    }

    // --- eyes ---

    void paintBlink(DrawContext g, int x, int y, int dir, int frame)
    {
        // Lids show for one tick in 30, shifted by charId so that a crowd does not blink together:
        // id 7 blinks at ticks 23, 53 and so on. blinkNow skips the wait but none of the other
        // conditions.
        if (statusMe != StateStand || charId <= 0 || partsReplaced || noBlink || frame == 23 || skillPaint != null || bag >= 0
            || isHoldingChargeSkill() || ((charId + GameCanvas.gameTick) % 30 != 0 && !blinkNow))
            return;
        bool veridan = race == RaceVeridan;
        var eyes = (veridan ? imgBlinkB : imgBlinkA).get();
        // Subtracting frame lifts the lids by one pixel when breathe() shows frame 1.
        g.drawRegion(eyes, 0, 0, DrawContext.getImageWidth(eyes), DrawContext.getImageHeight(eyes), transformOf(dir),
            x - 2 * dir, y - frame - (veridan ? 22 : 21), dir == 1 ? TopLeft : TopRight);
    }

    public void paintRedEye(DrawContext g, int x, int y, int transform, int anchor)
    {
        if (head != RedEyeHead || !isResting())
            return;
        // The first call loads the strip and draws nothing; the eye appears from the next painting
        // on.
        if (imgRedEye == null)
        {
            imgRedEye = new FrameStrip(GameCanvas.loadImage("/redeye.png"), 14, 10);
            return;
        }
        // An index past the end stays on the last entry, and an entry of -1 means no eye in that
        // phase.
        int eye = redEyeFrames[Math.Min(redEyeIndex, redEyeFrames.Length - 1)];
        if (eye != -1)
            imgRedEye.drawFrame(eye, transform == DrawContext.TRANS_MIRROR ? x - 8 : x + 8, y + 15, transform, anchor, g);
    }

    bool isResting() => statusMe is StateStand or StateFollow;

    // --- shadow and icons ---

    public void paintShadow(DrawContext g)
    {
        if (cameraOnly || head == 377 || leg == 471 || isTravelling || isLeavingUp)
            return;
        // Placed by groundX and groundY rather than cx and cy, so it does not rise with the body.
        GroundShadow.paint(g, TileMap.shadowImage, groundX, groundY, GroundShadow.mayLieAnywhere());
    }

    /// <summary>Icon of the bare head, -1 while its part is unknown.</summary>
    public int headIcon() => face()?.id ?? -1;

    /// <summary>The head of somebody who stands.</summary>
    PartPiece? face() => pieceOf(partAt(head), frameTable[0][HeadRow]);

    public void paintHeadIcon(DrawContext g, int x, int y, bool mirror)
    {
        // As long as the head's part is unknown, nothing is drawn.
        if (face() is { } piece)
            IconImageStore.drawIcon(g, piece.id, x, y, mirror ? DrawContext.TRANS_MIRROR : 0, DrawContext.ANCHOR_RIGHT | DrawContext.ANCHOR_VCENTER);
    }

    public void paintFaceIcon(DrawContext g, int x, int y, int transform)
    {
        if (face() is { } piece)
            IconImageStore.drawIcon(g, piece.id, x + frameTable[0][HeadRow][1] + piece.dx - 3, y + 3, transform, DrawContext.ANCHOR_LEFT | DrawContext.ANCHOR_BOTTOM);
    }

    /// <summary>Dust that the strong raise from the ground; kind 2 trails behind the fused.</summary>
    public void addGroundEffect(int kind)
    {
        if (GameCanvas.lowGraphic)
            return;
        // Landings ask for kind 1, run() for 2 and jump() for 3; when the condition of a kind
        // fails, nothing happens.
        switch (kind)
        {
            case 1 when powerLevel >= 9:
                addDust(19, cy + 20);
                break;
            case 2 when isFused && everyTick(5) && !(isMe && sizeMode == 1):
                addDust(22, cy + 35);
                break;
            // jump() asks before it moves the body, so from the ground a leap with vy -10 raises
            // dust in its first step; in the second the body is 10 pixels up, beyond the 5
            // allowed.
            case 3 when powerLevel >= 9 && groundY - cy <= 5:
                addDust(19, groundY + 20);
                break;
        }
    }

    void addDust(int effect, int y) => AnimEffectLayers.add(new AnimEffect(effect, cx - 5, y, 2, 1, -1));
}
