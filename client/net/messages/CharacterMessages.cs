namespace Quorvane.Net;

/// <summary>The other people on the map: who comes, goes, moves, speaks, lives and dies.</summary>
static class CharacterMessages
{
    public static readonly MessageTable table = new()
    {
        [-123] = mpPercent,
        [-65] = carriedAway,
        [-61] = clan,
        [-30, 7] = newRecord,
        [-30, 9] = hp,
        [-30, 13] = regeneration,
        [-30, 14] = healed,
        [-30, 15] = revivedAt,
        [-30, 35] = typePk,
        [-8] = died,
        [-7] = moved,
        [-6] = left,
        [-5] = entered,
        [18] = positions,
        [44] = chat,
        [58] = jumped,
        [62] = markedMeAsEnemy,
        [63] = markedByMe,
        [64] = enemyCleared,
        [84] = revived,
        [123] = teleported,
    };

    static void mpPercent(Message m)
    {
        if (GameScreen.findChar(m.reader.readInt()) is { } c)
            c.mpPercent = m.reader.readByte();
    }

    // ---- coming and going ----

    static void entered(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt(), clanId = r.readInt();
        Char c = clanId == -100 ? new BossChar() : new Char();
        (c.charId, c.clanId, c.isSpecialFigure) = (id, clanId, clanId == -2);
        readCharInfo(c, r);
        sbyte arrivalType = r.readByte();

        if (arrivalType is not (0 or 2) && c.cy <= 10)
            MapEntry.arriveByShip(c, arrivalType);
        if (arrivalType == 2)
            c.showAfterEffect();
        takePet(c);
        if (GameScreen.findChar(id) is { leavingByShip: true } leaving)
        {
            FlyingShip.leaveWithout(id);
            GameScreen.charsOnMap.removeElement(leaving);
        }
        if (GameScreen.findChar(id) == null)
            GameScreen.charsOnMap.addElement(c);
        if (r.available() > 0)
            readLook(c, r);
    }

    /// <summary>The record of another character; the place it stands on comes last.</summary>
    static void readCharInfo(Char c, ByteReader r)
    {
        c.powerLevel = r.readByte();
        c.isInvisible = r.readBoolean();
        c.typePk = r.readByte();
        c.charClass = GameScreen.classSkills[r.readByte()];
        c.race = r.readByte();
        c.head = r.readShort();
        c.name = r.readUTF();
        c.setHp(r.readInt());
        c.hpShown = c.hp;
        if (c.hp == 0)
            c.statusMe = Char.StateDead;
        else
            riseIfDead(c);
        c.hpMax = r.readInt();
        if (c.cy >= TileMap.pixelHeight - 100)
            c.isLeavingUp = true;
        setBody(c, r.readShort());
        setLeg(c, r.readShort());
        LookMessages.setBag(c, r.readUnsignedByte());
        r.readByte();
        if (c.bagPart == -1)
            c.resetBagPartForRace0();
        (c.cx, c.cy) = (c.groundX, c.groundY) = (r.readShort(), r.readShort());
        (c.hpRegen, c.mpRegen) = (r.readShort(), r.readShort());
        readBuffs(c, r);
        c.infoLoaded = true;
    }

    static void newRecord(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt(), clanId = r.readInt();
        if (GameScreen.findChar(id) is not { } c)
            return;
        (c.clanId, c.isSpecialFigure) = (clanId, clanId == -2);
        readCharInfo(c, r);
        (c.auraId, c.setEffectId, c.hatId) = (r.readShort(), r.readByte(), r.readShort());
    }

    /// <summary>Whose clan it is decides the colour of a name and what a player can be asked.</summary>
    static void clan(Message m)
    {
        int id = m.reader.readInt();
        if (id == Char.myCharacter().charId)
        {
            if (Char.myCharacter().clan is { } own)
                own.id = m.reader.readInt();
        }
        else if (GameScreen.findChar(id) is { } c)
        {
            c.clanId = m.reader.readInt();
            c.isSpecialFigure |= c.clanId == -2;
        }
    }

    public static void setBody(Char c, short part)
    {
        c.body = part;
        if (part == -1)
            c.setDefaultBody();
    }

