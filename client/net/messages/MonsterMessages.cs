namespace Quorvane.Net;

/// <summary>What becomes of monsters apart from blows: revival, marks, holds, pets.</summary>
static class MonsterMessages
{
    public static readonly MessageTable table = new()
    {
        [-112, 0] = clearMark,
        [-112, 1] = setMark,
        [-95, 0] = petSummoned,
        [-95, 1] = petAttacksMonster,
        [-95, 2] = petAttacksCharacter,
        [-95, 3] = petHitsMonster,
        [-95, 5] = skillHitsMonster,
        [-95, 6] = petDied,
        [-95, 7] = petLeft,
        [-84] = maxHp,
        [-75] = eliteLevel,
        [-13] = revived,
        [81] = m => setFlag(m, (monster, on) => monster.mapFlag1 = on),
        [82] = m => setFlag(m, (monster, on) => monster.rooted = on),
        [83] = petAttacksMonster,
        [85] = m => setFlag(m, (monster, on) => monster.mapFlag3 = on),
        [86] = m => setFlag(m, freeze),
        [87] = m => setFlag(m, (monster, on) => monster.stayInPlace = on),
    };

    static void revived(Message m)
    {
        int index = m.reader.readUnsignedByte();
        sbyte extraKind = m.reader.readByte(), elite = m.reader.readByte();
        int hp = m.reader.readInt();
        if (GameScreen.monsterAt(index) is not { } monster)
            return;
        monster.extraKind = extraKind;
        setElite(monster, elite);
        monster.status = Monster.STATUS_WALK;
        monster.isDead = false;
        monster.clearHoldEffect();
        monster.clearStun();
        monster.clearTrap();
        (monster.x, monster.y) = (monster.xFirst, monster.yFirst);
        monster.maxHp = hp;
        monster.setHp(hp);
        EffectInstance.create(60, monster.x, monster.y, 1);
    }

    static void eliteLevel(Message m)
    {
        int index = m.reader.readUnsignedByte();
        sbyte level = m.reader.readByte();
        if (GameScreen.monsterAt(index) is { } monster)
            setElite(monster, level);
    }

    /// <summary>Elite monsters glow in one of three ways.</summary>
    static void setElite(Monster monster, sbyte level)
    {
        monster.eliteLevel = level;
        if (level > 0)
            monster.eliteEffect = GameUtil.randomRange(0, 3);
    }

    static void maxHp(Message m)
    {
        int index = m.reader.readUnsignedByte(), hp = m.reader.readInt();
        if (GameScreen.monsterAt(index) is { } monster)
            monster.maxHp = hp;
    }

    static void clearMark(Message m) => GameScreen.monsterAt(m.reader.readByte())?.clearIcon();

    static void setMark(Message m)
    {
        sbyte index = m.reader.readByte();
        short iconId = m.reader.readShort();
        GameScreen.monsterAt(index)?.setIcon(iconId);
    }

    static void setFlag(Message m, Action<Monster, bool> set)
    {
        int index = m.reader.readUnsignedByte();
        bool on = m.reader.readBoolean();
        if (GameScreen.monsterAt(index) is { } monster)
            set(monster, on);
    }

    static void freeze(Monster monster, bool on)
    {
        monster.frozen = on;
        if (!on)
            EffectInstance.create(77, monster.x, monster.y - 9, 1);
    }

    // ---- pets ----

    static void petSummoned(Message m)
    {
        int ownerId = m.reader.readInt();
        short templateId = m.reader.readShort();
        int hp = m.reader.readInt();
        Char? owner = MapObjects.character(ownerId);
        if (owner == null && MapObjects.pet(ownerId) != null)
            return;

        (int x, int y) = owner switch
        {
            null => (-100, -100),
            { isMe: true } => (owner.cx + 40 * owner.dir, owner.cy),
            _ => (owner.cx, owner.cy),
        };
        var pet = new Monster(ownerId, false, false, false, false, false, templateId, extraKind: 1, hp, level: 0, maxHp: hp,
            (short)x, (short)y, status: Monster.STATUS_REST, eliteLevel: 0);
        pet.isPet = true;
        SoundAndOptions.gI().playProjectileHit();
        owner?.pet = pet;
        if (owner is { isMe: true })
        {
            AnimEffectLayers.add(new AnimEffect(18, x, y, 2, 10, -1));
            owner.petDelay = 30;
        }
        GameScreen.monstersOnMap.addElement(pet);
    }

    static void petAttacksMonster(Message m)
    {
        int ownerId = m.reader.readInt(), index = m.reader.readUnsignedByte();
        if (MapObjects.character(ownerId)?.pet is { } pet && GameScreen.monsterAt(index) is { } target)
            pet.attackMob(target);
    }

    static void petAttacksCharacter(Message m)
    {
        int ownerId = m.readInt(), targetId = m.readInt(), damage = m.readInt(), hp = m.readInt();
        Monster? pet = ownerId == Char.myCharacter().charId ? Char.myCharacter().pet : MapObjects.pet(ownerId);
        if (pet == null || MapObjects.character(targetId) is not { } target)
            return;
        target.hpAfterHit = hp;
        pet.strike(target, damage);
    }

    static void petHitsMonster(Message m)
    {
        int ownerId = m.readInt(), index = m.readInt(), hp = m.readInt(), damage = m.readInt();
        if (GameScreen.monsterAt(index) is not { } target)
            return;
        MapObjects.character(ownerId)?.pet?.attackMob(target);
        CombatMessages.showHit(target, hp, damage);
    }

    static void skillHitsMonster(Message m)
    {
        int attackerId = m.reader.readInt(), skillId = m.reader.readUnsignedByte();
        int index = m.reader.readInt(), hp = m.reader.readInt(), damage = m.reader.readInt();
        if (GameScreen.monsterAt(index) is not { } target)
            return;
        if (MapObjects.character(attackerId) is { } attacker)
        {
            CombatMessages.playSkill(attacker, skillId);
            attacker.mobFocus = target;
        }
        CombatMessages.showHit(target, hp, damage);
    }

    static void petDied(Message m) => MapObjects.character(m.readInt())?.pet?.startDie();

    static void petLeft(Message m)
    {
        int ownerId = m.readInt();
        if (MapObjects.character(ownerId) is { } owner)
            owner.pet = null;
        Char me = Char.myCharacter();
        if (me.mobFocus is { isPet: true } focus && focus.mobId == ownerId)
            me.mobFocus = null;
        GameScreen.monstersOnMap.removeWhere(monster => monster.isPet && monster.mobId == ownerId);
    }
}
