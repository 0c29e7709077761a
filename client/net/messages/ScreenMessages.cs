namespace Quorvane.Net;

/// <summary>What changes on the game screen as a whole: zones, battles, the picture challenge, switches.</summary>
static class ScreenMessages
{
    public static readonly MessageTable table = new()
    {
        [-116] = autoAttack,
        [-89] = ageNotice,
        [-85, 0] = challenge,
        [-85, 1] = _ => MobCaptcha.arriving = true,
        [-85, 2] = challengeOver,
        [-28, 36] = m => GameScreen.meActive = m.reader.readByte(),
        [20] = battle,
        [47] = _ => GameScreen.getInstance().resetFocus(),
        [69] = static m => GameCanvas.panel.view<OptionTab>().offersDeletion = m.reader.readByte() != 0,
        [113] = effectAtPoint,

        // values that nothing shows
        [-30, 8] = MessageTable.ignored,
        [114] = MessageTable.ignored,
        [121] = MessageTable.ignored,
    };

    /// <summary>Whether the player may switch it on; taken back, it ends.</summary>
    static void autoAttack(Message m)
    {
        GameScreen.autoAttackAllowed = m.reader.readByte() == 1;
        GameScreen.autoAttackOn &= GameScreen.autoAttackAllowed;
    }

    static void ageNotice(Message m)
    {
        GameCanvas.showAgeNotice = m.reader.readByte() == 1;
        GameCanvas.ageIcon ??= GameCanvas.loadImage("/mainImage/age12.png");
    }

    // ---- the picture challenge ----

    static void challenge(Message m)
    {
        sbyte[] picture = m.reader.readSBytes(m.reader.readUnsignedShort());
        string letters = m.reader.readUTF();
        GameScreen screen = GameScreen.getInstance();
        GameScreen.captchaImage = StoredImage.imageFromBytes(picture);
        screen.challengeTyped = "-----";
        screen.challengeChars = letters;
        screen.challengeMarks = new int[letters.Length];
        screen.challengeMonster = new Monster();
        MobCaptcha.leaving = false; // the end of no challenge must not end this one
        screen.right = null;
    }

    static void challengeOver(Message m)
    {
        MobCaptcha.leaving = true;
        GameScreen.getInstance().right = GameScreen.getInstance().rightCommand;
    }

    // ---- battles between two sides ----

    static void battle(Message m)
    {
        ByteReader r = m.reader;
        if (r.readByte() != 0)
            return;
        WarInfo? war = GameScreen.warInfo;
        switch (r.readByte())
        {
            case 0: startBattle(r); break;
            case 1: war?.setScores(0, r.readInt(), r.readInt()); break;
            case 2: endBattle(r.readByte()); break;
            case 4: war?.setValues(0, r.readByte(), r.readByte()); break;
            case 5: war?.setTime(0, r.readShort()); break;
        }
    }

    static void startBattle(ByteReader r) => GameScreen.warInfo = new WarInfo
    {
        warId = r.readShort(),
        title = r.readUTF(),
        text = r.readUTF(),
        matchCount = Math.Max(1, r.readInt()),
        timeLeft = r.readShort(),
        lastChangeTime = GameCanvas.timeNow,
        state = r.readByte(),
    };

    /// <summary>1 won, 2 lost, anything else a draw.</summary>
    static void endBattle(sbyte result)
    {
        GameScreen.warInfo = null;
        GameScreen.createSkillEffect(result is 1 or 2 ? result : 0, -1, 0, GameCanvas.halfWidth, GameCanvas.halfHeight, 0, 0, -1, null);
    }

    // ---- others ----

    static void effectAtPoint(Message m)
    {
        ByteReader r = m.reader;
        sbyte loops = r.readByte(), layer = r.readByte();
        int effectId = r.readUnsignedByte();
        short x = r.readShort(), y = r.readShort();
        int wait = r.available() >= 2 ? r.readShort() : -1;
        AnimEffectLayers.add(new AnimEffect(effectId, x, y, layer, loops, wait));
    }
}
