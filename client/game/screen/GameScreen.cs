namespace Quorvane.Game;

/// <summary>The screen on which the game is played. Most state is static: it outlives the screen object, which a re-login makes anew.</summary>
public sealed partial class GameScreen : Screen, IChatListener, IActionListener
{
    static GameScreen? instance;

    // what is on the current map
    public static readonly ObjectList<Char> charsOnMap = new();
    public static readonly ObjectList<Monster> monstersOnMap = new();
    public static readonly ObjectList<Npc> npcsOnMap = new();
    public static readonly ObjectList<ItemMap> itemsOnMap = new();
    public static readonly ObjectList<TimedEffectIcon> ownTimedIcons = new();
    public static readonly ObjectList<FlagImageEntry> flagImages = new();
    public static BeanTree? beanTree;

    // tables the server sends, kept over a re-login
    public static SkillAnimation?[] skillAnimations = [];
    public static ProjectileKind[] arrows = [];
    public static ShortTableRecord[] darts = [];
    public static PartTemplate[] parts = [];
    public static EffectTemplate[] effects = [];
    public static ItemOptionTemplate[] itemOptionTemplates = [];
    public static IdNameEntry[] skillOptionTemplates = [];
    public static CharClassSkills[] classSkills = [];
    public static long[] levelThresholds = [];

    // versions of the stored tables, and those the server announces
    public static sbyte dataVersion, mapVersion, skillVersion, itemVersion;
    public static sbyte serverDataVersion, serverMapVersion, serverSkillVersion, serverItemVersion;
    /// <summary>The tables are in memory; set when the game screen is first shown.</summary>
    public static bool dataLoaded;

    // skill bars, ten places each
    public static Skill?[] keySkills = new Skill?[10];
    public static Skill?[] touchSkills = new Skill?[10];
    public int touchSkillCount;

    public static readonly InfoBubble infoBubbleA = new();
    public static readonly InfoBubble infoBubbleB = new();
    public static VirtualJoystick joystick = new();
    /// <summary>The own character object while its data is being replaced; still updated.</summary>
    public static Char? heldChar;

    // for each task step: the NPC's template and the map
    public static int[] taskNpcTable = [];
    public static int[] taskMapTable = [];

    // movement timing report
    public static int moveReportCount;
    public static long moveReportStart, moveReportEnd;

    public CommandButton? menuCommand;
    /// <summary>The usual right command; the challenge takes it away and gives it back.</summary>
    public CommandButton? rightCommand;
    public CommandButton? commandButton => menuCommand;
    public int guideCornerX, guideCornerY;

    // HUD values that trail behind the own character's
    public int displayedHp, displayedMp;
    public bool hpFlash, mpFlash;
    public int hpFlashTicks, mpFlashTicks;
    public int frameCycle4;
    /// <summary>Steps until the next NPC request may be sent.</summary>
    public int holdTicks;

    // set by message handlers for other readers
    public static sbyte meActive;
    public static int stateValue;
    public static bool clanNotice;
    public static Char? inspectedChar;
    public static WarInfo? warInfo;
    public static bool escapeZoneOnAttack, escapeZoneArmed, escapeZoneSent;
    public static bool showServerChat = true;
    /// <summary>The on-screen stick is switched on when not 0.</summary>
    public static int analogOn;
    public static bool hideOthers;
    public static int quickButtonAnchorX, quickButtonAnchorY;
    /// <summary>Bubbles are hidden while the main panel is open.</summary>
    public static bool bubblesShown = true;
    /// <summary>Effects drawn in the current paint pass.</summary>
    public static int paintedCount;

    // a teleport fades the picture and may hold the menu back
    public bool teleportPending, fadeRunning, inputBlocked;

    public static GameScreen getInstance() => instance ??= new GameScreen();
    public static void clearInstance() { }
    public static new void reset() { }

    public static Char? findChar(int id) => null;
    public static Monster? findMonster(int id) => null;
    public static Npc? findNpc(int templateId) => null;
    public static Monster? monsterAt(int index) => null;
    public static int taskNpcTemplate() => -1;
    public static int taskNpcTemplateOr1() => -1;
    public static Npc? findTaskNpc() => null;
    public static int taskMapValue() => -1;
    public static bool mapIdAbove62() => false;
    public static bool mapIdIn53To62() => false;
    public static bool isBagFull() => false;
    public bool isDragonCalled() => dragonCalled;
}
