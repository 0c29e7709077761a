namespace Quorvane.Game;

/// <summary>What the server rewards: a finished row has a button that claims its rubies.</summary>
public sealed class RewardList : PanelView
{
    const int Gap = 3;

    /// <summary>The button's part of a row; a tap beside it claims nothing.</summary>
    int claimWidth => PanelRow.ButtonWidth + PanelRow.rightMargin(panel);

    bool isOnButton;

    static CharTextEntry[] entries => Char.myCharacter().textEntries;

    public override int rowCount => entries.Length;

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (rowCount == 0)
            PanelRow.note(g, panel, TextTable.noQuest);
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        CharTextEntry entry = entries[row];
        bool canClaim = entry.isDone && !entry.isClaimed;
        PanelRow.plain(g, panel, y, isSelected && !canClaim);
        int left = panel.listX + 5, width = panel.listWidth - 5 - PanelRow.rightMargin(panel);
        var (title, detail) = entry switch
        {
            { isDone: false } => (TextFont.regularBlack, TextFont.regularRed),
            { isClaimed: true } => (TextFont.regularGreen, TextFont.regularGreen),
            _ => (TextFont.regularBlack, TextFont.regularBlue),
        };
        int besideTitle = !entry.isDone ? TextFont.regularGreen.getWidth(entry.rewardText) + Gap : canClaim ? PanelRow.ButtonWidth + Gap : 0;
        title.drawString(g, title.shorten(entry.title, width - besideTitle), left, y, TextFont.alignLeft);
        detail.drawString(g, canClaim ? praise(entry) : detail.shorten(entry.detail, width), left, y + 11, TextFont.alignLeft);
        if (!entry.isDone)
            TextFont.regularGreen.drawString(g, entry.rewardText, left + width, y, TextFont.alignRight);
        else if (canClaim)
            PanelRow.button(g, TextTable.receiveCmd, left + width - PanelRow.ButtonWidth / 2, y, isSelected);
    }

    /// <summary>Beside the button; where that leaves no room for words, the reward alone.</summary>
    string praise(CharTextEntry entry) =>
        TextFont.regularBlue.getWidth(entry.doneText) < panel.listWidth - claimWidth - 8 ? entry.doneText : entry.rewardText;

    public override void touched(int row, int pointerX) => isOnButton = pointerX >= panel.listX + panel.listWidth - claimWidth;

    /// <summary>A key always means the button.</summary>
    public override void fire()
    {
        isOnButton = true;
        base.fire();
    }

    public override void choose(int row)
    {
        if (entries.ElementAtOrDefault(row) is { isDone: true, isClaimed: false } && isOnButton)
            RequestSender.gI().getStone(row);
    }
}

public static class RewardListOpener
{
    public static void openTextEntryList(this GamePanel panel) => panel.open(PanelKind.Rewards);
}
