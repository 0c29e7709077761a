namespace Quorvane.World;

// What is drawn around the body: mount, aura, set effect, badge, ring, marks, arrow.
public partial class Char
{
    /// <summary>Auras, badges and rings come back this long after the character has come to rest, in milliseconds.</summary>
    const int AuraDelay = 1500;
    const int RingFrames = 7, BadgeFrames = 6;
    /// <summary>The kind of monster that also carries riders.</summary>
    const int MountTemplate = 50;

    static readonly SharedImage[][] floorRings = [loadRings(0), loadRings(1)];

    public long auraReadyTime;
    public int floorRingFrame;
    public bool dustPendingA, dustPendingB;

    FrameStrip? setEffectBack, setEffectFront;
    int setOfStrips = -1;

    static SharedImage[] loadRings(int set)
    {
        var rings = new SharedImage[RingFrames];
        for (int i = 0; i < RingFrames; i++)
            rings[i] = new SharedImage("/mainImage/ring" + set + "_" + i + ".png");
        return rings;
    }

    // --- mount ---

    bool isMountShown() => mountX > GameScreen.camX && mountX < GameScreen.camX + GameCanvas.screenWidth
        && (!isMe || mountLeaving || mountArriving || mountOld);

    public void paintMountBack(DrawContext g)
    {
        if (!isMountShown())
            return;
        if (mountId >= mountNewBase)
            paintNamedMount(g, NamedStrips.MountBack);
        else if (mountDragon)
            paintOldMount(g, imgDragonWing, 60, 60);
        else if (!mountMonster && (isMe || mountOld))
            paintOldMount(g, mountType switch
            {
                1 => mountVariant ? imgMount22 : imgMount20,
                2 => mountVariant ? imgMount31 : imgMount30,
                _ => null,
            }, 50, 40);
    }

    public void paintMountFront(DrawContext g)
    {
        if (!isMountShown())
            return;
        if (mountId >= mountNewBase)
            paintNamedMount(g, NamedStrips.MountFront);
        else if (mountMonster)
            paintMonsterMount(g);
        else if (mountDragon)
            paintOldMount(g, imgDragon, 60, 60);
        else if (isMe || mountOld)
            paintOldMount(g, mountType switch
            {
                0 => mountVariant ? imgMount11 : imgMount10,
                1 => mountVariant ? imgMount23 : imgMount21,
                _ => null,
            }, 50, 40);
    }

    void paintNamedMount(DrawContext g, NamedStrips kind)
    {
        if (kind.find(mountId - mountNewBase) is { frameCount: > 0 } strip)
            strip.drawFrame(mountTick / 2 % strip.frameCount, mountX, mountY + bobOffset, mountTransform, Centre, g);
    }

    void paintOldMount(DrawContext g, SharedImage? picture, int w, int h) => g.drawRegion(picture?.get(), 0, mountFrames[mountFrameIndex] * h, w, h,
        mountTransform, mountX + mountDx, mountY + mountDy + bobOffset, TopLeft);

    void paintMonsterMount(DrawContext g)
    {
        stepMonsterMountFrame(monsterMountFrames);
        if (Monster.templateAt(MountTemplate) is not { } template)
            return;
        if (template.sprite == null)
            loadMonsterMountData();
        template.sprite!.paintFrame(g, monsterMountFrame, mountX - 8 * dir, mountY + 35, dir == 1 ? 0 : 1, 0);
    }

    public static void loadMonsterMountData() => Monster.spriteOf(Monster.templates[MountTemplate]);

    public void stepMonsterMountFrame(int[] frames)
    {
        if (++monsterMountIndex >= frames.Length)
            monsterMountIndex = 0;
        monsterMountFrame = frames[monsterMountIndex];
    }

    // --- aura, set effect, badge, ring ---

    bool isAuraShown() => isResting() && !GameCanvas.panel.isShown && SystemUtil.currentTimeMillis() > auraReadyTime;

    bool hasShownAura() => auraId >= 0 && (!isMe || showOwnAura);

    public void paintAuraBack(DrawContext g)
    {
        if (hasShownAura() && isAuraShown())
            paintStrip(g, NamedStrips.AuraBack.find(auraId), cx, cy);
    }

    public void paintAuraFront(DrawContext g)
    {
        if (!hasShownAura() || !isSettled())
            return;
        raiseAuraDust();
        if (isAuraShown())
            paintStrip(g, NamedStrips.AuraFront.find(auraId), cx, cy + 2);
    }

    /// <summary>Whoever moves loses the aura for a while.</summary>
    bool isSettled()
    {
        if (isResting())
            return !GameCanvas.panel.isShown;
        auraReadyTime = SystemUtil.currentTimeMillis() + AuraDelay;
        dustPendingA = dustPendingB = true;
        return false;
    }

    /// <summary>Two puffs of dust announce the aura, a second and half a second before it.</summary>
    void raiseAuraDust()
    {
        long sinceReady = SystemUtil.currentTimeMillis() - auraReadyTime;
        if (dustPendingA && sinceReady >= -999)
            dustPendingA = false;
        else if (dustPendingB && sinceReady >= -499)
            dustPendingB = false;
        else
            return;
        DustPuff.startBoth(cx, cy);
        addGroundEffect(1);
    }

    public void paintSetEffectBack(DrawContext g) => paintSetEffect(g, ref setEffectBack, NamedStrips.SetBack, cy + 3);

