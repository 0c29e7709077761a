namespace Quorvane.Net;

/// <summary>What NPCs say and offer, and the bean tree.</summary>
static class NpcMessages
{
    /// <summary>A speech stays until the player has read it.</summary>
    const int SpeechTicks = 100_000;

    public static readonly MessageTable table = new()
    {
        [-70] = longNotice,
        [-34, 1] = beanTreeOptions,
        [27] = choices,
        [32] = npcMenu,
        [33] = templateMenu,
        [38] = speech,
        [57] = oneChoice,
    };

    /// <summary>What can be seen and heard without talking to anybody.</summary>
    public static readonly MessageTable looks = new()
    {
        [-122] = pictures,
        [-117] = stage,
        [-73] = visibility,
        [-34, 0] = beanTree,
        [-34, 2] = beanTreeGrowth,
        [124] = chat,
    };

    // ---- speech and menus ----

    static void npcMenu(Message m)
    {
        ByteReader r = m.reader;
        short templateId = r.readShort();
        string text = r.readUTF();
        string[] lines = r.readTexts(r.readByte());
        Npc? focus = Char.myCharacter().npcFocus;
        Npc speaker = focus?.npcTemplate?.id == templateId ? focus : standIn(templateId, -100, 100);
        readAvatar(r, speaker, focus);
        if (GameEvents.talkAnswer.isKept(templateId))
            return;
        if (lines.Length == 0)
        {
            // no menu will close it
            SpeechPopup.showPages(text, SpeechTicks, speaker);
            return;
        }
        GameScreen.getInstance().showNpcMenu(lines, speaker);
        SpeechPopup.show(text, SpeechTicks, speaker);
    }

    static void speech(Message m)
    {
        ByteReader r = m.reader;
        short templateId = r.readShort();
        string text = r.readUTF();
        Npc? onMap = GameScreen.findNpc(templateId);
        Npc speaker = onMap ?? standIn(templateId, 0, 0);
        readAvatar(r, speaker, onMap);
        if (GameEvents.talkAnswer.isKept(templateId))
            return;
        SpeechPopup.showPages(text, SpeechTicks, speaker);
        GameCanvas.panel.hide(isWish: false);
    }

    /// <summary>Somebody's portrait and a text to scroll through; kind 1 offers an address to open.</summary>
    static void longNotice(Message m)
    {
        ByteReader r = m.reader;
        short avatar = r.readShort();
        string text = r.readUTF();
        bool hasAddress = r.readByte() == 1;
        (string? address, string caption) = hasAddress ? (r.readUTF(), r.readUTF()) : (null, "");
        Npc speaker = standIn(-1, 0, 0);
        speaker.avatar = avatar;
        SpeechPopup.showScrollable(text, SpeechTicks, speaker, address, caption);
    }

    /// <summary>Somebody who speaks without being on the map.</summary>
    static Npc standIn(int templateId, int x, int y) => new(templateId, 0, x, y, templateId, avatar: -1) { charId = templateId };

    /// <summary>The portrait is meant for a speaker who isn't on the map.</summary>
    static void readAvatar(ByteReader r, Npc speaker, Npc? onMap)
    {
        int avatar = r.available() >= 2 ? r.readShort() : -1;
        if (speaker != onMap)
            speaker.avatar = avatar;
    }

    static void chat(Message m)
    {
        short templateId = m.reader.readShort();
        string text = m.reader.readUTF();
        GameScreen.findNpc(templateId)?.addInfo(text);
    }

    /// <summary>The server's captions, to the end of the message, and what the NPC always offers.</summary>
    static void templateMenu(Message m)
    {
        GameCanvas.clearKeys();
        var menu = new ObjectList<CommandButton>();
        while (m.reader.available() > 0)
            menu.addElement(new CommandButton(m.reader.readUTF(), GameCanvas.instance, GameCanvas.ChooseNpcOptionAction, null));
        if (Char.myCharacter().npcFocus is not { } npc)
            return;
        foreach (string[] entry in npc.npcTemplate?.texts ?? [])
            if (entry.Length > 0)
                menu.addElement(new CommandButton(entry[0], GameCanvas.instance, GameCanvas.OpenNpcOptionsAction, entry));
        GameCanvas.menu.open(menu, PopupMenu.Offered);
    }

