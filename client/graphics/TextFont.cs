namespace Quorvane.Graphics;

/// <summary>Measures and draws text; the shared fonts are slots named by colour and weight.</summary>
public partial class TextFont
{
    public const int alignLeft = 0, alignRight = 1, alignCenter = 2;

    public const int kindRed = 0, kindYellow = 1, kindGreen = 2, kindYellowOutline = 3, kindWhiteOnGrey = 4, kindOrange = 5,
        kindYellowOutline2 = 6, kindWhiteOutline = 7, kindGreenOutline = 8, kindRedOutline = 9, kindBlueOutline = 10;

    /// <summary>The two that exist only above zoom level 1.</summary>
    public static TextFont? engineBlack, outlineBlack;
    public static TextFont boldRed = null!, boldBlue = null!, boldWhite = null!, boldYellow = null!, boldYellow2 = null!, boldBrown = null!, boldDarkGreen = null!, boldGreen = null!, boldFocus = null!, boldUnfocus = null!;
    public static TextFont regularBlack = null!, regularCyan = null!, regularCyan2 = null!, regularDarkGreen = null!, regularYellow = null!, regularGrey = null!, regularRed = null!, regularBlue = null!, regularGreen = null!, regularWhite = null!;
    public static TextFont mainFont = null!, numberYellow = null!, numberRed = null!, numberGreen = null!, numberGrey = null!, numberOrange = null!;
    public static TextFont outlineRed = null!, outlineWhite = null!, outlineYellow = null!, outlineGreen = null!, outlineRed2 = null!, outlineBlue = null!;
    public static TextFont boldRed2 = null!, regularYellow2 = null!, regularGreen2 = null!, regularGrey2 = null!, regularYellow3 = null!, boldDarkGreen2 = null!, regularWhite2 = null!, boldGreen2 = null!;

    public static void initFonts() { }

    public int getWidth(string text) => 0;
    public int getHeight() => 0;

    public void drawString(DrawContext g, string text, int x, int y, int align) { }
    public void drawString(DrawContext g, string text, int x, int y, int align, TextFont? shadow) { }
    public void drawStringOutline(DrawContext g, string text, int x, int y, int align) { }
    public void drawStringOutline(DrawContext g, string text, int x, int y, int align, TextFont? outline) { }
    public void drawStringBorder(DrawContext g, string text, int x, int y, int align, TextFont? border) { }

    /// <summary>Lines no wider than maxWidth.</summary>
    public ObjectList<string> splitFontList(string text, int maxWidth) => new();
    public string[] splitFontArray(string text, int maxWidth) => [];
}