    public void paintSetEffectFront(DrawContext g) => paintSetEffect(g, ref setEffectFront, NamedStrips.SetFront, cy + 8);

    void paintSetEffect(DrawContext g, ref FrameStrip? strip, NamedStrips kind, int y)
    {
        if (setEffectId == -1)
            return;
        if (setOfStrips != setEffectId)
        {
            setOfStrips = setEffectId;
            setEffectBack = setEffectFront = null;
        }
        if (strip == null)
            strip = kind.find(setEffectId);
        else
            paintStrip(g, strip, cx, y);
    }

    public void paintPowerBadge(DrawContext g)
    {
        if (!showOwnBadge || isSpecialFigure || powerLevel < 16 || !isAuraShown())
            return;
        int id = powerLevel switch { < 19 => 7598, < 22 => 7676, < 25 => 7677, _ => 7678 };
        if (IconImageStore.entries is not { } entries || id >= entries.Length)
            return;
        if (entries[id] == null)
            IconImageStore.loadIcon(id);
        if (entries[id]?.image is not { } picture)
            return;
        int w = DrawContext.getImageWidth(picture), h = DrawContext.getImageHeight(picture) / BadgeFrames;
        g.drawRegion(picture, 0, GameCanvas.gameTick / 4 % BadgeFrames * h, w, h, 0, cx, cy + 2, BottomCentre);
    }

    public void paintFloorRing(DrawContext g)
    {
        if (!isSettled() || SystemUtil.currentTimeMillis() <= auraReadyTime)
            return;
        if (!isSpecialFigure)
        {
            if (powerLevel < 14)
                return;
            if (!GameCanvas.lowGraphic)
                raiseAuraDust();
            if (powerLevel > 15)
                return;
        }
        if (everyTick(2) && ++floorRingFrame >= RingFrames)
            floorRingFrame = 0;
        var rings = floorRings[isSpecialFigure || powerLevel == 15 ? 1 : 0];
        g.drawImage(rings[floorRingFrame].get(), cx, cy + 9, BottomCentre);
    }

    // --- effects and marks ---

    public void paintEffectsBehind(DrawContext g) => paintEffects(g, 0);

    public void paintEffectsFront(DrawContext g) => paintEffects(g, 1);

    void paintEffects(DrawContext g, int layer)
    {
        for (int i = 0; i < charEffects.size(); i++)
        {
            var effect = charEffects.elementAt(i)!;
            if (effect.layer == layer && (effect.alwaysShow != 0 || isResting()))
                effect.paint(g);
        }
    }

    /// <summary>Effects of what is carried on the back; they show in every pose.</summary>
    public void paintEffectsHighId(DrawContext g)
    {
        for (int i = 0; i < charEffects.size(); i++)
        {
            var effect = charEffects.elementAt(i)!;
            if (effect.effectId > 200)
                effect.paint(g);
        }
    }

    public void paintSkillMarks(DrawContext g)
    {
        for (int i = 0; i < (effectSlots?.Length ?? 0); i++)
        {
            if (effectSlots![i] is not { } slot)
                continue;
            if (slot.mob is { } mob)
                IconImageStore.drawIcon(g, slot.getImageId(), mob.x, mob.y - markLift(mob), 0, BottomCentre);
            else if (slot.target is { } target)
                IconImageStore.drawIcon(g, slot.getImageId(), target.cx, target.cy, 0, BottomCentre);
        }
        paintOwnEffect(g, effectTemplateA, effectFrameA);
        paintOwnEffect(g, effectTemplateB, effectFrameB);
    }

    static int markLift(Monster mob) => mob switch { EffectBossMob => 60, BossMob => 50, WalkingBossMob => 40, _ => 0 };

    void paintOwnEffect(DrawContext g, EffectTemplate? template, int frame)
    {
        if (template == null || (uint)frame >= (uint)template.frames.Length)
            return;
        var picture = template.frames[frame];
        IconImageStore.drawIcon(g, picture.imageId, cx + picture.dx, cy + picture.dy, 0, Centre);
    }

    /// <summary>Blinks beside the character and points at a place the server named.</summary>
    public void paintTargetArrow(DrawContext g)
    {
        if (hideArrow || arrowTargetX == 0 || arrowTargetY == 0 || statusMe == StateDead || GameCanvas.gameTick % 10 < 5)
            return;
        if (Math.Abs(cx - arrowTargetX) < 101)
        {
            // beside the body, below the name
            g.drawImage(QuestGuidePointer.handImage, arrowTargetX - 32, arrowTargetY - 34, TopLeft);
            return;
        }
        int x = cx, y, transform;
        if (Math.Abs(cy - arrowTargetY) > 150)
        {
            bool up = arrowTargetY < cy;
            y = up ? cy - 75 : cy + 45;
            transform = up ? DrawContext.TRANS_MIRROR_ROT90 : DrawContext.TRANS_ROT90;
        }
        else
        {
            bool left = arrowTargetX < cx;
            x = left ? cx - 30 : cx + 30;
            y = cy - 15;
            transform = left ? DrawContext.TRANS_MIRROR : DrawContext.TRANS_NONE;
        }
        g.drawRegion(GameScreen.npcArrowImage, 0, 0, 13, 16, transform, x, y, Centre);
    }
}
