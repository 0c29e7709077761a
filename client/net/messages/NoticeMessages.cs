namespace Quorvane.Net;

/// <summary>Texts and questions for the player, and chat from afar.</summary>
static class NoticeMessages
{
    public static readonly MessageTable table = new()
    {
        [-98] = question,
        [-28, 18] = askForName,
        [-28, 20] = m => notify(TextTable.pkPointIs + " " + m.reader.readByte()),
        [-28, 35] = noticeThatInterrupts,
        [-25] = notice,
        [39] = _ => WaitBox.startWait(),
        [88] = askForText,
        [94] = notice,
    };

    public static readonly MessageTable ofOthers = new()
    {
        [-59] = questionAboutCharacter,
        [-57] = questionWithNumbers,
        [92] = chatFromAfar,
    };

    /// <summary>Countdowns and announcements: they come at any time.</summary>
    public static readonly MessageTable unasked = new()
    {
        [-126, 0] = m => GameScreen.getInstance().setNoticeText(m.reader.readUTF()),
        [-126, 1] = numberRoll,
        [-106] = timedIcon,
        [50] = news,
        [65] = timedText,
        [93] = m => GameScreen.getInstance().showTickerText(m.reader.readUTF()),
    };

    static void notify(string text) => GameScreen.infoBubbleA.addInfo(text, 0);

    static void notice(Message m) => notify(m.reader.readUTF());

    static void noticeThatInterrupts(Message m)
    {
        string text = m.reader.readUTF();
        GameCanvas.endDlg();
        GameScreen.getInstance().resetFocus();
        notify(text);
    }

    /// <summary>The rolling digits of a lucky number.</summary>
    static void numberRoll(Message m)
    {
        m.reader.readByte();
        string digits = m.reader.readUTF(), caption = m.reader.readUTF();
        GameScreen.getInstance().startNumberRoll(digits, caption);
    }

    /// <summary>What the player has read is remembered under its number.</summary>
    static void news(Message m)
    {
        TextPairRecord[] entries = m.reader.readEach(m.reader.readByte(), 6, (r, _) =>
            new TextPairRecord { id = r.readShort(), title = r.readUTF(), body = r.readUTF() });
        foreach (TextPairRecord entry in entries)
            entry.read = RecordStore.loadInt(entry.id.ToString()) != -1;
        GameCanvas.panel.view<NewsList>().news = entries;
    }

    // ---- questions ----

    /// <summary>No request takes the key back to the server: either answer only closes the question.</summary>
    static void question(Message m)
    {
        GameCanvas.menu.drop();
        if (m.reader.readByte() != 0)
            return;
        string text = m.reader.readUTF(), key = m.reader.readUTF();
        GameCanvas.startYesNoDlg(text,
            new CommandButton(TextTable.yes, GameCanvas.instance, GameCanvas.YesAction, key),
            new CommandButton(TextTable.no, GameCanvas.instance, GameCanvas.NoAction, null));
    }

    static void questionAboutCharacter(Message m)
    {
        sbyte kind = m.reader.readByte();
        int charId = m.reader.readInt(), extra = m.reader.readInt();
        GameScreen.getInstance().showInviteByKind(charId, extra, m.reader.readUTF(), kind);
    }

    static void questionWithNumbers(Message m)
    {
        string text = m.reader.readUTF();
        GameScreen.getInstance().showInviteWithPair(text, m.reader.readInt(), m.reader.readInt());
    }

    /// <summary>The character must be called something else.</summary>
    static void askForName(Message m)
    {
        int value = m.readInt();
        GameCanvas.endDlg();
        Char.awaitingMap = false; // the login's wait screen would hide the question
        ask(TextTable.charMustRename, GameCanvas.RenameAction, value);
    }

    static void askForText(Message m)
    {
        string title = m.reader.readUTF();
        ask(title, GameCanvas.SendTextAction, m.reader.readShort());
    }

    static void ask(string title, int actionId, object parameter) =>
        GameCanvas.getInputDialog().show(title,
            new CommandButton(TextTable.ok, GameCanvas.instance, actionId, parameter), TextField.INPUT_ANY);

    // ---- countdowns on the game screen ----

    /// <summary>A line with a countdown; no seconds take it away.</summary>
    static void timedText(Message m)
    {
        sbyte id = m.reader.readByte();
        string text = m.reader.readUTF();
        short seconds = m.reader.readShort();
        TimedEffectIcon? shown = TimedEffectIcon.findText(id);
        if (shown != null && seconds == 0)
        {
            GameScreen.ownTimedIcons.removeElement(shown);
            return;
        }
        if (shown == null)
            GameScreen.ownTimedIcons.addElement(shown = new TimedEffectIcon());
        shown.setText(id, text, seconds);
    }

    static void timedIcon(Message m)
    {
        short iconId = m.reader.readShort(), seconds = m.reader.readShort();
        if (TimedEffectIcon.findIcon(iconId) is { } icon)
            icon.setTime(seconds);
        else
            Char.timedIcons.addElement(new TimedEffectIcon(iconId, seconds));
    }

    // ---- chat ----

    /// <summary>A line to the world or to this player. Without a name it comes from the system.</summary>
    static void chatFromAfar(Message m)
    {
        ByteReader r = m.reader;
        string name = r.readUTF(), text = r.readUTF();
        if (name != "")
        {
            Char speaker = readSpeaker(r, name);
            bool highlighted = r.readByte() == 0;
            speaker.nameIcon = r.readShort();
            r.readShort();
            GameScreen.infoBubbleB.addChatInfo(CharacterMessages.spoken(text), speaker, highlighted);
            return;
        }
        GameCanvas.hear();
        notify(text);
    }

    static Char readSpeaker(ByteReader r, string name)
    {
        var speaker = new Char { name = name, charId = r.readInt(), head = r.readShort() };
        speaker.avatar = r.readShort();
        (speaker.body, speaker.bag, speaker.leg) = (r.readShort(), r.readShort(), r.readShort());
        return speaker;
    }
}
