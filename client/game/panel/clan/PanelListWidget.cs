namespace Quorvane.Game;

/// <summary>Slides in over the panel: the emblems that a clan can have, and how the chosen one looks on the player's back.</summary>
public sealed class PanelListWidget : PanelLayer, IActionListener
{
    const int Choose = 1, Close = 2;
    const int Width = 170, Height = 170, HeaderHeight = 50, RowHeight = 24, TitleHeight = 17, CommandRoom = 32;
    const int LowScreen = 239;
    const int Found = 2, Change = 4;

    readonly GamePanel panel;
    /// <summary>Of the clan that is about to be founded.</summary>
    readonly string clanName;
    readonly CommandButton chooseCommand, closeCommand;
    readonly ScrollList scroller = new() { selected = -1 };
    readonly int x, y, height;
    int slideX, slideTarget, slideRemainder;
    int chosen = -1, knownCount = -1;
    ShortIdRegistry? firstKnown;
    ShortIdRegistry[] offered = [];
    ShortIdRegistry? chosenEmblem => offered.ElementAtOrDefault(chosen);

    public PanelListWidget(GamePanel panel, string clanName)
    {
        (this.panel, this.clanName) = (panel, clanName);
        int screenHeight = GameCanvas.screenHeight;
        height = Math.Min(Height, screenHeight - TitleHeight - CommandRoom - 4);
        x = GameCanvas.screenWidth / 2 - Width / 2;
        y = Math.Max(TitleHeight + 2, screenHeight / 2 - (screenHeight <= LowScreen ? 95 : 85));
        slideX = x;
        chooseCommand = new CommandButton(TextTable.select, this, Choose, null, x, y + height + 5);
        closeCommand = new CommandButton(TextTable.close, this, Close, null, x + Width - CommandButton.ButtonWidth, y + height + 5);
    }

    public override void update()
    {
        if (knownCount != ShortIdRegistry.emblems.size() || firstKnown != ShortIdRegistry.emblems.elementAt(0))
            listOffered();
        scroller.update();
        slide();
        if (slideTarget != 0 && slideX >= slideTarget - 10)
            panel.layer = null;
    }

    /// <summary>The registry also holds emblems that only stand in the list of clans.</summary>
    void listOffered()
    {
        (knownCount, firstKnown) = (ShortIdRegistry.emblems.size(), ShortIdRegistry.emblems.elementAt(0));
        offered = [.. Enumerable.Range(0, knownCount).Select(i => ShortIdRegistry.emblems.elementAt(i)!).Where(emblem => emblem.name != "")];
        scroller.setup(offered.Length, RowHeight, x, y + HeaderHeight, Width, height - HeaderHeight - 4, true, 1);
    }

    void slide()
    {
        slideRemainder += (slideTarget - slideX) * 4;
        slideX += slideRemainder >> 3;
        slideRemainder &= 15;
        if (Math.Abs(slideTarget - slideX) <= 9)
            slideX = slideTarget;
    }

    public override void updateKey()
    {
        if (slideTarget != 0) // on its way out
            return;
        if (Input.takeCommand(chooseCommand, KeySlot.leftSoft) || Input.takeKey(KeySlot.fire))
            chooseCommand.performAction();
        else if (Input.takeCommand(closeCommand, KeySlot.rightSoft))
            closeCommand.performAction();
        else if (Input.takeKey(KeySlot.up))
            step(-1);
        else if (Input.takeKey(KeySlot.down))
            step(1);
        scroller.handlePointer();
        if (scroller.selected >= 0 && scroller.selected < offered.Length)
            (chosen, scroller.selected) = (scroller.selected, -1);
        GameCanvas.clearKeyPressed();
    }

    void step(int direction)
    {
        if (offered.Length == 0)
            return;
        chosen = chosen < 0 && direction < 0 ? offered.Length - 1 : (chosen + direction + offered.Length) % offered.Length;
        scroller.scrollTo(chosen * RowHeight);
    }

    public void perform(int actionId, object? parameter)
    {
        if (actionId == Choose && chosenEmblem is { } emblem)
        {
            bool hasClan = Char.myCharacter().clan != null;
            RequestSender.gI().clanEdit(hasClan ? Change : Found, emblem.id, hasClan ? "" : clanName);
            slideTarget = x + Width;
        }
        else if (actionId == Close)
            slideTarget = x + Width;
    }

    public override void paint(DrawContext g)
    {
        g.translate(-slideX, 0);
        PopupPainter.paintPopupBox(g, x, y - TitleHeight, Width, height + TitleHeight, -1, true);
        TextFont.boldDarkGreen.drawString(g, TextTable.selectClanIcon, x + Width / 2, y - 11, TextFont.alignCenter);
        paintWearer(g, GameCanvas.screenWidth / 2, y + 47);

        g.setClip(x, y + HeaderHeight, Width, height - HeaderHeight - 4);
        g.translate(0, -scroller.scrollY);
        for (int i = 0; i < offered.Length; i++)
            if ((i + 1) * RowHeight > scroller.scrollY && i * RowHeight < scroller.scrollY + height)
                paintRow(g, offered[i], y + HeaderHeight + i * RowHeight, i == chosen);
        GameCanvas.resetTranslate(g);
        g.translate(-slideX, 0);
        GameCanvas.framePainter.paintCommandBar(g, chooseCommand, null, closeCommand);
        GameCanvas.resetTranslate(g);
    }

    void paintWearer(DrawContext g, int x, int feet)
    {
        const int standing = 0;
        var me = Char.myCharacter();
        if (chosenEmblem is { frames.Length: > 0 } emblem)
            me.paintBag(g, emblem.frames, x, feet, 1, false);
        me.paintBody(g, x, feet, 1, standing, withBag: chosenEmblem == null);
    }

    void paintRow(DrawContext g, ShortIdRegistry emblem, int y, bool isChosen)
    {
        if (isChosen)
        {
            g.setColor(PanelRow.Selected);
            g.fillRect(x + 5, y, Width - 10, RowHeight - 1);
        }
        if (emblem.frames.Length > 0)
            IconImageStore.drawIcon(g, emblem.frames[0], x + 20, y + RowHeight / 2, 0, AnchorConst.VCENTER_HCENTER);
        (isChosen ? TextFont.boldDarkGreen : TextFont.regularDarkGreen).drawString(g, emblem.name, x + 38, y + 6, TextFont.alignLeft);
        TextFont.regularBlue.drawString(g, emblem.priceText, x + Width - 10, y + 6, TextFont.alignRight);
    }
}

public static class EmblemPickerOpener
{
    /// <summary>Over the panel; a new clan gets this name. An answer that comes after the panel has closed opens nothing.</summary>
    public static void openEmblemPicker(this GamePanel panel, string clanName = "")
    {
        if (panel.isShown)
            panel.layer = new PanelListWidget(panel, clanName);
    }
}
