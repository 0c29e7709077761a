namespace Quorvane.Net;

/// <summary>What skills do apart from blows: sleep, recovery, charges, and the great skills that take several steps.</summary>
static class SkillUseMessages
{
    /// <summary>The requests of the same command bear the same numbers.</summary>
    public static readonly MessageTable table = new()
    {
        [-45, 0] = putToSleep,
        [-45, 1] = m => setRecovery(m, on: true),
        [-45, 3] = m => setRecovery(m, on: false),
        [-45, 4] = charge,
        [-45, 5] = m => GameScreen.findChar(m.readInt())?.stopChargedSkill(),
        [-45, 6] = pose,
        [-45, 20] = greatSkillBegins,
        [-45, 21] = greatSkillStrikes,
    };

    /// <summary>Each for so many seconds; 0 wakes.</summary>
    static void putToSleep(Message m)
    {
        for (int left = m.reader.readByte(); left > 0; left--)
        {
            int id = m.reader.readInt();
            sbyte seconds = m.reader.readByte();
            MapObjects.character(id)?.sleepFor(seconds);
        }
    }

    static void setRecovery(Message m, bool on)
    {
        if (GameScreen.findChar(m.readInt()) is not { } c)
            return;
        SoundAndOptions.gI().playSkillSoundD();
        c.isCharging = on;
    }

    /// <summary>Ends with the animation that is named here, or when the server says so.</summary>
    static void charge(Message m)
    {
        int id = m.reader.readInt();
        sbyte phase = m.reader.readByte();
        short animationId = m.reader.readShort();
        if (GameScreen.findChar(id) is not { } c)
            return;
        c.skillAnimId = animationId;
        c.startChargedSkill(phase);
    }

    static void pose(Message m)
    {
        if (GameScreen.findChar(m.readInt()) is not { } c)
            return;
        SoundAndOptions.gI().playSkillSoundC();
        (c.modeTicks, c.noBlink) = (0, true);
    }

    static void greatSkillBegins(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt();
        short skillId = r.readShort();
        bool inTheAir = r.readBoolean();
        sbyte kind = r.readByte(), imageLevel = r.readByte();
        int dir = r.readByte() < 0 ? -1 : 1;
        short millis = r.readShort();
        MapObjects.character(id)?.startScriptedSkill(skillId, inTheAir, kind, imageLevel, dir, millis);
    }

    static void greatSkillStrikes(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt();
        short skillId = r.readShort();
        var aim = new EffectSprite { x = r.readShort(), y = r.readShort() };
        short millis = r.readShort(), spread = r.readShort();
        sbyte imageLevel = r.readByte(), subType = r.readByte();
        EffectSprite[] targets = r.readEach(r.readByte(), 5, (entry, _) => new EffectSprite { kind = entry.readByte(), id = entry.readInt() });
        MapObjects.character(id)?.setScriptKind(1, skillId, aim, millis, spread, imageLevel, targets, subType);
    }
}