    public static void setLeg(Char c, short part)
    {
        c.leg = part;
        if (part == -1)
            c.setDefaultLeg();
    }

    static void readBuffs(Char c, ByteReader r)
    {
        c.buffs.removeAllElements();
        for (int left = r.readByte(); left > 0; left--)
        {
            var buff = new CharBuff(r.readByte(), r.readInt(), r.readInt(), r.readShort());
            c.buffs.addElement(buff);
            if (buff.template.kind is BuffTemplate.Invisible or BuffTemplate.InvisibleAndHealBoth)
                c.isInvisible = true;
        }
    }

    /// <summary>Flag, mount, aura, set effect and hat; a server may leave them out.</summary>
    static void readLook(Char c, ByteReader r)
    {
        sbyte flag = r.readByte();
        c.setMount(r.readShort());
        (c.auraId, c.setEffectId, c.hatId) = (r.readShort(), r.readByte(), r.readShort());
        if (flag != 0)
            LookMessages.setFlag(c, flag);
    }

    static void takePet(Char c)
    {
        if (MapObjects.pet(c.charId) is not { } pet)
            return;
        c.pet = pet;
        (pet.x, pet.y) = (c.cx, c.cy - 40);
    }

    /// <summary>Somebody who leaves by ship stays until it has gone.</summary>
    static void left(Message m)
    {
        if (GameScreen.findChar(m.readInt()) is not { leavingByShip: false } c)
            return;
        if (!c.isInvisible)
            EffectInstance.create(60, c.cx, c.cy, 1);
        c.endLastBlow();
        GameScreen.charsOnMap.removeElement(c);
    }

    /// <summary>A ship or a cloud takes somebody to another map. The own character's next map waits until the ship has gone.</summary>
    static void carriedAway(Message m)
    {
        int id = m.reader.readInt();
        sbyte shipKind = m.reader.readByte();
        if (MapObjects.character(id) is not { } c)
            return;
        if (shipKind == MapEntry.ByTeleport)
        {
            c.hideByEffect();
            return;
        }
        MapEntry.addShip(c, shipKind, arriving: false);
        c.leavingByShip = !c.isMe;
    }

    static void moved(Message m)
    {
        int id = m.reader.readInt(), x = m.reader.readShort(), y = m.reader.readShort();
        if (GameScreen.findChar(id) is not { } c)
            return;
        c.moveTo(x, y, 0);
        c.lastUpdateTime = SystemUtil.currentTimeMillis();
    }

    static void positions(Message m)
    {
        for (int left = m.reader.readByte(); left > 0; left--)
        {
            int id = m.reader.readInt(), x = m.reader.readShort(), y = m.reader.readShort(), hp = m.reader.readInt();
            if (GameScreen.findChar(id) is not { } c)
                continue;
            (c.cx, c.cy) = (x, y);
            c.setHp(hp);
            c.hpShown = hp;
            c.lastUpdateTime = SystemUtil.currentTimeMillis();
        }
    }

    /// <summary>One vanishes and appears at a point, another one is placed there.</summary>
    static void jumped(Message m)
    {
        int id = m.reader.readInt();
        short x = m.reader.readShort(), y = m.reader.readShort();
        int otherId = m.reader.readInt();
        if (MapObjects.character(id) is { } c)
            c.hideFlags = [0, x, y];
        if (MapObjects.character(otherId) is { } other)
            other.putAt(x, y);
    }

    static void teleported(Message m)
    {
        int id = m.reader.readInt(), x = m.reader.readShort(), y = m.reader.readShort();
        sbyte kind = m.reader.readByte();
        if (MapObjects.character(id) is not { } c)
            return;
        EffectInstance.create(kind != 0 ? 173 : 60, c, 1);
        c.startTeleport(x, y, kind);
    }

    // ---- life and death ----

    /// <summary>The fall begins with the character's next step.</summary>
    static void died(Message m)
    {
        int id = m.reader.readInt();
        sbyte dieType = m.reader.readByte();
        short x = m.reader.readShort(), y = m.reader.readShort();
        if (GameScreen.findChar(id) is not { } c)
            return;
        c.dieType = dieType;
        c.setPendingDeathPoint(x, y);
    }

