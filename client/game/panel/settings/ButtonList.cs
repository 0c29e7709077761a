namespace Quorvane.Game;

/// <summary>A list whose rows are one caption each and do one thing.</summary>
public abstract class ButtonList : PanelView
{
    /// <param name="isOn">of a switch, which shows its state before the caption</param>
    protected readonly record struct Entry(string caption, Action run, string subCaption = "", bool hasNews = false, bool? isOn = null);

    const int MarkX = 12, SwitchX = 34;

    Entry[] entries = [];
    /// <summary>Then all captions stand in a column behind the marks.</summary>
    bool hasSwitches;

    public IEnumerable<string> captions => entries.Select(entry => entry.caption);

    public override int rowCount => entries.Length;

    /// <summary>The rows as they are now; asked again after each choice, for it may have switched something.</summary>
    protected abstract IEnumerable<Entry> write();

    public override void open() => refresh();

    public void refresh()
    {
        entries = [.. write()];
        hasSwitches = entries.Any(entry => entry.isOn != null);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        PanelRow.plain(g, panel, y, isSelected);
        var entry = entries[row];
        if (hasSwitches)
        {
            if (entry.isOn is { } isOn)
                TextFont.boldBrown.drawString(g, isOn ? "[x]" : "[  ]", panel.listX + MarkX, y + 6, TextFont.alignLeft);
            TextFont.boldBrown.drawString(g, entry.caption, panel.listX + SwitchX, y + 6, TextFont.alignLeft);
            return;
        }
        int centre = panel.listX + panel.listWidth / 2;
        TextFont.boldBrown.drawString(g, entry.caption, centre, y + (entry.subCaption == "" ? 6 : 1), TextFont.alignCenter);
        if (entry.subCaption != "")
            TextFont.regularBlue.drawString(g, entry.subCaption, centre, y + 11, TextFont.alignCenter);
        if (entry.hasNews && GameCanvas.gameTick % 20 > 10)
            g.drawImage(PanelRow.newSign.get(), panel.listX + MarkX, y + 11, AnchorConst.VCENTER_HCENTER);
    }

    public override void choose(int row)
    {
        if (row < 0 || row >= entries.Length)
            return;
        entries[row].run();
        refresh();
    }

    /// <summary>The server's answer will open another list.</summary>
    protected static void ask(Action request)
    {
        WaitBox.startWait();
        request();
    }
}
