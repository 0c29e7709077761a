namespace Quorvane.Game;

/// <summary>The flags that the player may fly.</summary>
public sealed class FlagList : PanelView
{
    const int ChangeFlag = 10030;

    /// <summary>In the order of their numbers; one that the client doesn't know is empty.</summary>
    public Item?[] flags = [];

    readonly Dictionary<int, Action<object?>> commands;

    public FlagList() => commands = new()
    {
        [ChangeFlag] = row =>
        {
            RequestSender.gI().changeFlag(1, (int)row!);
            panel.close();
        },
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    public override int rowCount => flags.Length;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.ground(g, panel, y, isSelected, PanelRow.Worn, PanelRow.WornCell);
        if (flags[row] is not { } flag)
            return;
        PanelRow.icon(g, panel, y, flag.template.iconId);
        PanelRow.lines(g, panel, y, flag.template.name, flag.options is [var first, ..] ? first.getText() : "");
    }

    public override void choose(int row)
    {
        if (row >= 0)
            offer(command(TextTable.changeFlag, ChangeFlag, row), command(TextTable.close, CloseMenu));
    }
}

public static class FlagListOpener
{
    public static void openFlagList(this GamePanel panel, Item?[] flags)
    {
        panel.view<FlagList>().flags = flags;
        panel.open(PanelKind.Flags);
    }
}