    static void revived(Message m)
    {
        int id = m.reader.readInt(), x = m.reader.readShort(), y = m.reader.readShort();
        if (MapObjects.character(id) is not { } c)
            return;
        c.putAt(x, y);
        c.revive();
    }

    static void hp(Message m) => readHp(m.reader);

    /// <summary>Id, HP and full HP, with which most changes of another character begin.</summary>
    public static Char? readHp(ByteReader r)
    {
        int id = r.readInt(), hp = r.readInt(), hpMax = r.readInt();
        if (GameScreen.findChar(id) is not { } c)
            return null;
        c.setHp(hp);
        c.hpMax = hpMax;
        return c;
    }

    static void regeneration(Message m)
    {
        Char? c = readHp(m.reader);
        (short hpRegen, short mpRegen) = (m.reader.readShort(), m.reader.readShort());
        if (c != null)
            (c.hpRegen, c.mpRegen) = (hpRegen, mpRegen);
    }

    /// <summary>Kind 1 eats a bean.</summary>
    static void healed(Message m)
    {
        int id = m.reader.readInt(), hp = m.reader.readInt();
        sbyte kind = m.reader.readByte();
        int hpMax = m.reader.readInt();
        if (GameScreen.findChar(id) is not { } c)
            return;
        c.setHp(hp);
        c.hpMax = hpMax;
        if (kind != 1)
            return;
        EffectInstance.create(11, c, 5);
        EffectInstance.create(104, c, 4);
    }

    static void revivedAt(Message m)
    {
        Char? c = readHp(m.reader);
        (short x, short y) = (m.reader.readShort(), m.reader.readShort());
        if (c == null)
            return;
        c.putAt(x, y);
        riseIfDead(c);
        EffectInstance.create(60, c, 1);
    }

    /// <summary>Whoever has HP again lives.</summary>
    static void riseIfDead(Char c)
    {
        if (c.hp <= 0)
            return;
        c.setPendingDeathPoint(0, 0);
        if (c.isDying())
            c.statusMe = Char.StateStand;
    }

    // ---- words and enmities ----

    /// <summary>What a player says is one line: empty ones would cover the others' game.</summary>
    public static string spoken(string text)
    {
        string line = string.Join(' ', text.Replace('\b', ' ').Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        return line.Length > TextField.UsualLength ? line[..TextField.UsualLength] : line;
    }

    static void chat(Message m)
    {
        int id = m.reader.readInt();
        string text = m.reader.readUTF();
        MapObjects.character(id)?.addInfo(id < 0 ? text : spoken(text));
    }

    /// <summary>Who may fight whom; what the own character can no longer aim at is let go.</summary>
    static void typePk(Message m)
    {
        int id = m.reader.readInt();
        sbyte type = m.reader.readByte();
        if (MapObjects.character(id) is not { } c)
            return;
        c.typePk = type;
        Char me = Char.myCharacter();
        if (me.mobFocus != null && !GameScreen.canAttackMonster(me.mobFocus))
            me.mobFocus = null;
    }

    static void markedMeAsEnemy(Message m)
    {
        if (GameScreen.findChar(m.readInt()) is not { } enemy)
            return;
        enemy.opponentIdB = Char.myCharacter().charId;
        lookAtEnemy(enemy);
        GameScreen.infoBubbleA.addInfo(enemy.name + TextTable.attacksYou, 0);
    }

    static void markedByMe(Message m)
    {
        int id = m.readInt();
        Char.myCharacter().opponentIdB = id;
        lookAtEnemy(GameScreen.findChar(id));
    }

    static void lookAtEnemy(Char? enemy)
    {
        Char me = Char.myCharacter();
        (me.npcFocus, me.mobFocus, me.itemFocus, me.charFocus) = (null, null, null, enemy);
    }

    static void enemyCleared(Message m)
    {
        if (GameScreen.findChar(m.readInt()) is not { } c)
            return;
        c.opponentIdB = Char.NoOpponent;
        Char me = Char.myCharacter();
        if (me.charFocus == c && !me.canAttackChar(c))
            me.charFocus = null; // whoever still hammers Enter means a blow, not a talk
    }
}
