namespace Quorvane.Game;

/// <summary>The text box in which an NPC speaks; also a plain holder of marked-up lines for other screens.</summary>
public sealed class SpeechPopup : OverlayEffect, IActionListener
{
    /// <summary>The shown page of a paged dialogue.</summary>
    public static SpeechPopup? current;
    /// <summary>The scrollable notice.</summary>
    public static SpeechPopup? modal;
    public static ScrollList? scroll;
    public static string? pendingText;
    public static Npc? pendingSpeaker;
    public static bool guideDialogue;
    public static int inputDelay;
    public static int starLimit = 7;
    public static int dragScrollY;
    public static long lastTickTime;

    public int width = 100, lifeTicks, x, y, height, maxScroll;
    public string[] lines = [];
    public Npc? speaker;
    public int pageIndex;
    public string[]? pages;
    public CommandButton? centreCommand, leftCommand, rightCommand;
    public sbyte starsFilled, starSlots;
    public int countdown;
    /// <summary>Pixels by which the text stands higher.</summary>
    public int textLift;
    public int iconId;
    public bool dragScroll;
    public int dragDelta, lastDragY;

    public static new void reset() { }
    public static SpeechPopup show(string text, int lifeTicks, Npc? speaker) => null!;
    public static SpeechPopup showWithIcon(string text, int lifeTicks, Npc? speaker, int iconId) => null!;
    public static void showPages(string text, int lifeTicks, Npc? speaker) { }
    public static void queuePages(string text, Npc? speaker) { }
    public static void showScrollable(string text, int lifeTicks, Npc speaker) { }

    public override void update() { }
    public void updateInput() { }
    public override void paint(DrawContext g) { }
    public void paintText(DrawContext g, int scrollOffset) { }
    public void paintCommands(DrawContext g) { }
    public void scrollBy(int lineCount) { }
    public void perform(int actionId, object? parameter) { }
}
