namespace Quorvane.Game;

/// <summary>The player's task with its steps, the side missions below it, and the way to the map.</summary>
public sealed class TaskTab : TextPage
{
    const int ButtonRoom = 38, ButtonReachX = 35, ButtonReachY = 15;
    const int MostMapId = 62;

    readonly record struct Line(string text, TextFont font, bool isCentred = false, bool isCurrent = false);

    readonly List<Line> lines = [];
    (PanelTextRecord? task, int step, int count, int missions) shown;
    bool isButtonPressed, isJustOpened;

    /// <summary>What the tab says, line by line.</summary>
    public IEnumerable<string> text => lines.Select(line => line.text ?? "");

    public override int rowCount => lines.Count;
    public override int rowHeight => 12;
    public override int bottomRoom => hasMapButton ? ButtonRoom : 0;

    /// <summary>A negative number says that there is nothing to do on any map.</summary>
    static bool hasTask => Char.myCharacter().task is not { id: < 0 };
    static bool hasMapButton => hasTask && TileMap.mapId < 53;

    /// <summary>The middle of the map button.</summary>
    public int buttonX => panel.listX + panel.listWidth / 2;
    public int buttonY => panel.listY + panel.listHeight - 19;

    public override void open()
    {
        writeLines();
        isJustOpened = true;
    }

    public override void update()
    {
        var me = Char.myCharacter();
        int done = 0;
        for (int i = 0; i < me.missions.size(); i++)
            done += me.missions.elementAt(i)!.progress + 1;
        if (shown != (me.task, me.task?.step ?? 0, me.task?.count ?? 0, done))
        {
            shown = (me.task, me.task?.step ?? 0, me.task?.count ?? 0, done);
            writeLines();
        }
        if (!isJustOpened)
            return;
        // what is to be done now is seen first, under the step before it
        isJustOpened = false;
        int current = lines.FindIndex(line => line.isCurrent);
        if ((current + 2) * rowHeight > visibleHeight)
            panel.scroll.moveTo((current - 1) * rowHeight);
    }

    void writeLines()
    {
        lines.Clear();
        var me = Char.myCharacter();
        if (me.task is { } task)
            writeTask(task);
        else if (me.optionValue == 9 && me.charClass?.id == 0)
            write(TextTable.joinClassQuest, TextFont.regularDarkGreen);
        else if (me.missions.size() == 0)
            write(TextTable.noQuest, TextFont.regularGrey);
        for (int i = 0; i < me.missions.size(); i++)
            writeMission(me.missions.elementAt(i)!);
    }

    void writeTask(PanelTextRecord task)
    {
        foreach (string title in task.titleLines)
            lines.Add(new Line(title, TextFont.boldDarkGreen, isCentred: true));
        writeSteps(task);
        lines.Add(default);
        foreach (string detail in task.detailLines)
            lines.Add(new Line(detail, TextFont.regularDarkGreen));
    }

    /// <summary>What is done, what is to do now, and that more will follow.</summary>
    void writeSteps(PanelTextRecord task)
    {
        string last = "";
        bool isCurrentShown = false;
        for (int i = 0; i < task.stepNames.Length; i++)
        {
            string name = task.stepNames[i];
            bool isDone = i < task.step || i == task.step && task.stepCounts[i] != -1 && task.count >= task.stepCounts[i];
            if (name == "" && isDone)
                continue;
            // a step without words goes on with the one before it
            last = name == "" ? last : "- " + name + countOf(task, i);
            if (isDone)
                write(last, TextFont.regularGrey);
            else
                write(isCurrentShown ? "- ..." : last, isCurrentShown ? TextFont.regularGrey : TextFont.regularBlue, isCurrent: !isCurrentShown);
            isCurrentShown |= !isDone;
        }
    }

    static string countOf(PanelTextRecord task, int step)
    {
        int goal = task.stepCounts[step];
        if (goal is -1 or 1)
            return "";
        int count = step < task.step ? goal : step == task.step ? task.count : 0;
        return $" ({count}/{goal})";
    }

    void writeMission(ServerInfoRecord mission)
    {
        lines.Add(default);
        write(mission.title, TextFont.boldDarkGreen);
        string monster = Monster.templateAt(mission.mobTemplateId)?.name ?? "";
        write($"{(mission.id == 0 ? TextTable.kill : TextTable.killBoss)} {monster} ({mission.progress}/{mission.goal})",
            mission.progress >= mission.goal ? TextFont.regularGrey : TextFont.regularBlue);
        write(mission.description, TextFont.regularDarkGreen);
    }

    void write(string text, TextFont font, bool isCurrent = false)
    {
        foreach (string line in font.splitFontArray(text, panel.listWidth - 14))
            lines.Add(new Line(line, font, isCurrent: isCurrent));
    }

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        var line = lines[row];
        if (line.text == null)
            return;
        // what is to be done now stirs a little
        int stir = line.isCurrent && GameCanvas.gameTick % 20 >= 11 && GameCanvas.gameTick % 4 >= 2 ? 1 : 0;
        if (line.isCentred)
            line.font.drawString(g, line.text, panel.listX + panel.listWidth / 2, y + 2, TextFont.alignCenter);
        else
            line.font.drawString(g, line.text, panel.listX + 5 + stir, y + 2, TextFont.alignLeft);
    }

    public override void paint(DrawContext g)
    {
        base.paint(g);
        if (!hasMapButton)
            return;
        g.drawImage(isButtonPressed ? GameScreen.commandPressedImage : GameScreen.commandImage, buttonX, buttonY, AnchorConst.VCENTER_HCENTER);
        TextFont.boldBrown.drawString(g, TextTable.map, buttonX, buttonY - 7 + (isButtonPressed ? 2 : 0), TextFont.alignCenter);
    }

    public override void updateInput()
    {
        int left = buttonX - ButtonReachX, top = buttonY - ButtonReachY;
        isButtonPressed = hasMapButton && GameCanvas.isPointerDown && GameCanvas.isPointerHoldIn(left, top, 2 * ButtonReachX, 2 * ButtonReachY);
        if (hasMapButton && Input.takeTap(left, top, 2 * ButtonReachX, 2 * ButtonReachY))
        {
            SoundAndOptions.gI().playButton();
            openMap();
            return;
        }
        base.updateInput();
    }

    public override void fire() => openMap();

    void openMap()
    {
        if (TileMap.mapId > MostMapId || !hasTask)
            return;
        QuestGuidePointer.onMapOpened();
        panel.switchTo(PanelKind.PlanetMap);
    }
}
