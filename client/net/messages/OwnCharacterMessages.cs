namespace Quorvane.Net;

/// <summary>The own character's values: money, power, points, life and death, and the record that starts the game.</summary>
static class OwnCharacterMessages
{
    public static readonly MessageTable table = new()
    {
        [-119] = m => Char.myCharacter().rank = m.reader.readInt(),
        [-115] = progressBar,
        [-97] = m => Char.myCharacter().activePoint = m.reader.readInt(),
        [-69] = m => Char.myCharacter().maxStamina = m.reader.readShort(),
        [-68] = m => Char.myCharacter().stamina = m.reader.readShort(),
        [-41] = levelTitles,
        [-30, 0] = ownCharacter,
        [-30, 4] = moneyAndLife,
        [-30, 5] = hp,
        [-30, 6] = mp,
        [-30, 21] = gemsToGold,
        [-22] = targetsCleared,
        [-17] = died,
        [-16] = revived,
        [-3] = powerGained,
        [-2] = reserveAdded,
        [-1] = reserveToGold,
        [19] = arenaPoints,
        [24, 0] = option,
        [46] = putBack,
        [95] = goldChanged,
    };

    /// <summary>What comes when the player has asked for something; the rest comes by itself.</summary>
    public static readonly MessageTable answers = new()
    {
        [-42] = points,
        [6] = money,
        [109] = look,
    };

    // ---- the record that starts the game ----

    static void ownCharacter(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        if (GameCanvas.currentDialog is InputDialog { isAsking: false } question)
            question.center = null; // the hero has the new name; the question goes when the map comes
        forgetLastAccount();
        FlyingShip.ships.removeAllElements();
        GameScreen.charsOnMap.removeAllElements();
        GameScreen.ownTimedIcons.removeAllElements();
        Char.timedIcons.removeAllElements();

        me.charId = r.readInt();
        (me.questId, me.race, me.head) = (r.readByte(), r.readByte(), r.readShort());
        me.name = r.readUTF();
        GameScreen.hasExtraAccountRow = RecordStore.loadInt(me.name + "vci") > 0;
        r.readByte();
        me.typePk = r.readByte();
        me.power = r.readLong();
        me.updatePowerLevel();
        (me.hpRegen, me.mpRegen) = (r.readShort(), r.readShort());
        me.charClass = GameScreen.classSkills[r.readByte()];
        SkillMessages.setOwnSkills(r.readShorts(r.readByte()));
        setMoney(me, r.readLong(), r.readInt(), r.readInt());

        Item?[] worn = ItemReader.readSlots(r, r.readByte());
        me.setDefaultLegAndBody();
        ItemReader.wear(me, worn);
        InventoryMessages.setBag(ItemReader.readSlots(r, r.readByte()));
        InventoryMessages.setBox(ItemReader.readSlots(r, r.readByte()));
        me.infoLoaded = true;

        RequestSender.gI().requestLevelTitles(me.race);
        RequestSender.gI().sendDeviceId();
        GameEvents.heroEntered.tell(me);
        if (r.available() > 0)
            readLook(me, r); // last: servers may end the record in another way
    }

    /// <summary>What one account typed and collected is not shown to the next.</summary>
    static void forgetLastAccount()
    {
        GameCanvas.identityFormScreen = null;
        RadarScreen.forgetCards();
    }

    /// <summary>Portraits of all heads, then what the own character shows; a server may leave it out.</summary>
    static void readLook(Char me, ByteReader r)
    {
        (short head, short image)[] portraits = r.readEach(r.readShort(), 4, (entry, _) => (entry.readShort(), entry.readShort()));
        Char.avatarHeads = Array.ConvertAll(portraits, portrait => portrait.head);
        Char.avatarImages = Array.ConvertAll(portraits, portrait => portrait.image);
        (me.lookHead, me.lookBody, me.lookLeg) = (r.readShort(), r.readShort(), r.readShort());
        r.readByte(); // newcomer
        (me.auraId, me.setEffectId, me.hatId) = (r.readShort(), r.readByte(), r.readShort());
    }

    static void points(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        (me.baseHp, me.baseMp, me.baseDamage) = (r.readInt(), r.readInt(), r.readInt());
        (me.hpMax, me.mpMax) = (r.readInt(), r.readInt());
        me.setHp(r.readInt());
        me.mp = r.readInt();
        me.runSpeed = r.readByte();
        (me.hpPerRaise, me.mpPerRaise, me.damagePerRaise) = (r.readByte(), r.readByte(), r.readByte());
        (me.damage, me.armor, me.critical) = (r.readInt(), r.readInt(), r.readByte());
        (me.pointPool, me.raiseCost) = (r.readLong(), r.readShort());
        (me.baseArmor, me.baseCritical) = (r.readShort(), r.readByte());
    }

    static void levelTitles(Message m) => Char.myCharacter().powerLevelNames = m.reader.readTexts(m.reader.readByte());

    // ---- money ----

    public static void setMoney(Char me, long gold, int gems, int bonusGems)
    {
        (me.gold, me.gems, me.bonusGems) = (gold, gems, bonusGems);
        me.goldText = SystemUtil.formatMoneyShort(gold);
        me.gemsText = SystemUtil.formatMoneyShort(gems);
        me.rubyText = SystemUtil.formatMoneyShort(bonusGems);
    }

