namespace Quorvane.Net;

/// <summary>Skills that hold, stun or mark somebody for as long as the server says.</summary>
static class HoldMessages
{
    public const int Held = 32;
    const int HeadEffect = 33, Burst = 39, Stunned = 40, Trapped = 41, Frozen = 42;

    public static readonly MessageTable table = new()
    {
        [-124] = hold,
    };

    static void hold(Message m)
    {
        sbyte action = m.reader.readByte(), targetKind = m.reader.readByte();
        if (targetKind == 0)
            holdCharacter(m.reader, action);
        else if (targetKind == 1)
            holdMonster(m.reader, on: action == 1);
    }

    /// <summary>Action 1 begins, any other ends; 2 frees somebody altogether before.</summary>
    static void holdCharacter(ByteReader r, int action)
    {
        if (action == 2)
            MapObjects.character(r.readInt())?.endLinks();
        bool on = action == 1;
        int skillId = r.readUnsignedByte(), id = r.readInt(), holderId = on && skillId == Held ? r.readInt() : 0;
        if (MapObjects.character(id) is not { } c)
            return;
        switch (skillId)
        {
            case Held when on:
                if (MapObjects.character(holderId) is not { } holder)
                    break; // has left already, and would never let go
                c.clearLink(); // whom he holds himself; else the end would free only that one
                c.heldBy = holder;
                holder.linkToChar(c);
                break;
            case Held:
                c.clearLink();
                break;
            case HeadEffect when on: c.headEffectOn = true; break;
            case HeadEffect: c.endHeadEffect(); break;
            case Burst when on: c.burstPending = true; break;
            case Burst: c.endBurst(); break;
            case Stunned when on: c.isStunned = true; break;
            case Stunned: c.endStun(); break;
            case Trapped when on: c.isTrapped = true; break;
            case Trapped: c.endTrap(); break;
            case Frozen when c.isMe: c.isFrozenByServer = on; break;
        }
    }

    static void holdMonster(ByteReader r, bool on)
    {
        int skillId = r.readUnsignedByte();
        sbyte index = r.readByte();
        int holderId = on && skillId == Held ? r.readInt() : 0;
        if (GameScreen.monsterAt(index) is not { } monster)
            return;
        switch (skillId)
        {
            case Held when on:
                monster.holdEffectId = Held;
                MapObjects.character(holderId)?.linkToMonster(monster);
                break;
            case Held: monster.clearHoldEffect(); break;
            case Stunned when on: monster.isStunned = true; break;
            case Stunned: monster.clearStun(); break;
            case Trapped when on: monster.isTrapped = true; break;
            case Trapped: monster.clearTrap(); break;
        }
    }
}
