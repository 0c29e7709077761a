namespace Quorvane.Screens;

/// <summary>
/// Asks the player for personal data on behalf of the server. The values go into the answer only, never into a log or a record,
/// and are forgotten when a character enters the game.
/// </summary>
public sealed class IdentityFormScreen : FormScreen
{
    const int Confirm = 2008, Exit = 1003;
    const int FrameWidth = 240, FrameHeight = 233, Wide = 220, Narrow = 70;
    /// <summary>Narrower canvases have the buttons below the frame; up to the other width the frame stands in the middle.</summary>
    const int ButtonsBesideFrom = 250, FrameAtLeftFrom = 260;

    /// <summary>In the order of the focus. The frame shows them in another one: the way to reach the player comes first.</summary>
    static readonly (string name, int inputType, int width, string sample, int x, int top)[] layout =
    [
        ("Họ và tên", TextField.INPUT_ANY, Wide, "Nguyễn Văn A", 10, 45),
        ("Ngày sinh", TextField.INPUT_NUMERIC, Narrow, "01", 10, 75),
        ("Tháng sinh", TextField.INPUT_NUMERIC, Narrow, "01", 85, 75),
        ("Năm sinh", TextField.INPUT_NUMERIC, Narrow, "1990", 160, 75),
        ("Địa chỉ đăng ký thường trú", TextField.INPUT_ANY, Wide, "123 đường số 1, Quận 1, TP.HCM", 10, 105),
        ("Số Chứng minh nhân dân hoặc số hộ chiếu", TextField.INPUT_NUMERIC, Wide, "123456789", 10, 135),
        ("Ngày cấp", TextField.INPUT_NUMERIC, Wide, "01/01/2005", 10, 165),
        ("Nơi cấp", TextField.INPUT_ANY, Wide, "TP.HCM", 10, 195),
        ("Số điện thoại/ địa chỉ email", TextField.INPUT_NUMERIC, Wide, "01234567890", 10, 15),
    ];

    public TextField fullName => fields[0];
    public TextField birthDay => fields[1];
    public TextField birthMonth => fields[2];
    public TextField birthYear => fields[3];
    public TextField address => fields[4];
    public TextField idNumber => fields[5];
    public TextField issueDate => fields[6];
    public TextField issuePlace => fields[7];
    public TextField contact => fields[8];

    /// <summary>Whose data it is.</summary>
    public readonly string account = RequestSender.gI().account;
    public readonly CommandButton okCommand, exitCommand;

    /// <param name="flag">1 fills in sample values</param>
    public IdentityFormScreen(sbyte flag)
    {
        chooseScenery();
        int w = GameCanvas.screenWidth, h = GameCanvas.screenHeight;
        bool buttonsBeside = w >= ButtonsBesideFrom;
        (formWidth, formHeight) = (FrameWidth, FrameHeight);
        (formX, formY) = (w >= FrameAtLeftFrom ? 5 : (w - FrameWidth) / 2, (h - FrameHeight) / 2);
        fields = Array.ConvertAll(layout, field => newField(field.name, field.inputType, field.width));
        layOut(buttonsBeside ? h - 2 : h - 27, Array.ConvertAll(layout, field => (field.x, field.top)));
        if (flag == 1)
            for (int i = 0; i < fields.Length; i++)
                fields[i].setText(layout[i].sample);

        okCommand = new CommandButton(TextTable.ok, this, Confirm, null, buttonsBeside ? 260 : w / 2 - 80, buttonsBeside ? h - 60 : h - 25);
        exitCommand = new CommandButton("Thoát", this, Exit, null, buttonsBeside ? 260 : w / 2 + 10, buttonsBeside ? h - 30 : h - 25);
    }

    /// <summary>One of the places, but for two that would need pictures of a map.</summary>
    static void chooseScenery()
    {
        int place = (int)(SystemUtil.currentTimeMillis() % 9);
        GameCanvas.loadBG(place is 5 or 6 ? 4 : place);
        LoginScreen.showScenery();
    }

    public void show()
    {
        GameUtil.log("Res switch");
        switchToMe();
        focusIndex = -1;
        fullName.setFocusNoKeyboard(false);
        birthDay.setFocusNoKeyboard(false);
    }

    public override void update()
    {
        base.update();
        OverlayEffect.updateAll(OverlayEffect.mainEffects);
        LoginScreen.scrollScenery();
        if (SpeechPopup.current == null)
            (left, center) = (exitCommand, okCommand);
    }

    public override void paint(DrawContext g)
    {
        GameCanvas.paintBG(g);
        GameCanvas.resetTranslate(g);
        if (SpeechPopup.current != null || SpeechPopup.modal != null)
            return;
        bool isCovered = GameCanvas.currentDialog != null;
        if (!isCovered)
            paintForm(g);
        LoginScreen.paintVersion(g);
        if (!isCovered)
            paintNotice(g);
        base.paint(g);
    }

    static void paintNotice(DrawContext g)
    {
        if (GameCanvas.screenWidth > ButtonsBesideFrom)
        {
            paintLine("Dưới 18 tuổi", 260, 10, TextFont.alignLeft);
            paintLine("chỉ có thể chơi", 260, 25, TextFont.alignLeft);
            paintLine("180p 1 ngày", 260, 40, TextFont.alignLeft);
        }
        else
        {
            paintLine("Dưới 18 tuổi chỉ có thể chơi", GameCanvas.halfWidth, 5, TextFont.alignCenter);
            paintLine("180p 1 ngày", GameCanvas.halfWidth, 15, TextFont.alignCenter);
        }

        void paintLine(string text, int x, int y, int align) => TextFont.boldWhite.drawStringBorder(g, text, x, y, align, TextFont.boldBrown);
    }

    public override void perform(int actionId, object? parameter)
    {
        if (actionId == Confirm)
            confirm();
        else if (actionId == Exit)
            exit();
    }

    void confirm()
    {
        if (isIncomplete)
        {
            GameCanvas.startOKDlg("Vui lòng điền đầy đủ thông tin");
            return;
        }
        GameCanvas.startWaitDlg(TextTable.pleaseWait);
        RequestSender.gI().sendIdentity(birthDay.text, birthMonth.text, birthYear.text, address.text, idNumber.text,
            issueDate.text, issuePlace.text, contact.text, fullName.text);
    }

    static void exit() => GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen);
}
