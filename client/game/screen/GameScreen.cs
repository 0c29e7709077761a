namespace Quorvane.Game;

/// <summary>The screen on which the game is played. Much of its state is static; <see cref="clearInstance"/> ends what belongs to one hero.</summary>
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

    public static InfoBubble infoBubbleA = new();
    public static InfoBubble infoBubbleB = new();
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
    /// <summary>The bean button: the guide leads there when the MP are used up.</summary>
    public int guideCornerX => menuButtonX;
    public int guideCornerY => menuButtonY;

    // HUD values that trail behind the own character's
    public int displayedHp, displayedMp;
    public bool hpFlash, mpFlash;
    public int hpFlashTicks, mpFlashTicks;
    public int frameCycle4;

    // set by message handlers for other readers
    public static sbyte meActive;
    public static bool clanNotice;
    public static WarInfo? warInfo;
    public static bool escapeZoneOnAttack, escapeZoneArmed, escapeZoneSent;
    public static bool showServerChat = true;
    /// <summary>The account list has one row more.</summary>
    public static bool hasExtraAccountRow;
    /// <summary>The on-screen stick is switched on when not 0.</summary>
    public static int analogOn;
    public static bool hideOthers;
    public static int quickButtonAnchorX, quickButtonAnchorY;
    /// <summary>Bubbles are hidden while the main panel is open.</summary>
    public static bool bubblesShown = true;
    /// <summary>Effects drawn in the current paint pass.</summary>
    public static int paintedCount;

    // a teleport that fades the picture would hold the menu back, but nothing sets them
    public bool teleportPending, fadeRunning, inputBlocked;

    public static GameScreen getInstance() => instance ??= new GameScreen();

    /// <summary>The next use makes a new screen, for whoever plays next: only tables and settings stay.</summary>
    public static void clearInstance()
    {
        instance = null;
        clearMapObjects();
        beanTree = null;
        heldChar = null;
        ownTimedIcons.removeAllElements();
        flagImages.removeAllElements();
        (keySkills, touchSkills) = (new Skill?[10], new Skill?[10]);
        (infoBubbleA, infoBubbleB, joystick) = (new(), new(), new());
        taskNpcTable = taskMapTable = [];
        warInfo = null;
        (dragonMap, bossBarValue, meActive, beanCount) = (-1, 0, 0, 0);
        moveReportCount = 0;
        moveReportStart = moveReportEnd = 0;
        clanNotice = escapeZoneOnAttack = escapeZoneArmed = escapeZoneSent = false;
        autoAttackOn = autoAttackAllowed = autoAttackBlocked = false;
        resetDisplays();
        resetInput();
        resetZones();
    }

    GameScreen()
    {
        menuCommand = new CommandButton("menu", ScreenCommand.OpenPanel);
        placeMenuCommand();
        if (!GameCanvas.isTouch)
            right = rightCommand = new CommandButton("", ScreenCommand.FindFocus, screenW - 32, screenH - 32) { image = commandImage2, imageFocus = commandPressedImage2 };
        ownCharAlive |= GameCanvas.isTouch;
        infoPanelMode = 1;
        initHudData();
    }

    /// <summary>Below the info panel; closer to it where the upper row of skills leaves little room.</summary>
    void placeMenuCommand()
    {
        if (menuCommand is not { } menu)
            return;
        menu.image = menuImage;
        menu.w = DrawContext.getImageWidth(menuImage) + 20;
        menu.y = !GameCanvas.isTouch ? screenH - 30 : screenH < 200 ? 41 : 50;
    }

    public static new void reset()
    {
        clearInstance();
        skillAnimations = [];
        arrows = [];
        darts = [];
        parts = [];
        effects = [];
        itemOptionTemplates = [];
        skillOptionTemplates = [];
        classSkills = [];
        levelThresholds = [];
        dataVersion = mapVersion = skillVersion = itemVersion = 0;
        serverDataVersion = serverMapVersion = serverSkillVersion = serverItemVersion = 0;
        dataLoaded = false;
        hideOthers = false;
        showServerChat = bubblesShown = true;
        analogOn = quickButtonAnchorX = quickButtonAnchorY = paintedCount = 0;

        resetViewState();
        resetHud();
    }

    /// <summary>The first other character with the id; the own one is not in the list.</summary>
    public static Char? findChar(int id)
    {
        for (int i = 0; i < charsOnMap.size(); i++)
            if (charsOnMap.elementAt(i) is { } c && c.charId == id)
                return c;
        return null;
    }

    public static Char? findCharOrMe(int id) => id == Char.myCharacter().charId ? Char.myCharacter() : findChar(id);

    public static Monster? findMonster(int id)
    {
        for (int i = 0; i < monstersOnMap.size(); i++)
            if (monstersOnMap.elementAt(i) is { } monster && monster.mobId == id)
                return monster;
        return null;
    }

    public static Npc? findNpc(int templateId)
    {
        for (int i = 0; i < npcsOnMap.size(); i++)
            if (npcsOnMap.elementAt(i) is { } npc && npc.npcTemplate?.id == templateId)
                return npc;
        return null;
    }

    public static Monster? monsterAt(int index) => monstersOnMap.elementAt(index);

    /// <summary>Template of the NPC that the current task step leads to; -1 without a task.</summary>
    public static int taskNpcTemplate() => taskNpcTemplate(0);

    public static int taskNpcTemplateOr1() => taskNpcTemplate(1);

    static int taskNpcTemplate(int beyondTable)
    {
        if (Char.myCharacter().task is not { } task)
            return -1;
        return (uint)task.step < (uint)taskNpcTable.Length ? taskNpcTable[task.step] : beyondTable;
    }

    public static Npc? findTaskNpc() => findNpc(taskNpcTemplate());

    /// <summary>Map that the current task step leads to; -1 when there is none.</summary>
    public static int taskMapValue() =>
        Char.myCharacter().task is { } task && (uint)task.step < (uint)taskMapTable.Length ? taskMapTable[task.step] : -1;

    public static bool isBagFull() => Array.IndexOf(Char.myCharacter().bagItems, null) < 0;

    /// <summary>Runs one step of every object of a list; one that fails costs only itself. Steps are static lambdas: no allocation.</summary>
    static void forEach<T>(string place, ObjectList<T> list, Action<T> step) where T : class
    {
        for (int i = 0; i < list.size(); i++)
            if (list.elementAt(i) is { } element)
                guard(place, element, step);
    }

    static void guard<T>(string place, T element, Action<T> step)
    {
        try
        {
            step(element);
        }
        catch (Exception e)
        {
            ErrorLog.once(place, e);
        }
    }

    static void forEach<T>(string place, ObjectList<T> list, DrawContext g, Action<T, DrawContext> paint) where T : class
    {
        for (int i = 0; i < list.size(); i++)
            if (list.elementAt(i) is { } element)
                guard(place, element, g, paint);
    }

    /// <summary>What a failing painter left of its translation is undone.</summary>
    static void guard<T>(string place, T element, DrawContext g, Action<T, DrawContext> paint)
    {
        int x = g.getTranslateX(), y = g.getTranslateY();
        try
        {
            paint(element, g);
        }
        catch (Exception e)
        {
            ErrorLog.once(place, e);
            g.translate(x - g.getTranslateX(), y - g.getTranslateY());
        }
    }
}
