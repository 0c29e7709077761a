namespace Quorvane.Net;

/// <summary>Bosses do nothing of their own accord: each of their moves is a message.</summary>
static class BossMessages
{
    public static readonly MessageTable table = new()
    {
        [51] = characterAttacks,
        [52, 0] = releaseCarried,
        [52, 1] = carry,
        [52, 2] = grab,
        [52, 3] = bossBar,
        [101] = effectBoss,
        [102] = otherBosses,
    };

    // ---- a character that has become a boss ----

    static void characterAttacks(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt();
        sbyte action = r.readByte();
        short x = r.readShort(), y = r.readShort();
        (Char?[] targets, int[] damages) = MapObjects.readTargets(r);
        if (MapObjects.character(id) is BossChar boss)
            boss.setAttack(action, x, y, targets, damages);
    }

    static void grab(Message m)
    {
        int id = m.readInt(), targetId = m.readInt();
        if (MapObjects.character(id) is BossChar boss)
            boss.grab(targetId);
    }

    static void carry(Message m)
    {
        int id = m.reader.readInt();
        short x = m.reader.readShort(), y = m.reader.readShort();
        if (MapObjects.character(id) is not { } c)
            return;
        c.cameraOnly = true;
        (c.cx, c.cy) = (x, y);
    }

    static void releaseCarried(Message m) => MapObjects.character(m.readInt())?.releaseFromCarry();

    static void bossBar(Message m) => GameScreen.bossBarValue = m.reader.readByte();

    // ---- the boss with two forms ----

    static void effectBoss(Message m)
    {
        ByteReader r = m.reader;
        sbyte action = r.readByte();
        if (Monster.findEffectBossMob() is not { } boss)
            return;
        switch (action)
        {
            case 0 or 1 or 2 or 4:
                (Char?[] targets, int[] damages) = MapObjects.readTargets(r);
                boss.attack(targets, damages, action);
                break;
            case 3:
                setGoal(boss, r);
                boss.leap();
                break;
            case 5:
                boss.secondForm = true;
                boss.status = Monster.STATUS_STAND;
                break;
            case 6:
                boss.loadSecondForm();
                (boss.x, boss.y) = (r.readShort(), r.readShort());
                break;
            case 7:
                boss.attack([], [], action);
                break;
            case 8:
                setGoal(boss, r);
                boss.status = Monster.STATUS_STAND;
                break;
            case 9:
                boss.vanish();
                break;
        }
    }

    static void setGoal(ServerDrivenMob boss, ByteReader r)
    {
        (boss.targetX, boss.targetY) = (r.readShort(), r.readShort());
        (boss.xFirst, boss.yFirst) = (boss.targetX, boss.targetY);
    }

    // ---- the charging boss, the walking boss, large monsters ----

    static void otherBosses(Message m)
    {
        sbyte action = m.reader.readByte();
        switch (action)
        {
            case 0 or 1 or 2 or 6: chargingBoss(m.reader, action); break;
            case 3 or 4 or 5 or 7: walkingBoss(m.reader, action); break;
            case >= 10 and <= 29: readLargeMobAction(m.reader, action); break;
        }
    }

    static void chargingBoss(ByteReader r, int action)
    {
        if (Monster.findBossMob() is not { } boss)
            return;
        if (action == 6)
        {
            boss.vanish();
            return;
        }
        (Char?[] targets, int[] damages) = MapObjects.readTargets(r);
        boss.attack(targets, damages, action);
    }

    static void walkingBoss(ByteReader r, int action)
    {
        if (Monster.findWalkingBossMob() is not { } boss)
            return;
        switch (action)
        {
            case 3 or 4:
                (Char?[] targets, int[] damages) = MapObjects.readTargets(r);
                boss.attack(targets, damages, action);
                break;
            case 5:
                boss.moveTo(r.readShort());
                break;
            case 7:
                boss.vanish();
                break;
        }
    }

    static void readLargeMobAction(ByteReader r, int action)
    {
        if (Monster.getLargeMob(r.readByte()) is not { } monster)
            return;
        switch (action)
        {
            case 10:
                monster.moveTo(r.readShort(), r.readShort());
                break;
            case >= 11 and <= 20:
                (Char?[] targets, int[] damages) = MapObjects.readTargets(r);
                monster.attack(targets, damages, action - 10, r.readByte());
                break;
            case 21:
                monster.hold(r.readShort(), r.readShort());
                break;
            case 23:
                monster.setGone();
                break;
        }
    }
}