    static void choices(Message m)
    {
        m.reader.readUTF();
        var menu = new ObjectList<CommandButton>();
        for (int left = m.reader.readByte(); left > 0; left--)
            menu.addElement(new CommandButton(m.reader.readUTF(), GameCanvas.instance, GameCanvas.ChooseEntryAction, m.reader.readShort()));
        GameCanvas.menu.openNoCancel(menu, PopupMenu.Offered);
    }

    static void oneChoice(Message m)
    {
        var menu = new ObjectList<CommandButton>();
        menu.addElement(new CommandButton(m.reader.readUTF(), GameCanvas.instance, GameCanvas.ChooseOnlyOptionAction, null));
        GameCanvas.menu.open(menu, PopupMenu.Offered);
    }

    // ---- looks ----

    static void visibility(Message m)
    {
        sbyte templateId = m.reader.readByte(), shown = m.reader.readByte();
        if (GameScreen.findNpc(templateId) is not { } npc)
            return;
        npc.hidden = shown == 0;
        if (npc.hidden && Char.myCharacter().npcFocus == npc)
            Char.myCharacter().clearNpcFocus();
    }

    static void pictures(Message m)
    {
        ByteReader r = m.reader;
        short templateId = r.readShort();
        short[] imageIds = r.readShorts(r.readByte());
        sbyte index = r.readByte();
        int seconds = r.readInt();
        if (GameScreen.findNpc(templateId) is not { } npc)
            return;
        npc.imageIds = Array.ConvertAll(imageIds, id => (int)id);
        npc.setTimer(index, seconds);
    }

    /// <summary>Progress of the stage on map 120; 100 ends it with bursts, 101 lets the fruit NPCs celebrate.</summary>
    static void stage(Message m)
    {
        GameScreen screen = GameScreen.getInstance();
        screen.stageProgress = m.reader.readByte();
        screen.burstFrame = 0;
        if (screen.stageProgress == 100)
            screen.burstRunning = true;
        if (screen.stageProgress == 101)
            Npc.celebrating = true;
    }

    // ---- the bean tree ----

    static void beanTree(Message m)
    {
        ByteReader r = m.reader;
        short icon = r.readShort();
        string name = r.readUTF();
        r.readInt(); // two shorts that nothing uses
        sbyte level = r.readByte();
        short beans = r.readShort(), maxBeans = r.readShort();
        r.readUTF();
        int seconds = r.readInt();
        (int dx, int dy)[] places = r.readEach(r.readByte(), 2, (place, _) => ((int)place.readByte(), (int)place.readByte()));
        bool upgrading = r.readBoolean();
        if (GameScreen.beanTree is not { } tree)
            return;

        (tree.treeIcon, tree.treeName, tree.level) = (icon, name, level);
        (tree.beans, tree.maxBeans, tree.upgrading) = (beans, maxBeans, upgrading);
        tree.beanDx = Array.ConvertAll(places, place => place.dx);
        tree.beanDy = Array.ConvertAll(places, place => place.dy);
        startCountdown(tree, seconds);
    }

    static void beanTreeOptions(Message m)
    {
        var menu = new ObjectList<CommandButton>();
        while (m.reader.available() > 0)
            menu.addElement(new CommandButton(m.reader.readUTF(), GameCanvas.instance, GameCanvas.UseBeanTreeAction, null));
        GameCanvas.menu.open(menu, PopupMenu.Offered);
    }

    static void beanTreeGrowth(Message m)
    {
        short harvestStop = m.reader.readShort();
        int seconds = m.reader.readInt();
        if (GameScreen.beanTree is not { } tree)
            return;
        tree.harvestStop = harvestStop;
        tree.harvesting = true;
        startCountdown(tree, seconds);
    }

    static void startCountdown(BeanTree tree, int seconds)
    {
        tree.timerSeconds = seconds;
        tree.timerLastTick = tree.timerNow = SystemUtil.currentTimeMillis();
        tree.popupDirty = true;
    }
}
