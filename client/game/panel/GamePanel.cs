namespace Quorvane.Game;

/// <summary>The tabbed panel that slides in over the game screen; it shows one panel type at a time.</summary>
public partial class GamePanel : IActionListener, IChatListener
{
    public static int panelWidth = 240;
    public static int lowGraphicSetting = -1;
    public static bool hasTask = true;
    public static string shopNote = "";
    public static Image? starImage, starEmptyImage, starEighthImage, handImage;
    public static string[] optionRows = [];
    public static string[] settingsRows = [];
    /// <summary>Rows of the settings list; SoundAndOptions.settingAt tells what a row switches.</summary>
    public static string[] type19Rows = [];

    /// <summary>Icon ids of the frames of each carried bag, by bag id; empty until the server answers.</summary>
    public static readonly HashMap<int, short[]> bagFrames = new();

    /// <summary>News that the options tab offers to read.</summary>
    public static readonly ObjectList<TextPairRecord> noticeList = new();

    /// <summary>What the skills tab says of the special skill; null before the server has told.</summary>
    public static string? specialSkillText;
    public static short specialSkillIcon;

    public int x, y, width, height;
    public int position;
    public int listX, listY, listWidth, listHeight;
    public int rowHeight = 24;
    public int tabWidth, tabBarX;

    public int type;
    public int currentTab;
    public string[][][] tabNamesByType = new string[27][][];
    public string[][] characterTabs = [];

    public int rowCount;
    public int selected = -1;
    public int scrollTarget, scrollY, scrollMax;
    public int slideTarget, slideX;

    public bool isShown;
    public bool closeOnOutsideTap = true;
    /// <summary>Private and world chat show themselves over the game; kept in the record "viewchat".</summary>
    public bool chatViewToggle = true;
    public ChatInputPopup? chatInput;
    public SpeechPopup? itemInfoPopup;
    public CommandButton? closeButton;
    public Item? selectedItem;
    public Char? viewedChar;

    public readonly ObjectList<CommandButton> commandList = new();
    public readonly ObjectList<InfoMessage> chatLines = new();
    public readonly ObjectList<Item> markedItems = new();

    /// <summary>The flags that the player may fly, in the order of their numbers.</summary>
    public readonly ObjectList<Item?> flagItems = new();

    /// <summary>The storage box lets items be used and dropped, not only taken out.</summary>
    public bool boxOffersUse;

    public static void resetStatics()
    {
        panelWidth = 240;
        lowGraphicSetting = -1;
        hasTask = true;
        shopNote = "";
        bagFrames.clear();
        noticeList.removeAllElements();
        specialSkillText = null;
        specialSkillIcon = 0;
    }

    public static void loadImages()
    {
        handImage = GameCanvas.loadImage("/mainImage/myTexture2dbantay.png");
        starImage = GameCanvas.loadImage("/mainImage/star.png");
        starEmptyImage = GameCanvas.loadImage("/mainImage/starE.png");
        starEighthImage = GameCanvas.loadImage("/mainImage/star8.png");
    }

    public void update() { }
    public void updateKey() { }
    public void updateChatInputKeys() { }
    public void paint(DrawContext g) { }
    public void wheelScroll(int delta) { }

    public void show() { }
    public void hide() { }
    public void hideNow() { }
    public void setLayout(int position) { }
    public void reset() { }

    public bool isShopType() => type == 1;
    public bool isBlocking() => false;
    public void addChatLine(InfoMessage line) { }

    public void backToCharacterPanel() { }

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

    public void openZoneList() { }
    public void openBox() { }
    public void openFlagList() { }
    public void openItemOptionList() { }
    public void openCommandList(Char character) { }
    public void openChatView() { }
    public void setSettingsRows() { }
    public void setInfoPopupProgress(int done, int total) { }
    public int compareWithEquipped(Item? item) => -1;

    public void onChatFromMe(string text, string caption) { }
    public void onCancelChat() { }
}
