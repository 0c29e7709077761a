namespace Quorvane.World;

// The own character's task: what each step tells the player and which buttons it brings.
public partial class Char
{
    const int GuideId = 5, OffTheMap = -100;
    const int FirstClanTask = 12;

    public PanelTextRecord? task;
    /// <summary>The current task id is above 2.</summary>
    public bool pastIntroTasks = true;

    public static void applyTaskStep(bool showPlainText)
    {
        var me = myCharacter();
        if (me.task is not { } task)
            return;
        if (task.stepHints is { Length: > 0 } hints)
        {
            task.step = Math.Clamp(task.step, 0, hints.Length - 1);
            me.sayTaskHint(hints[task.step], showPlainText);
        }
        DebugLog.log("TASKx " + task.id);
        me.pastIntroTasks = task.id > 2;
        setTaskCommands(task);
        setTaskTabs(task.id);
        if (task.id > 10)
            RecordStore.saveString("fake", "aa");
    }

    /// <summary>A hint that begins with "#" is spoken by the guide of the character's race.</summary>
    void sayTaskHint(string? hint, bool showPlainText)
    {
        if (string.IsNullOrEmpty(hint))
            return;
        if (!hint.StartsWith('#'))
        {
            if (showPlainText)
                GameScreen.infoBubbleA.addInfo(hint, 0);
            return;
        }
        int portrait = GameScreen.infoBubbleA.portraitIds[Math.Clamp(race, 0, 2)][2];
        var guide = new Npc(GuideId, 0, OffTheMap, OffTheMap, GuideId, portrait) { cx = OffTheMap, cy = OffTheMap, charId = GuideId };
        if (GameCanvas.currentScreen == GameScreen.getInstance())
            SpeechPopup.queuePages(hint.Replace("#", ""), guide);
    }

    static void setTaskCommands(PanelTextRecord task)
    {
        var screen = GameScreen.getInstance();
        GameScreen.ownCharAlive = task.id != 0;
        screen.left = null;
        BeanTree.showPopup = task.id != 0 || task.step >= 4;
        if (task.id == 0)
        {
            QuestGuidePointer.step2Pending = QuestGuidePointer.step2Seen = false;
            screen.right = task.step >= 5 ? screen.rightCommand : null;
            return;
        }
        screen.right = screen.rightCommand;
        screen.left = screen.menuCommand;
    }

    /// <summary>The clan tab comes with the twelfth task.</summary>
    static void setTaskTabs(int taskId) => GameCanvas.panel.setCharacterTabs(taskId < FirstClanTask ? TextTable.mainTabs : TextTable.mainTabsClan);

    public void clearTask()
    {
        task = null;
        forgetArrow();
        dropTaskItems();
        Npc.clearTaskMarks();
    }
}
