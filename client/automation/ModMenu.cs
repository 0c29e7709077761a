namespace Quorvane.Automation;

/// <summary>The automation's menus, the numbers they ask for, and what their small entries do.</summary>
public sealed class ModMenu : IActionListener
{
    const int MaxSpeed = 6, MinFps = 30, MaxFps = 120;

    public static readonly NumberPrompt speedPrompt = new("Nhập Tốc Độ:", "Tốc Độ", setSpeed, () => TextTable.wrongQuantity);
    public static readonly NumberPrompt fpsPrompt = new("Nhập FPS:", "FPS", setFps, () => TextTable.wrongQuantity);

    static readonly ModMenu instance = new();

    public static ModMenu getInstance() => instance;

    public static void openMenu() => show(ModMenuPage.main);

    public static void show(ModMenuPage page)
    {
        var entries = new ObjectList<CommandButton>();
        foreach (var command in ModCommands.all)
            if (command.menu == page && (!Main.isPC || !command.phoneOnly))
                entries.addElement(new CommandButton(command.menuCaption(), instance, command.id, null));
        GameCanvas.menu.open(entries, 3);
    }

    public void perform(int actionId, object? parameter)
    {
        foreach (var command in ModCommands.all)
        {
            if (command.menu == ModMenuPage.none || command.id != actionId)
                continue;
            command.perform();
            if (command.reopensMenu)
                openMenu();
        }
    }

    static void setSpeed(int speed)
    {
        if (speed is < 1 or > MaxSpeed)
        {
            ModHub.report($"Chỉ được nhập 1-{MaxSpeed}");
            return;
        }
        Main.TocDo = speed;
        ModHub.report("|5|Tốc Độ: " + speed);
    }

    static void setFps(int fps)
    {
        if (fps is < MinFps or > MaxFps)
        {
            ModHub.report($"Chỉ được nhập {MinFps}-{MaxFps}");
            return;
        }
        Main.FPSRate = fps;
        ModHub.report("|7|FPS Hiện Tại: " + fps);
    }

    /// <summary>Uses the first item of that kind in the bag.</summary>
    public static void useItemByTemplate(int templateId)
    {
        int slot = Array.FindIndex(Char.myCharacter().bagItems, item => item?.template.id == templateId);
        if (slot >= 0)
            RequestSender.gI().useFromBag(slot);
    }

    public static void quickCapsule() => useItems(194, 193);
    public static void quickEarring() => useItems(921, 454, 1129);

    static void useItems(params ReadOnlySpan<int> templateIds)
    {
        foreach (int id in templateIds)
            useItemByTemplate(id);
    }

    /// <summary>Invites the focused player.</summary>
    public static void inviteToTrade()
    {
        if (Char.myCharacter().charFocus is not { } partner || !PlayerListOverlay.isPlayer(partner))
            return;
        RequestSender.gI().trade(0, partner.charId, 255, -1);
        ModHub.report("|5|Đã gửi lời mời giao dịch tới: " + partner.name);
    }
}
