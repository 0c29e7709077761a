namespace Quorvane.Game;

// The frame: border, header, money, tabs or title, arrows and what lies over the list.
public sealed partial class GamePanel
{
    public const int Paper = 0xDAC9B4;
    const int Border = 0x664400, HeaderWood = 0x987B55, Separator = 0xCE5E0C, MoneyWood = 0xB49F84;
    const int TabChosen = 0x67D988, TabOther = 0xFFF0B0;

    static readonly SharedImage closeImage = new("/mainImage/myTexture2dbtX.png");

    public void paint(DrawContext g)
    {
        if (layer is { replacesPanel: true })
        {
            layer.paint(g);
            return;
        }
        if (GameCanvas.panel.layer is { replacesPanel: true })
            return;
        g.translate(position == 0 ? -slideX : slideX, 0);
        g.setColor(Border);
        g.fillRect(x, y, width, height);
        g.setColor(Paper);
        g.fillRect(x + 1, y + 1, width - 2, height - 2);
        paintHeader(g);
        paintTabBar(g);
        if (shownType.showsMoney(this))
            paintMoneyBar(g);
        list.paint(g);
        resetClip(g);
        if (slideX == slideTarget)
        {
            closeButton.image = closeImage.get();
            closeButton.paint(g);
        }
        GameCanvas.resetTranslate(g);
        layer?.paint(g);
    }

    static void resetClip(DrawContext g) => g.setClip(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight);

    void paintHeader(DrawContext g)
    {
        g.setColor(HeaderWood);
        g.fillRect(x + 1, y + 1, width - 2, headerHeight - 1);
        g.setClip(x + 1, y, width - 2, headerHeight);
        shownTab.header(this, g);
        resetClip(g);
    }

    void paintMoneyBar(DrawContext g)
    {
        var me = Char.myCharacter();
        int top = height - MoneyBarHeight + 1;
        g.setColor(MoneyWood);
        g.fillRect(x + 1, top, width - 2, MoneyBarHeight - 2);
        g.setColor(Separator);
        g.fillRect(x + 1, top, width - 2, 1);
        paintMoney(g, MoneySign.gold, x + 11, 24, me.goldText);
        paintMoney(g, MoneySign.gem, x + 75, 85, me.gemsText);
        paintMoney(g, MoneySign.ruby, x + 130, 140, me.rubyText);
    }

    void paintMoney(DrawContext g, SharedImage coin, int coinX, int textX, string amount)
    {
        g.drawImage(coin.get(), coinX, height - 7, AnchorConst.VCENTER_HCENTER);
        TextFont.regularYellow.drawOverWorld(g, amount, x + textX, height - 13, TextFont.alignLeft);
    }

    void paintTabBar(DrawContext g)
    {
        if (shownType.title(this) is { } title)
            PanelRow.title(g, this, tabBarY + 7, title);
        else
            for (int i = 0; i < tabNames.Length; i++)
                paintTab(g, i);
        g.setColor(Separator);
        g.fillRect(x + 1, listY - 2, width - 2, 1);
    }

    void paintTab(DrawContext g, int tab)
    {
        bool isChosen = tab == currentTab;
        int left = tabBarX + tab * tabWidth;
        PopupPainter.paintPopupBox(g, left, tabBarY, tabWidth - 1, TabHeight - 3, isChosen ? TabChosen : TabOther, false);
        var font = isChosen ? TextFont.regularDarkGreen : TextFont.regularGrey;
        string[] name = tabNames[tab];
        bool hasTwoLines = name.Length > 1 && name[1] != "";
        int centre = left + tabWidth / 2;
        if (GameCanvas.isPointerDown && GameCanvas.isPointerHoldIn(left, tabBarY, tabWidth - 1, TabHeight - 3))
            g.drawImage(ItemMap.flareImage, centre, tabBarY + 10, AnchorConst.VCENTER_HCENTER);
        font.drawString(g, name[0], centre, tabBarY + (hasTwoLines ? 1 : 7), TextFont.alignCenter);
        if (hasTwoLines)
            font.drawString(g, name[1], centre, tabBarY + 12, TextFont.alignCenter);
        if (GameCanvas.gameTick % 20 < 10 && shownType.hasNews(this, tab))
            g.drawImage(ItemMap.flareImage, centre, tabBarY + TabHeight - 3, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>Shows that the list goes on above or below; called by the lists.</summary>
    public void paintScrollArrows(DrawContext g)
    {
        resetClip(g);
        int left = listX + listWidth - 12;
        if (scroll.offset > list.rowHeight || list.hasPages)
            ScrollArrow.paint(g, ScrollArrow.Up, left, listY + 3);
        if (scroll.offset < scroll.max || list.hasPages)
            ScrollArrow.paint(g, ScrollArrow.Down, left, listY + list.visibleHeight - 8);
    }
}
