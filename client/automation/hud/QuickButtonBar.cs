namespace Quorvane.Automation;

/// <summary>Small round buttons that a phone shows in place of the hotkeys.</summary>
public static class QuickButtonBar
{
    const int TapWidth = 18, TapHeight = 30, LetterTop = 4;

    /// <param name="x">from the anchor, as y</param>
    /// <param name="letterLeft">from the button's left edge</param>
    sealed record Button(string letter, int x, int y, int letterLeft, Action run)
    {
        public int left => GameScreen.quickButtonAnchorX + x;
        public int top => GameScreen.quickButtonAnchorY + y;
    }

    static readonly Button[] buttons =
    [
        new("C", 20, -20, 8, useCapsules),
        new("J", -55, -20, 9, AutoMap.goLeftExit),
        new("K", -30, -20, 8, AutoMap.goCentreExit),
        new("L", -5, -20, 9, AutoMap.goRightExit),
        new("M", -47, 10, 7, () => RequestSender.gI().openZoneList()),
        new("G", -22, 10, 8, inviteToTrade),
    ];

    static readonly SharedImage raised = new("/mainImage/setclick1.png"), pressed = new("/mainImage/setclick2.png");

    static bool isShown => !Main.isPC && !GameCanvas.panel.isShown && !GameCanvas.menu.showing && GameCanvas.currentDialog == null
        && SpeechPopup.current == null;

    /// <summary>Before the game screen looks at the tap.</summary>
    public static void updateTouch()
    {
        if (!isShown)
            return;
        foreach (Button button in buttons)
            if (GameScreen.takeTap(button.left, button.top, TapWidth, TapHeight))
            {
                button.run();
                return;
            }
    }

    public static void paint(DrawContext g)
    {
        if (!isShown)
            return;
        foreach (Button button in buttons)
        {
            bool isHeld = GameCanvas.isPointerDown && GameCanvas.isPointerHoldIn(button.left, button.top, TapWidth, TapHeight);
            g.drawImage((isHeld ? pressed : raised).get(), button.left, button.top, AnchorConst.TOP_LEFT);
            TextFont.boldWhite.drawString(g, button.letter, button.left + button.letterLeft, button.top + LetterTop, TextFont.alignLeft);
        }
    }

    static void useCapsules()
    {
        ModMenu.useItemByTemplate(193);
        ModMenu.useItemByTemplate(194);
    }

    static void inviteToTrade()
    {
        Char? partner = Char.myCharacter().charFocus;
        if (partner != null && PlayerListOverlay.isPlayer(partner))
            RequestSender.gI().trade(0, partner.charId, 255, -1);
        ModHub.report(partner == null ? "Vui Lòng Chọn Mục Tiêu!"
            : PlayerListOverlay.isPlayer(partner) ? "Đã Gửi Lời Mời Giao Dịch Đến: " + partner.name
            : "Vui lòng chọn đúng mục tiêu cần giao dịch ");
    }
}
