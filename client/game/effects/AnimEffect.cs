namespace Quorvane.Game;

/// <summary>A running animation at a point, or one that a character carries.</summary>
public sealed partial class AnimEffect
{
    // modes: how an effect runs and where it stays
    const int loopUntilNear = 0, plain = 1, mirrorAtRandom = 2, onceThenHide = 3, onOwner = 4, besideOwner = 5;

    const int besideOwnerId = 78;
    /// <summary>Five effects that share one file, two frames each.</summary>
    const int firstFixedId = 42, lastFixedId = 46, fixedFileId = 106;
    const int firstSoundId = 62, lastSoundId = 65;

    public int effectId, mode = plain;
    /// <summary>Loop range of mode 0; -1 when not given.</summary>
    public int rangeStart = -1, rangeEnd = -1;
    /// <summary>Mode 0: the player came near, and the effect plays on to its end.</summary>
    public bool holding;
    public Char? owner;
    public int seqPos, frame, x, y;
    /// <summary>Runs still to play; -1 is endless.</summary>
    public int loopCount;
    /// <summary>Updates between two runs; -1 leaves at the end of the first.</summary>
    public int waitTicks;
    public int waitCounter;
    public bool visible = true;
    public int layer, alwaysShow, trans;
    public bool started;
    public short[] sequence = [];

    /// <summary>Free-standing; the creator adds it to the layers.</summary>
    public AnimEffect(int id, int x, int y, int layer, int loopCount, int waitTicks)
    {
        (effectId, this.x, this.y, this.layer, this.loopCount, this.waitTicks) = (id, x, y, layer, loopCount, waitTicks);
        if (id == besideOwnerId)
            mode = besideOwner;

        string idText = id.ToString();
        if (loadData(id))
            loadedIds.addElement(idText);
        if (!isUsedId(idText))
            usedIds.addElement(idText);
    }

    /// <summary>Carried by a character; the creator adds it to the character's effects.</summary>
    public AnimEffect(int id, Char owner, int layer, int loopCount, int waitTicks, sbyte alwaysShow)
    {
        (effectId, this.owner, this.layer, this.loopCount, this.waitTicks) = (id, owner, layer, loopCount, waitTicks);
        this.alwaysShow = alwaysShow;
        trans = -1;
        mode = id == besideOwnerId ? besideOwner : onOwner;
        loadData(id);
    }

    bool hasFixedFrames => effectId is >= firstFixedId and <= lastFixedId;

    public void update()
    {
        try
        {
            if (hasFixedFrames)
                updateFixed();
            else if (findData(effectId) is { image: not null } data)
                play(data);
        }
        catch (Exception e)
        {
            ErrorLog.once("animated effect", e);
            AnimEffectLayers.remove(this);
        }
    }

    /// <summary>Five updates one frame, five the next, for ever.</summary>
    public void updateFixed()
    {
        frame = (effectId - firstFixedId) * 2 + (seqPos < 5 ? 0 : 1);
        seqPos = (seqPos + 1) % 10;
    }

    public void paint(DrawContext g) => paintAt(g, 0, 0);

    public void paintAt(DrawContext g, int dx, int dy)
    {
        if (!visible || findData(effectId) is not { } data)
            return;
        try
        {
            data.paintFrame(g, frame, x + dx, y + dy, trans, layer);
        }
        catch (Exception e)
        {
            ErrorLog.once("animated effect paint", e);
        }
    }

    void play(EffectData data)
    {
        sequence = mode == besideOwner ? data.getSequence(owner?.statusMe ?? 0) : data.sequence;
        if (!started)
            start();
        step();

        if (effectId is >= firstSoundId and <= lastSoundId && seqPos == sequence.Length / 2)
            SoundAndOptions.playAt(x, y, SoundAndOptions.soundSparkle, 0.5f);
        if (seqPos < sequence.Length)
            frame = sequence[seqPos];

        if (seqPos < sequence.Length - 1)
            visible = true;
        else
            endRun();
        if (data.isDamaged && sequence.Length == 0)
            visible = false;
    }

    /// <summary>Effects of one kind don't run in step.</summary>
    void start()
    {
        started = true;
        if (mode == loopUntilNear)
            seqPos = rangeEnd > rangeStart ? GameUtil.randomRange(rangeStart, rangeEnd) : rangeStart;
        else if (mode != plain && sequence.Length >= 2)
            seqPos = GameUtil.randomRange(0, sequence.Length - 1);
    }

    void step()
    {
        switch (mode)
        {
            case loopUntilNear:
                stepInRange();
                break;
            case plain or onceThenHide:
                advance();
                break;
            case mirrorAtRandom:
                advance();
                if (++waitCounter == waitTicks)
                {
                    waitCounter = 0;
                    trans = GameUtil.random(2);
                }
                break;
            case onOwner or besideOwner:
                followOwner();
                advance();
                break;
        }
    }

    void followOwner()
    {
        if (owner == null)
            return;
        (x, y) = (owner.cx, owner.cy);
        if (mode == onOwner)
            return;
        trans = owner.dir == 1 ? 0 : 1;
        x += owner.dir == 1 ? -15 : 15;
        y -= owner.sizeMode == 0 ? 25 : 35;
    }

    void stepInRange()
    {
        var me = Char.myCharacter();
        if (seqPos > rangeStart && seqPos < rangeEnd && GameUtil.inRect(x - 50, y - 50, 100, 100, me.cx, me.cy))
        {
            holding = true;
            seqPos = rangeEnd;
        }

        if (holding)
            advance();
        else if (++seqPos == rangeEnd)
            seqPos = rangeStart;
    }

    void advance()
    {
        if (seqPos < sequence.Length)
            seqPos++;
    }

    void endRun()
    {
        if (mode is loopUntilNear or onceThenHide || mode == plain && loopCount == 1)
            visible = false;
        if (waitTicks == -1)
            AnimEffectLayers.remove(this);

        if (mode == mirrorAtRandom)
            seqPos = 0;
        else if (mode is onOwner or besideOwner)
            endOwnedRun();
        else
            endFreeRun();
    }

    void endOwnedRun()
    {
        if (loopCount == -1)
            seqPos = 0;
        else if (nextRun() && loopCount == 0)
            owner?.removeCharEffect(0, effectId);
    }

    void endFreeRun()
    {
        holding = false;
        bool endless = loopCount == -1;
        if (!nextRun())
            return;
        if (endless)
        {
            if (waitTicks >= 2)
                trans = GameUtil.random(2);
        }
        else if (loopCount == 0)
            AnimEffectLayers.remove(this);
    }

    /// <summary>True when the wait is over and the next run begins.</summary>
    bool nextRun()
    {
        if (++waitCounter != waitTicks)
            return false;
        waitCounter = 0;
        seqPos = 0;
        if (loopCount != -1)
            loopCount--;
        return true;
    }
}
