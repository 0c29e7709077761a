namespace Quorvane.Net;

/// <summary>Blows between characters and monsters.</summary>
static class CombatMessages
{
    const int CriticalStyle = TextFont.kindYellowOutline, MissStyle = TextFont.kindWhiteOnGrey, DamageStyle = TextFont.kindOrange;
    const int OwnDamageStyle = TextFont.kindRed, OwnMissStyle = TextFont.kindWhiteOutline;

    /// <summary>A list of targets has no count and ends with the message, at the latest here.</summary>
    const int MostTargets = 10;

    public static readonly MessageTable table = new()
    {
        [-60] = skillOnCharacters,
        [-12] = monsterDied,
        [-11] = monsterAttacksMe,
        [-10] = monsterAttacksOther,
        [-9] = monsterHit,
        [-4] = skillOnBoth,
        [45] = monsterMissed,
        [54] = skillOnMonsters,
        [56] = characterHit,
        [74] = monsterVanished,
    };

    // ---- blows on monsters ----

    /// <summary>Damage 1 lowers the HP without a sign.</summary>
    static void monsterHit(Message m)
    {
        ByteReader r = m.reader;
        int index = r.readUnsignedByte(), hp = r.readInt(), damage = r.readInt();
        bool shown = damage != 1;
        bool critical = shown && r.readBoolean();
        sbyte effectId = shown ? r.readByte() : (sbyte)-1;
        if (GameScreen.monsterAt(index) is not { } monster)
            return;

        monster.setHp(hp);
        if (damage > 1)
            monster.injure();
        if (effectId != -1)
            AnimEffectLayers.add(new AnimEffect(effectId, monster.x, monster.y, 3, 1, -1));
        if (shown)
            showDamage(monster, damage, critical);
    }

    /// <summary>A monster that was missed jumps home.</summary>
    static void showDamage(Monster monster, int damage, bool critical)
    {
        if (critical)
        {
            MapObjects.flyText(monster, "-" + damage, CriticalStyle);
        }
        else if (damage == 0)
        {
            (monster.x, monster.y) = (monster.xFirst, monster.yFirst);
            MapObjects.flyText(monster, TextTable.miss, MissStyle);
        }
        else if (damage > 0)
        {
            MapObjects.flyText(monster, "-" + damage, DamageStyle);
        }
    }

    static void monsterMissed(Message m)
    {
        int index = m.reader.readUnsignedByte(), hp = m.reader.readInt();
        if (GameScreen.monsterAt(index) is not { } monster)
            return;
        monster.setHp(hp);
        MapObjects.flyText(monster, TextTable.miss, MissStyle);
    }

    /// <summary>New HP and the damage in one: a blow that was no blow of the own character.</summary>
    public static void showHit(Monster monster, int hp, int damage)
    {
        monster.setHp(hp);
        showDamage(monster, damage, critical: false);
    }

    static void monsterDied(Message m)
    {
        ByteReader r = m.reader;
        int index = r.readUnsignedByte(), damage = r.readInt();
        bool critical = r.readBoolean();
        if (GameScreen.monsterAt(index) is not { } monster || monster.status == Monster.STATUS_GONE)
            return;
        monster.startDie();
        MapObjects.flyText(monster, "-" + damage, critical ? CriticalStyle : DamageStyle);
        for (int left = r.readByte(); left > 0; left--)
            drop(monster, r, withOwner: true);
    }

    /// <summary>Gone at once, leaving one item.</summary>
    static void monsterVanished(Message m)
    {
        if (GameScreen.monsterAt(m.reader.readUnsignedByte()) is not { } monster || monster.status == Monster.STATUS_GONE)
            return;
        monster.status = Monster.STATUS_GONE;
        EffectInstance.create(60, monster.x, monster.y, 1);
        drop(monster, m.reader, withOwner: false);
    }

    /// <summary>An item hops out of a monster. One that lands at the player's feet is worth more attention than a person.</summary>
    static void drop(Monster from, ByteReader r, bool withOwner)
    {
        short itemMapId = r.readShort(), templateId = r.readShort(), landingX = r.readShort(), landingY = r.readShort();
        int owner = withOwner ? r.readInt() : 0;
        ItemMap item = ItemMap.dropped(itemMapId, templateId, from.x, from.y, landingX, landingY);
        item.playerId = owner;
        GameScreen.itemsOnMap.addElement(item);

        Char me = Char.myCharacter();
        if (Math.Abs(item.x - me.cx) <= 23 && Math.Abs(item.y - me.cy) <= 23)
            me.charFocus = null;
    }

    // ---- blows of monsters ----

    static void monsterAttacksMe(Message m)
    {
        int index = m.reader.readUnsignedByte(), damage = m.reader.readInt(), mpDamage = m.reader.readInt();
        if (GameScreen.monsterAt(index) is not { } monster)
            return;
        Char me = Char.myCharacter();
        me.dieOnNextHit = Char.inputLocked = false;
        monster.strike(me, damage, mpDamage);
    }

    static void monsterAttacksOther(Message m)
    {
        int index = m.reader.readUnsignedByte(), id = m.reader.readInt(), hp = m.reader.readInt(), mp = m.reader.readInt();
        if (GameScreen.monsterAt(index) is not { } monster || GameScreen.findChar(id) is not { } c)
            return;
        (c.hpAfterHit, c.mp) = (hp, mp);
        // healed without a word
        if (hp > c.hpOnServer)
            c.setHp(hp);
        monster.strike(c, c.hpOnServer - hp);
    }

    // ---- blows of characters ----

