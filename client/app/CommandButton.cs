namespace Quorvane.App;

public delegate void TextCallback(string? text);

/// <summary>A caption or an image bound to an action.</summary>
public class CommandButton
{
    public static Image? leftImage, middleImage, rightImage;
    public static Image? leftImageFocus, middleImageFocus, rightImageFocus;

    public TextCallback? textCallback;
    public string? caption;
    public string[]? captionLines;
    public IActionListener? actionListener;
    public int actionId;
    public bool playClickSound = true;
    public Image? image;
    public Image? imageFocus;
    public int x, y;
    public int w = Screen.commandWidth;
    public int h = Screen.commandHeight;
    public int captionX;
    public bool isFocused;
    public object? parameter;
    public int type;
    public string subCaption = "";
    public bool flareCentered;

    public CommandButton() { }
    public CommandButton(string? caption, int actionId) { }
    public CommandButton(string? caption, int actionId, object? parameter) { }
    public CommandButton(string? caption, int actionId, int x, int y) { }
    public CommandButton(string? caption, IActionListener? listener, int actionId, object? parameter) { }
    public CommandButton(string? caption, IActionListener? listener, int actionId, object? parameter, int x, int y) { }

    public void performAction() { }
    public bool isTouched() => default;
    public void paint(DrawContext g) { }
    public static void paintBackground(Image? left, Image? middle, Image? right, int x, int y, int width, DrawContext g) { }
    public void setWide() { }
    public void invokeCallback(string? text) { }
}
