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
        Assert.StartsWith(sound ? "[  ]" : "[x]", GamePanel.type19Rows[0]);
        options.toggleServerChat();
        // the record says that notices are hidden
        Assert.Equal((!notices, notices ? 1 : 0), (GameScreen.showServerChat, RecordStore.loadInt("serverchat")));
        options.toggleLowGraphics();
        Assert.Equal((false, 1), (GameCanvas.lowGraphic, RecordStore.loadInt("lowGraphic")));
        Assert.Equal(SoundAndOptions.settingSound, options.settingAt(0));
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
    public void theSystemMenuOffersTheDiscipleToItsMasterOnly() => host.run(() =>
    {
        host.start();
        SoundAndOptions.gI().buildSystemMenu();
        Assert.Equal(8, GamePanel.optionRows.Length);

        var me = Char.myCharacter();
        me.hasDisciple = true;
        me.task = new PanelTextRecord(1, 2, "", "", [], [], 0, []);
        GameCanvas.loginScreen = new LoginScreen { isGuest = true };
        SoundAndOptions.gI().buildSystemMenu();
        Assert.Equal(10, GamePanel.optionRows.Length);
        Assert.Equal(TextTable.disciple, GamePanel.optionRows[3]);
    });
}
