namespace Quorvane.World;

/// <summary>A figure that the server places on the map: quest givers, traders, teachers and some single pictures.</summary>
public partial class Npc : Char
{
    // templates that are more than a body
    protected const int Post = 3, Tree = 4, Fruit = 50, GrowingFruit = 51, HighName = 47;

    public static CharTemplate[] templates = [];
    public static bool celebrating;
    public static int celebrationTicks;

    /// <summary>By class: the teacher who has something to say to a beginner.</summary>
    static readonly int[] teachers = [-1, 9, 9, 10, 10, 11, 11];

    public CharTemplate? npcTemplate;
    public int mapIndex;
    public bool hidden;
    /// <summary>Picture shown, an index into imageIds.</summary>
    public int imageIndex;
    public int markLift;
    public bool hasTaskMark => effectTemplateB != null;
    /// <summary>Upper edge of the task mark.</summary>
    public int markTop => cy - markLift - 14;
    public int[]? imageIds;
    public int timerSeconds;
    public long timerLastTick, timerNow;
    /// <summary>Not 0: the menu's first entry picks up this item.</summary>
    public int linkedId;

    public Npc(int mapIndex, int status, int x, int y, int templateId, int avatar)
    {
        this.mapIndex = mapIndex;
        this.avatar = avatar;
        cx = x;
        cy = y;
        setGroundToFeet();
        statusMe = status;
        if ((uint)templateId < (uint)templates.Length)
            npcTemplate = templates[templateId];
        if (templateId is 23 or 42)
            height = 45;
        if (templateId == GrowingFruit)
        {
            infoLoaded = false;
            imageIndex = status;
        }
    }

    public void setTimer(sbyte imageIndex, int seconds)
    {
        this.imageIndex = imageIndex;
        timerLastTick = timerNow = SystemUtil.currentTimeMillis();
        timerSeconds = seconds;
        npcTemplate?.pictureGone = false;
    }

    /// <summary>Lets every NPC of the map work out its task mark again.</summary>
    public static void clearTaskMarks()
    {
        for (int i = 0; i < GameScreen.npcsOnMap.size(); i++)
        {
            if (GameScreen.npcsOnMap.elementAt(i) is not { } npc)
                continue;
            npc.effectTemplateB = null;
            npc.effectFrameB = -1;
        }
    }

    /// <summary>The map's NPCs are about to be replaced.</summary>
    public static void forgetMap()
    {
        foreach (var template in templates)
            template.pictureGone = false;
        celebrating = false;
        celebrationTicks = 0;
    }

    public static new void reset()
    {
        templates = [];
        celebrating = false;
        celebrationTicks = 0;
    }

    public override void update()
    {
        if (npcTemplate?.id == GrowingFruit)
            countDown();
        if (infoLoaded)
            findGround();
        if (effectTemplateB == null)
            chooseTaskMark();
        int lastFrame = frame;
        base.update();
        if (TileMap.mapId == 51)
            watchFight(lastFrame);
    }

    /// <summary>Around the ring all look at the player, and every other one jumps for joy.</summary>
    void watchFight(int lastFrame)
    {
        dir = cx <= myCharacter().cx ? 1 : -1;
        if (npcTemplate?.id % 2 == 0)
            frame = lastFrame == 1 ? 0 : 1;
    }

    protected override bool isMortal() => false;

    /// <summary>It stays where the server put it.</summary>
    protected override void stepState()
    {
        if (statusMe != StateHidden)
            breathe();
    }

    protected void countDown()
    {
        timerNow = SystemUtil.currentTimeMillis();
        if (timerNow - timerLastTick < 1000)
            return;
        timerLastTick = timerNow;
        timerSeconds = Math.Max(timerSeconds - 1, 0);
    }

    /// <summary>The sign above those who have to do with the player's task.</summary>
    void chooseTaskMark()
    {
        if (npcTemplate == null)
            return;
        const int NewPupil = 57, TaskDone = 62, TaskHere = 98;
        var me = myCharacter();
        int classId = me.charClass?.id ?? 0;
        int mark = -1;
        if (me.questId is 9 or 10 && classId >= 1 && classId < teachers.Length && npcTemplate.id == teachers[classId])
        {
            if (me.task == null)
                mark = NewPupil;
            else if (me.task.step + 1 == me.task.stepNames.Length)
                mark = TaskDone;
        }
        else if (me.task != null && npcTemplate.id == GameScreen.taskNpcTemplateOr1())
        {
            mark = TaskHere;
        }
        if (mark < 0 || mark >= GameScreen.effects.Length)
            return;
        effectTemplateB = GameScreen.effects[mark];
        effectFrameB = 0;
    }
}