    static void skillOnMonsters(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt(), skillId = r.readUnsignedByte();
        Monster?[] targets = readMonsters(r, Math.Min(MostTargets, r.available()));
        if (GameScreen.findChar(id) is not { } attacker)
            return;
        playSkill(attacker, skillId);
        aimAtMonsters(attacker, targets);
    }

    /// <summary>The characters follow the monsters without a count.</summary>
    static void skillOnBoth(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt(), skillId = r.readUnsignedByte();
        Monster?[] monsters = readMonsters(r, r.checkedCount(r.readByte(), 1));
        var characters = new List<Char>();
        while (characters.Count < MostTargets && r.available() >= 4 && MapObjects.character(r.readInt()) is { } target)
            characters.Add(target);
        if (GameScreen.findChar(id) is not { } attacker)
            return;
        playSkill(attacker, skillId);
        aimAtMonsters(attacker, monsters);
        aimAtCharacters(attacker, [.. characters]);
    }

    static Monster?[] readMonsters(ByteReader r, int count)
    {
        var monsters = new Monster?[count];
        for (int i = 0; i < count; i++)
            monsters[i] = GameScreen.monsterAt(r.readByte());
        return monsters;
    }

    public static void playSkill(Char attacker, int skillId)
    {
        attacker.endLastBlow();
        if (skillId < GameScreen.skillAnimations.Length && GameScreen.skillAnimations[skillId] is { } animation)
            attacker.setSkillAnimation(animation, TileMap.hasFlagsAt(attacker.cx, attacker.cy, TileMap.GROUND) ? 0 : 1);
    }

    static void aimAtMonsters(Char attacker, Monster?[] targets)
    {
        if (targets.Length == 0)
            return;
        attacker.attackedMobs = targets;
        (attacker.charFocus, attacker.mobFocus) = (null, targets[0]);
        if (targets[0] is { } first)
            attacker.dir = attacker.cx <= first.x ? 1 : -1;
    }

    static void aimAtCharacters(Char attacker, Char?[] targets)
    {
        if (targets.Length == 0)
            return;
        attacker.attackedChars = targets;
        (attacker.charFocus, attacker.mobFocus) = (targets[0], null);
        if (targets[^1] is { } last)
            attacker.dir = attacker.cx <= last.cx ? 1 : -1;
    }

    /// <summary>A blow of the own character names only its last target; it has been played already.</summary>
    static void skillOnCharacters(Message m)
    {
        ByteReader r = m.reader;
        int attackerId = r.readInt(), lastTarget;
        Char? attacker = GameScreen.findChar(attackerId);
        if (attackerId == Char.myCharacter().charId)
        {
            r.readShort();
            lastTarget = r.readInt();
        }
        else if (attacker != null)
        {
            lastTarget = readBlow(r, attacker);
        }
        else
        {
            return;
        }
        if (r.readByte() == 1)
            readDamage(r, attacker, lastTarget);
    }

    /// <summary>Kind 0 strikes at once; of others the damage lands with the attacker's dart.</summary>
    static void readDamage(ByteReader r, Char? attacker, int targetId)
    {
        sbyte kind = r.readByte();
        int damage = r.readInt();
        bool dies = r.readBoolean(), special = r.readBoolean();
        if (MapObjects.character(targetId) is not { } target)
            return;
        // the death itself may have come before
        target.dieOnNextHit = dies && !target.isDying();
        if (target is { isMe: true, dieOnNextHit: true })
            Char.inputLocked = true;
        (target.hitTextMode, target.lastHitAltColour, target.lastHitForced) = (damage, special, false);
        if (kind == 0)
            target.takeDamage(damage, 0, special, false);
        else
            attacker?.dartDamage = damage;
    }

    /// <summary>Gives back the id of the last target.</summary>
    static int readBlow(ByteReader r, Char attacker)
    {
        int skillId = r.readUnsignedByte(), count = r.checkedCount(r.readByte(), 4), lastTarget = -1;
        var targets = new Char?[count];
        for (int i = 0; i < count; i++)
            targets[i] = MapObjects.character(lastTarget = r.readInt());
        if (targets.Contains(Char.myCharacter()))
            escapeToAnotherZone();

        finishJump(attacker);
        playSkill(attacker, skillId);
        aimAtCharacters(attacker, targets);
        return lastTarget;
    }

    /// <summary>An attacker on its way to a point is there when it strikes.</summary>
    static void finishJump(Char attacker)
    {
        if (attacker.currentMovePoint is not { } point)
            return;
        attacker.setTrail(attacker.cx, attacker.cy, 10);
        (attacker.cx, attacker.cy) = (point.x, point.y);
    }

    /// <summary>An option of the automation: the first blow of a player sends the own character to another zone.</summary>
    static void escapeToAnotherZone()
    {
        if (GameScreen.escapeZoneSent || !GameScreen.escapeZoneOnAttack || !GameScreen.escapeZoneArmed)
            return;
        GameScreen.escapeZoneSent = true;
        RequestSender.gI().changeZone(-1);
    }

    static void characterHit(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt(), hp = r.readInt(), damage = r.readInt();
        bool critical = r.readBoolean();
        sbyte effectId = r.readByte();
        if (MapObjects.character(id) is not { } c)
            return;

        c.setHp(hp);
        if (damage != 0)
            c.showHit();
        if (effectId != -1)
            AnimEffectLayers.add(new AnimEffect(effectId, c.cx, c.cy, 3, 1, -1));
        if (c.isDying())
            return;
        if (damage == 0)
            MapObjects.flyText(c, TextTable.miss, c.isMe ? OwnMissStyle : MissStyle, rise: -3);
        else
            MapObjects.flyText(c, "-" + damage, critical ? CriticalStyle : c.isMe ? OwnDamageStyle : DamageStyle, rise: -3);
    }
}
