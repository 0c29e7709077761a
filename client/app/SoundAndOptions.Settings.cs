namespace Quorvane.App;

// The settings that the player switches, and the captions that show them.
public partial class SoundAndOptions
{
    /// <summary>Rows of the panel's settings list, by the numbers that its handler knows.</summary>
    public const int settingAura = 0, settingAura2 = 1, settingSound = 2, settingGraphics = 3, settingControl = 5;

    static readonly int[] desktopSettings = [settingSound, settingGraphics], phoneSettings = [settingSound, settingGraphics, settingControl];

    /// <summary>Which setting a row of the settings list stands for; -1 for none.</summary>
    public int settingAt(int row)
    {
        int[] rows = Main.isPC ? desktopSettings : phoneSettings;
        return row >= 0 && row < rows.Length ? rows[row] : -1;
    }

    public void toggleSound()
    {
        GameCanvas.isPlaySound = !GameCanvas.isPlaySound;
        if (GameCanvas.isPlaySound)
            loadSounds();
        else
            muteAndStopAll();
        RecordStore.saveInt("isPlaySound", GameCanvas.isPlaySound ? 1 : 0);
        GameCanvas.startOKDlg(GameCanvas.isPlaySound ? "Đã bật âm thanh" : "Đã tắt âm thanh");
        refreshSettingsTexts();
    }

    /// <summary>Holds from the next start on.</summary>
    public void toggleLowGraphics()
    {
        RecordStore.saveInt("lowGraphic", GameCanvas.lowGraphic ? 0 : 1);
        GameCanvas.startCommandDlg(TextTable.restartToUpdate, GameCanvas.QuitAction, null);
        refreshSettingsTexts();
    }

    public void toggleAnalog()
    {
        GameScreen.analogOn = GameScreen.analogOn == 0 ? 1 : 0;
        RecordStore.saveInt("analog", GameScreen.analogOn);
        GameScreen.layoutSkillBar();
        refreshSettingsTexts();
    }

    /// <summary>The record says whether notices are hidden.</summary>
    public void toggleServerChat()
    {
        RecordStore.saveInt("serverchat", GameScreen.showServerChat ? 1 : 0);
        GameScreen.showServerChat = !GameScreen.showServerChat;
        refreshSettingsTexts();
    }

    /// <summary>Phones only: the on-screen stick, or without a touch screen the server's notices.</summary>
    public void toggleControlOption()
    {
        if (Main.isPC)
            return;
        if (GameCanvas.isTouch)
            toggleAnalog();
        else
            toggleServerChat();
    }

    public void toggleAura()
    {
        Char.showOwnAura = !Char.showOwnAura;
        RecordStore.saveInt("isPaintAura", Char.showOwnAura ? 1 : 0);
        refreshSettingsTexts();
    }

    public void toggleAura2()
    {
        Char.showOwnBadge = !Char.showOwnBadge;
        RecordStore.saveInt("isPaintAura2", Char.showOwnBadge ? 1 : 0);
        refreshSettingsTexts();
    }

    /// <summary>A guest leaves the game to register an account.</summary>
    public void logout()
    {
        MainSession.gI().close();
        GameCanvas.panel.hide();
        GameCanvas.getLoginScreen().enterRegisterMode();
        GameCanvas.getLoginScreen().switchToMe();
    }

    public void refreshSettingsTexts() => GamePanel.type19Rows = Main.isPC
        ? [soundRow(), DrawContext.zoomLevel < 2 ? row(false, TextTable.bigScreen) : row(true, TextTable.smallScreen)]
        : [soundRow(), row(GameCanvas.lowGraphic, TextTable.lowGraphics.Trim()), controlRow()];

    public void buildSystemMenu()
    {
        var me = Char.myCharacter();
        List<string> rows = [TextTable.collectionBook, TextTable.whoToChoose, TextTable.notification];
        if (me.hasDisciple)
            rows.Add(TextTable.disciple);
        rows.AddRange([TextTable.changeFlag, TextTable.changeZone, TextTable.worldChat, TextTable.account, TextTable.changeAccount]);
        if (GameCanvas.loginScreen is { isGuest: true } && me.task is { step: >= 2 })
            rows.Add(TextTable.registerProtect);
        GamePanel.optionRows = [.. rows];
    }

    static string soundRow() => row(GameCanvas.isPlaySound, TextTable.soundOption.Trim());

    static string controlRow()
    {
        if (!GameCanvas.isTouch)
            return row(GameScreen.showServerChat, TextTable.serverNotice);
        return GameScreen.analogOn != 0 ? row(true, TextTable.turnOffAnalog) : row(false, TextTable.turnOnAnalog);
    }

    static string row(bool ticked, string text) => (ticked ? "[x]   " : "[  ]   ") + text;
}
