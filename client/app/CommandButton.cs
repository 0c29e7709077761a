namespace Quorvane.App;

public delegate void TextCallback(string text);

/// <summary>A choice of the player: a caption or an image bound to an action.</summary>
public class CommandButton
{
    /// <summary>Painted width of a button; setWide makes it <see cref="WideWidth"/>.</summary>
    public const int ButtonWidth = 76, WideWidth = 160;
    const int Piece = 10, PieceHeight = 24;
    /// <summary>From each side of a button to its caption.</summary>
    const int Margin = 6;
    // a pressed button sinks, and its caption with it
    const int CaptionY = 5, PressedCaptionY = 7;

    // background pieces, normal and focused
    public static Image? leftImage, middleImage, rightImage;
    public static Image? leftImageFocus, middleImageFocus, rightImageFocus;

    public TextCallback? textCallback;
    public string? caption;
    /// <summary>The caption in the lines of the popup menu.</summary>
    public string[]? captionLines;
    /// <summary>Without a listener the game screen takes the action.</summary>
    public IActionListener? actionListener;
    /// <summary>0 or less does nothing.</summary>
    public int actionId;
    public bool playClickSound = true;
    public Image? image, imageFocus;
    public int x, y;
    public int w = Screen.commandWidth;
    public int h = Screen.commandHeight;
    public bool isFocused;
    public object? parameter;
    bool isWide;
    public string subCaption = "";
    public bool flareCentered;

    public CommandButton() { }

    public CommandButton(string? caption, int actionId) : this(caption, null, actionId, null) { }

    public CommandButton(string? caption, int actionId, object? parameter) : this(caption, null, actionId, parameter) { }

    public CommandButton(string? caption, int actionId, int x, int y) : this(caption, null, actionId, null, x, y) { }

    public CommandButton(string? caption, IActionListener? listener, int actionId, object? parameter, int x = 0, int y = 0)
    {
        this.caption = caption;
        actionListener = listener;
        this.actionId = actionId;
        this.parameter = parameter;
        this.x = x;
        this.y = y;
    }

    public void performAction()
    {
        GameCanvas.clearAllPointerEvent();
        if (playClickSound && (image != null || (!string.IsNullOrEmpty(caption) && caption != TextTable.talk)))
            SoundAndOptions.gI().playButton();
        performByItself();
    }

    /// <summary>No tap fired it, so one that is just being made stays whole.</summary>
    public void performByItself()
    {
        if (actionId <= 0)
            return;
        if (actionListener != null)
            actionListener.perform(actionId, parameter);
        else
            GameScreen.getInstance().perform(actionId, parameter);
    }

    /// <summary>True in the frame in which a tap on the button ends; while the pointer is held on it the button looks focused.</summary>
    public bool isTouched()
    {
        isFocused = false;
        if (!isUnderPointer)
            return false;
        isFocused = GameCanvas.isPointerDown;
        return Input.isTap;
    }

    public bool isUnderPointer => GameCanvas.isPointerHoldIn(x, y, touchWidth(), h);

    /// <summary>All that is painted can be touched: a captioned button is wider than a place of the command bar.</summary>
    int touchWidth() => image == null && !string.IsNullOrEmpty(caption) ? Math.Max(w, paintedWidth()) : w;

    int paintedWidth() => isWide ? WideWidth : ButtonWidth;

    public void paint(DrawContext g)
    {
        var font = isFocused ? TextFont.boldDarkGreen : TextFont.boldBrown;
        if (image != null)
        {
            paintImage(g, font);
            return;
        }
        if (string.IsNullOrEmpty(caption))
            return;
        if (isFocused)
            paintBackground(leftImageFocus, middleImageFocus, rightImageFocus, x, y, paintedWidth(), g);
        else
            paintBackground(leftImage, middleImage, rightImage, x, y, paintedWidth(), g);
        font.drawString(g, caption, x + paintedWidth() / 2, y + captionTop(isFocused), TextFont.alignCenter);
    }

    /// <summary>From the top of a button to its caption.</summary>
    public static int captionTop(bool pressed) => pressed ? PressedCaptionY : CaptionY;

    void paintImage(DrawContext g, TextFont font)
    {
        int top = y + DrawContext.offsetY;
        g.drawImage(image, x, top, AnchorConst.TOP_LEFT);
        if (isFocused)
        {
            if (imageFocus != null)
                g.drawImage(imageFocus, x, top, AnchorConst.TOP_LEFT);
            else if (flareCentered)
                g.drawImage(ItemMap.flareImage, x + 8, top + 8, AnchorConst.VCENTER_HCENTER);
            else
                g.drawImage(ItemMap.flareImage, image == GameScreen.menuImage ? x - 10 : x, top, AnchorConst.TOP_LEFT);
        }
        if (caption is not (null or "" or "menu"))
            font.drawString(g, caption, x + image!.getWidth() / 2, y + image.getHeight() / 2 - 5, TextFont.alignCenter);
    }

    /// <summary>A button of any width, made of pieces 10 pixels wide.</summary>
    public static void paintBackground(Image? left, Image? middle, Image? right, int x, int y, int width, DrawContext g)
    {
        for (int offset = Piece; offset <= width - 2 * Piece; offset += Piece)
            g.drawImage(middle, x + offset, y, AnchorConst.TOP_LEFT);
        int rest = width % Piece;
        if (rest != 0)
            g.drawRegion(middle, 0, 0, rest, PieceHeight, DrawContext.TRANS_NONE, x + width - rest - Piece, y, AnchorConst.TOP_LEFT);
        g.drawImage(left, x, y, AnchorConst.TOP_LEFT);
        g.drawImage(right, x + width - Piece, y, AnchorConst.TOP_LEFT);
    }

    public void setWide()
    {
        isWide = true;
        w = WideWidth;
    }

    /// <summary>Whether a button that isn't wide has room for its caption.</summary>
    public static bool hasRoomFor(string caption) => TextFont.boldBrown.getWidth(caption) <= ButtonWidth - 2 * Margin;

    /// <summary>Cuts a caption that names something of any length.</summary>
    public void fitCaption(int margin = Margin) => caption = TextFont.boldBrown.shorten(caption ?? "", paintedWidth() - 2 * margin);

    public void invokeCallback(string text) => textCallback?.Invoke(text);

    public static void reset()
    {
        leftImage = middleImage = rightImage = null;
        leftImageFocus = middleImageFocus = rightImageFocus = null;
    }
}
