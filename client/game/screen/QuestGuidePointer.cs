namespace Quorvane.Game;

/// <summary>The hand that shows a new player where to go or tap next.</summary>
public static class QuestGuidePointer
{
    public static int x, y, tapStyle, animTick, handKind;
    public static bool animating, step2Pending, step2Seen, step3Ready;
    public static bool visible, inWorld, pressed, arrowEnabled;

    public static void reset() { }
    public static void update() { }
    public static void paint(DrawContext g) { }
    public static void chooseTarget() { }
    public static void pointAtPopup(int i) { }
    public static void pointAtTaskNpc() { }
    public static bool pointAtOwnItem() => false;
    public static void pointAtMonster() { }
    public static bool isStep(int taskId, int index) => false;
}