    public static void addMoney(Char me, long gold, int gems, int bonusGems) =>
        setMoney(me, me.gold + gold, me.gems + gems, me.bonusGems + bonusGems);

    static void money(Message m) => setMoney(Char.myCharacter(), m.reader.readLong(), m.reader.readInt(), m.reader.readInt());

    static void goldChanged(Message m)
    {
        int change = m.readInt();
        addMoney(Char.myCharacter(), change, 0, 0);
        MapObjects.flyText(Char.myCharacter(), MapObjects.signed(change), TextFont.kindYellow, lift: 10);
    }

    static void gemsToGold(Message m)
    {
        int amount = m.readInt();
        addMoney(Char.myCharacter(), amount, -amount, 0);
    }

    static void reserveAdded(Message m)
    {
        int change = m.readInt();
        Char.myCharacter().reserveAmount += change;
        MapObjects.flyText(Char.myCharacter(), MapObjects.signed(change), TextFont.kindYellow, lift: 10);
    }

    static void reserveToGold(Message m)
    {
        int amount = m.readInt();
        Char me = Char.myCharacter();
        me.reserveAmount -= amount;
        addMoney(me, amount, 0, 0);
        MapObjects.flyText(me, "+" + amount, TextFont.kindYellow, lift: 10);
    }

    // ---- life ----

    static void moneyAndLife(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        (long gold, int gems) = (r.readLong(), r.readInt());
        me.setHp(r.readInt());
        me.mp = r.readInt();
        setMoney(me, gold, gems, r.readInt());
    }

    static void hp(Message m)
    {
        Char me = Char.myCharacter();
        int old = me.hpOnServer;
        me.setHp(m.readInt());
        GameScreen.getInstance().displayedHp = me.hp;
        showChange(me, me.hp - old, TextFont.kindRed);
    }

    static void mp(Message m)
    {
        Char me = Char.myCharacter();
        int old = me.mp;
        me.mp = GameScreen.getInstance().displayedMp = m.readInt();
        showChange(me, me.mp - old, TextFont.kindBlueOutline);
    }

    static void showChange(Char me, int change, int style)
    {
        if (change != 0)
            MapObjects.flyText(me, MapObjects.signed(change), style);
    }

    static void died(Message m)
    {
        ByteReader r = m.reader;
        Char me = Char.myCharacter();
        me.dieType = r.readByte();
        me.startDeathFlight(r.readShort(), r.readShort());
        me.pointA = 0;
        me.power = r.readLong();
        me.updatePowerLevel();
    }

    static void revived(Message m)
    {
        Char me = Char.myCharacter();
        if (me.isKilled)
            me.putAt(me.pendingDeathX, me.pendingDeathY);
        else if (me.statusMe == Char.StateDying)
            endFall(me);
        me.revive();
    }

    /// <summary>The server may have heard of a point of the way by now.</summary>
    static void endFall(Char me)
    {
        me.putAt(me.targetX, me.targetY);
        RequestSender.gI().charMove();
    }

    /// <summary>Kind 0 is power, 1 potential, 2 both. In a duel nobody counts.</summary>
    static void powerGained(Message m)
    {
        sbyte kind = m.reader.readByte();
        int amount = m.reader.readInt();
        Char me = Char.myCharacter();
        if (kind is 0 or 2)
            me.power += amount;
        if (kind is 1 or 2)
            me.pointPool += amount;
        me.updatePowerLevel();
        if (me.typePk == Char.PkDuel)
            return;
        MapObjects.flyText(me, MapObjects.signed(amount), TextFont.kindGreen, rise: -4);
        if (amount >= 1 && me.follower is { imageId: 5002 } follower)
            MapItemMessages.rejoice(me, follower);
    }

    // ---- place, targets, looks ----

    /// <summary>The server didn't accept a step.</summary>
    static void putBack(Message m) => Char.myCharacter().returnTo(m.reader.readShort(), m.reader.readShort());

    static void targetsCleared(Message m)
    {
        Char me = Char.myCharacter();
        Char.inputLocked = true;
        me.clearFocus();
        me.focusList.removeAllElements();
        me.opponentIdA = me.opponentIdB = Char.NoOpponent;
        GameScreen.getInstance().resetFocus(); // the dead keep their way back
    }

    static void look(Message m)
    {
        Char me = Char.myCharacter();
        (me.lookHead, me.lookBody, me.lookLeg) = (m.reader.readShort(), m.reader.readShort(), m.reader.readShort());
    }

    static void arenaPoints(Message m) =>
        (Char.myCharacter().pointA, Char.myCharacter().pointB) = (m.reader.readUnsignedShort(), m.reader.readUnsignedShort());

    static void progressBar(Message m)
    {
        string text = m.reader.readUTF();
        Char.myCharacter().setProgressBar(text, m.reader.readShort(), m.reader.readShort(), m.reader.readShort());
    }

    static void option(Message m) => Char.myCharacter().optionValue = m.reader.readShort();
}
