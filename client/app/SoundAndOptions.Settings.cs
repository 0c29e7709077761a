namespace Quorvane.App;

// The settings that the player switches.
public partial class SoundAndOptions
{
    public void toggleSound()
    {
        GameCanvas.isPlaySound = !GameCanvas.isPlaySound;
        if (GameCanvas.isPlaySound)
            loadSounds();
        else
            muteAndStopAll();
        RecordStore.saveInt("isPlaySound", GameCanvas.isPlaySound ? 1 : 0);
        GameCanvas.startOKDlg(GameCanvas.isPlaySound ? TextTable.soundTurnedOn : TextTable.soundTurnedOff);
    }

    public void toggleLowGraphics() => askForGraphics(low: !GameCanvas.lowGraphic);

    /// <summary>Other pictures come only with the next start.</summary>
    public static void askForGraphics(bool low)
    {
        if (low != GameCanvas.lowGraphic)
            GameCanvas.startYesNoDlg(TextTable.exitToRedraw, GameCanvas.ChangeGraphicsAction, null, GameCanvas.CloseAction, null);
    }

    public void toggleAnalog()
    {
        GameScreen.analogOn = GameScreen.analogOn == 0 ? 1 : 0;
        RecordStore.saveInt("analog", GameScreen.analogOn);
        GameScreen.layoutSkillBar();
    }

    /// <summary>The record says whether notices are hidden.</summary>
    public void toggleServerChat()
    {
        RecordStore.saveInt("serverchat", GameScreen.showServerChat ? 1 : 0);
        GameScreen.showServerChat = !GameScreen.showServerChat;
    }

    public void toggleAura()
    {
        Char.showOwnAura = !Char.showOwnAura;
        RecordStore.saveInt("isPaintAura", Char.showOwnAura ? 1 : 0);
    }

    public void toggleAura2()
    {
        Char.showOwnBadge = !Char.showOwnBadge;
        RecordStore.saveInt("isPaintAura2", Char.showOwnBadge ? 1 : 0);
    }

    /// <summary>A guest leaves the game to register an account.</summary>
    public void logout()
    {
        GameCanvas.getLoginScreen().enterRegisterMode();
        GameCanvas.doResetToLoginScr(GameCanvas.getLoginScreen());
    }
}
