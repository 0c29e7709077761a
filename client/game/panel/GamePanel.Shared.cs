namespace Quorvane.Game;

// What messages and other screens leave here for the lists. Each goes to its list as that is built.
public sealed partial class GamePanel
{
    public static int lowGraphicSetting = -1;
    public static bool hasTask = true;
    public static string shopNote = "";
    public static Image? handImage;
    public static string[] optionRows = [];
    public static string[] settingsRows = [];
    /// <summary>Rows of the settings list; SoundAndOptions.settingAt tells what a row switches.</summary>
    public static string[] type19Rows = [];

    /// <summary>News that the options tab offers to read.</summary>
    public static readonly ObjectList<TextPairRecord> noticeList = new();

    /// <summary>What the skills tab says of the special skill; null before the server has told.</summary>
    public static string? specialSkillText;
    public static short specialSkillIcon;

    public Char? viewedChar;
    public readonly ObjectList<CommandButton> commandList = new();

    public static void resetStatics()
    {
        panelWidth = 240;
        lowGraphicSetting = -1;
        hasTask = true;
        shopNote = "";
        noticeList.removeAllElements();
        specialSkillText = null;
        specialSkillIcon = 0;
    }

    public static void loadImages()
    {
        handImage = GameCanvas.loadImage("/mainImage/myTexture2dbantay.png");
    }

    public bool isShopType() => type is PanelKind.Shop or PanelKind.Market;
    public bool isBlocking() => false;

    /// <summary>The font of a team's colour.</summary>
    public static TextFont fontForColor(int colorKind, bool variant) => variant switch
    {
        true => colorKind switch
        {
            1 => TextFont.boldGreen,
            3 => TextFont.boldDarkGreen,
            4 => TextFont.boldBlue,
            5 => TextFont.boldYellow,
            6 => TextFont.boldRed,
            7 => TextFont.boldBrown,
            _ => TextFont.boldWhite,
        },
        false => TextFont.regularBlack,
    };
}
