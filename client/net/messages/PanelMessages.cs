namespace Quorvane.Net;

/// <summary>What opens the panel, fills its lists or asks about one of its items.</summary>
static class PanelMessages
{
    public static readonly MessageTable table = new()
    {
        [-103, 0] = flags,
        [-43] = confirmItemUse,
        [-35, 1] = openBox,
        [-30, 63] = playerCommands,
        [7] = confirmItemAction,
        [29] = GameScreen.openZoneList,
        [-91] = destinations,
        [112, 1] = specialSkillChoices,
    };

    static void confirmItemUse(Message m)
    {
        ByteReader r = m.reader;
        sbyte type = r.readByte(), where = r.readByte(), index = r.readByte();
        ItemQuestions.askUse(type, r.readUTF(), where, index);
    }

    static void confirmItemAction(Message m)
    {
        sbyte type = m.reader.readByte();
        short index = m.reader.readShort();
        string question = m.reader.readUTF();
        if (!GameEvents.saleQuestion.isKept((type, index)))
            ItemQuestions.askSale(type, question, index);
    }

    static void openBox(Message m) => GameCanvas.panel.openBox(offersUse: m.reader.readByte() == 1);

    /// <summary>What else the list of a player offers. They come without a name, and perhaps when the list has gone.</summary>
    static void playerCommands(Message m)
    {
        (string caption, string subCaption, int choice)[] commands =
            m.reader.readEach(m.reader.readByte(), 6, static (r, _) => (r.readUTF(), r.readUTF(), (int)r.readShort()));
        if (GameCanvas.panel is { isShown: true, type: PanelKind.Commands, viewedChar: { } whom })
            GameCanvas.panel.addCommands(Array.ConvertAll(commands, command =>
                new CommandButton(command.caption, ScreenCommand.ServerChoice, (whom, command.choice)) { subCaption = command.subCaption }));
    }

    static void flags(Message m)
    {
        GameCanvas.panel.openFlagList(m.reader.readEach(m.reader.readByte(), 2, (r, _) => readFlag(r)));
    }

    static Item? readFlag(ByteReader r)
    {
        short templateId = r.readShort();
        if (templateId == -1)
            return null;
        ItemOption[] options = ItemReader.readOptions(r);
        return ItemTemplates.get(templateId) is { } template ? new Item { template = template, options = options } : null;
    }

    /// <summary>A tab for each group of choices; its title may have two lines.</summary>
    static void specialSkillChoices(Message m)
    {
        (string[] title, (short icon, string text)[] choices)[] tabs = m.reader.readEach(m.reader.readByte(), 3, (r, _) =>
            (titleLines(r.readUTF()), r.readEach(r.readByte(), 4, (entry, _) => (entry.readShort(), entry.readUTF()))));

        GameCanvas.panel.openItemOptionList(Array.ConvertAll(tabs, tab => tab.title), Array.ConvertAll(tabs, tab => tab.choices));
    }

    /// <summary>Where the player can be brought to.</summary>
    static void destinations(Message m)
    {
        (string, string)[] places = m.reader.readEach(m.reader.readByte(), 4, (r, _) => (r.readUTF(), r.readUTF()));
        if (!GameEvents.teleportList.isKept(places))
            GameCanvas.panel.openInfoLineList(places);
    }

    static string[] titleLines(string title) => title.Split('\n') switch
    {
        [var one] => [one, ""],
        [var first, var second] => [first, second],
        _ => ["", ""],
    };
}
