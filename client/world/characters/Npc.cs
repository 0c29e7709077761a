namespace Quorvane.World;

/// <summary>A figure that the server places on the map: quest givers, traders, teachers and some single pictures.</summary>
public partial class Npc : Char
{
    public static CharTemplate[] templates = [];
    public static bool celebrating;
    public static int celebrationTicks;

    public CharTemplate? npcTemplate;
    public int mapIndex;
    public bool hidden;
    /// <summary>Picture shown, an index into imageIds.</summary>
    public int imageIndex;
    public int markLift;
    public int[]? imageIds;
    public int timerSeconds;
    public long timerLastTick, timerNow;
    /// <summary>Not 0: the menu's first entry picks up this item.</summary>
    public int linkedId;

    public Npc(int mapIndex, int status, int x, int y, int templateId, int avatar) { }

    public override void update() { }
    public override void paint(DrawContext g) { }
    public virtual void paintName(DrawContext g) { }
    public void setTimer(sbyte imageIndex, int seconds) { }
    /// <summary>Lets every NPC of the map work out its task mark again.</summary>
    public static void clearTaskMarks() { }
    /// <summary>The map's NPCs are about to be replaced.</summary>
    public static void forgetMap() { }
    public static new void reset() { }
}
