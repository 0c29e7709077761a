namespace Quorvane.Tests;

[Collection("client")]
public class SoundAndOptionsTests(ClientHost host)
{
    [Fact]
    public void stepsSoundInTimeAndCountForTheWheel() => host.run(() =>
    {
        host.start();
        var sounds = SoundAndOptions.gI();
        GameCanvas.gameTick = 7;
        sounds.playRunStep(1);
        Assert.Equal(0, sounds.playCount);
        GameCanvas.gameTick = 8;
        sounds.playRunStep(1);
        sounds.playWheelTick();
        sounds.playPopup();
        Assert.Equal(2, sounds.playCount);
    });

    [Fact]
    public void aSwitchedSettingIsShownAndStored() => host.run(() =>
    {
        host.start();
        var options = SoundAndOptions.gI();
        bool sound = GameCanvas.isPlaySound, notices = GameScreen.showServerChat;
        options.toggleSound();
        Assert.Equal((!sound, sound ? 0 : 1), (GameCanvas.isPlaySound, RecordStore.loadInt("isPlaySound")));
        options.toggleServerChat();
        // the record says that notices are hidden
        Assert.Equal((!notices, notices ? 1 : 0), (GameScreen.showServerChat, RecordStore.loadInt("serverchat")));
    });

    [Fact]
    public void lowGraphicsAreStoredOnlyForWhoeverAgreesToLeave() => host.run(() =>
    {
        host.start();
        SoundAndOptions.gI().toggleLowGraphics();
        GameCanvas.msgDlg.right!.performAction();
        Assert.Equal((-1, false), (RecordStore.loadInt("lowGraphic"), Main.quitRequested));
        SoundAndOptions.gI().toggleLowGraphics();
        GameCanvas.msgDlg.left!.performAction();
        Assert.Equal((1, true), (RecordStore.loadInt("lowGraphic"), Main.quitRequested));
        Main.quitRequested = false;
    });

    [Fact]
    public void settingsOutliveTheProgramAndSoundIsOnFromTheFirstStart()
    {
        host.start();
        Assert.True(host.run(() => GameCanvas.isPlaySound));
        host.run(() =>
        {
            var options = SoundAndOptions.gI();
            options.toggleSound();
            options.toggleAnalog();
            options.toggleAura();
            options.toggleAura2();
        });
        host.restart();
        Assert.Equal((false, 1, false, false), host.run(() => (GameCanvas.isPlaySound, GameScreen.analogOn, Char.showOwnAura, Char.showOwnBadge)));
    }

    [Fact]
    public void theOptionsOfferTheDiscipleToItsMasterOnly() => host.run(() =>
    {
        host.start();
        TextTable.selectLanguage(TextTable.ENGLISH);
        var options = GameCanvas.panel.view<OptionTab>();
        options.refresh();
        string[] forEverybody = [.. options.captions];

        var me = Char.myCharacter();
        me.hasDisciple = true;
        me.task = new PanelTextRecord(2, 0, "", "", [], [], 0, []);
        GameCanvas.loginScreen = new LoginScreen { isGuest = true };
        options.refresh();
        Assert.Equal([TextTable.disciple, TextTable.registerProtect], options.captions.Except(forEverybody));
    });
}
