namespace Quorvane.Graphics;

// The shared fonts, named by colour and weight. They are made once, when the zoom level is known.
public partial class TextFont
{
    /// <summary>The two that exist only above zoom level 1.</summary>
    public static TextFont? engineBlack, outlineBlack;

    public static TextFont boldRed = null!, boldBlue = null!, boldWhite = null!, boldYellow = null!, boldYellow2 = null!,
        boldBrown = null!, boldDarkGreen = null!, boldGreen = null!, boldFocus = null!, boldUnfocus = null!;
    public static TextFont regularBlack = null!, regularCyan = null!, regularDarkGreen = null!, regularYellow = null!,
        regularGrey = null!, regularRed = null!, regularBlue = null!, regularGreen = null!, regularWhite = null!;

    /// <summary>The standard font: wrapping, line heights, most running text.</summary>
    public static TextFont mainFont = null!;

    public static TextFont numberYellow = null!, numberRed = null!, numberGreen = null!, numberGrey = null!, numberOrange = null!;
    public static TextFont outlineRed = null!, outlineWhite = null!, outlineYellow = null!, outlineGreen = null!,
        outlineRed2 = null!, outlineBlue = null!;

    public static void initFonts()
    {
        openFonts.Clear();
        if (usesSheets)
            initSheetFonts();
        else
            initEngineFonts();
    }

    static void initSheetFonts()
    {
        (engineBlack, outlineBlack) = (null, null);
        boldRed = bold("tahoma_7b_red");
        boldBlue = bold("tahoma_7b_blue");
        boldWhite = bold("tahoma_7b_white");
        boldYellow = bold("tahoma_7b_yellow");
        boldYellow2 = bold("tahoma_7b_yellow");
        boldBrown = bold("tahoma_7b_brown");
        boldDarkGreen = bold("tahoma_7b_green2");
        boldGreen = bold("tahoma_7b_green");
        boldFocus = bold("tahoma_7b_focus");
        boldUnfocus = bold("tahoma_7b_unfocus");
        regularBlack = regular("tahoma_7");
        regularCyan = regular("tahoma_7_blue1");
        regularDarkGreen = regular("tahoma_7_green2");
        regularYellow = regular("tahoma_7_yellow");
        regularGrey = regular("tahoma_7_grey");
        regularRed = regular("tahoma_7_red");
        regularBlue = regular("tahoma_7_blue");
        regularGreen = regular("tahoma_7_green");
        regularWhite = regular("tahoma_7_white");
        mainFont = new TextFont(AllLetters, "/myfont/tahoma_8b.png", "/myfont/tahoma_8b", -1);
        numberYellow = number("number_yellow");
        numberRed = number("number_red");
        numberGreen = number("number_green");
        numberGrey = number("number_gray");
        numberOrange = number("number_orange");

        outlineRed = numberRed;
        outlineWhite = boldWhite;
        outlineYellow = numberYellow;
        outlineGreen = numberGreen;
        outlineRed2 = numberOrange;
        outlineBlue = regularCyan;

        static TextFont bold(string sheet) => new(AllLetters, $"/myfont/{sheet}.png", "/myfont/tahoma_7b", 0);
        static TextFont regular(string sheet) => new(AllLetters, $"/myfont/{sheet}.png", "/myfont/tahoma_7", 0);
        static TextFont number(string sheet) => new(Digits, $"/myfont/{sheet}.png", "/myfont/number", 0);
    }

    static void initEngineFonts()
    {
        engineBlack = new TextFont(0);
        boldRed = new TextFont(1);
        boldBlue = new TextFont(2);
        boldWhite = new TextFont(3);
        boldYellow = new TextFont(4);
        boldYellow2 = new TextFont(4);
        boldBrown = new TextFont(5);
        boldDarkGreen = new TextFont(6);
        boldGreen = new TextFont(7);
        boldFocus = new TextFont(8);
        boldUnfocus = new TextFont(9);
        regularBlack = new TextFont(10);
        regularCyan = new TextFont(11);
        regularDarkGreen = new TextFont(12);
        regularYellow = new TextFont(13);
        regularGrey = new TextFont(14);
        regularRed = new TextFont(15);
        regularBlue = new TextFont(16);
        regularGreen = new TextFont(17);
        regularWhite = new TextFont(18);
        mainFont = new TextFont(19);
        numberYellow = new TextFont(20);
        numberRed = new TextFont(21);
        numberGreen = new TextFont(22);
        numberGrey = new TextFont(23);
        numberOrange = new TextFont(24);
        outlineRed = new TextFont(25);
        outlineYellow = new TextFont(26);
        outlineGreen = new TextFont(27);
        outlineWhite = new TextFont(28);
        outlineBlue = new TextFont(29);
        outlineRed2 = new TextFont(30);
        outlineBlack = new TextFont(31);
    }
}
