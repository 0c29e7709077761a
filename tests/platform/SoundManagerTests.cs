namespace Quorvane.Tests;

[Collection("client")]
public class SoundManagerTests(ClientHost host)
{
    [Fact]
    public void musicPlaysOnUntilSoundIsSwitchedOff()
    {
        host.start();
        host.run(() =>
        {
            GameCanvas.isPlaySound = false;
            SoundAndOptions.gI().playGameMusic();
            Assert.False(SoundManager.isMusicPlaying());

            GameCanvas.isPlaySound = true;
            SoundAndOptions.gI().playGameMusic();
            Assert.True(SoundManager.isMusicPlaying());
            GameCanvas.isPlaySound = false;
            SoundManager.stopAll();
            Assert.False(SoundManager.isMusicPlaying());
        });
    }

    [Fact]
    public void musicGivesWayOnlyWhereAnotherBegins()
    {
        host.start();
        host.run(() =>
        {
            GameCanvas.currentScreen = GameCanvas.serverListScreen;
            Assert.Equal(SoundAndOptions.musicStart, heard());
            GameCanvas.serverPickScreen.switchToMe();
            Assert.Equal(SoundAndOptions.musicStart, heard());
            GameCanvas.currentScreen = GameScreen.getInstance();
            Assert.Equal(SoundAndOptions.musicField, heard());
            RadarScreen.gI().switchToMe();
            Assert.Equal(SoundAndOptions.musicField, heard());

            GameCanvas.currentScreen = GameScreen.getInstance();
            SoundAndOptions.gI().toggleSound();
            Assert.Null(heard());
            SoundAndOptions.gI().toggleSound();
            Assert.Equal(SoundAndOptions.musicField, heard());
        });

        static int? heard()
        {
            SoundAndOptions.gI().update();
            return SoundManager.musicTrack;
        }
    }

    [Fact]
    public void aSoundFromAnotherThreadDoesNotBlockTheNext()
    {
        host.start();
        host.run(() =>
        {
            GameCanvas.isPlaySound = true;
            SoundAndOptions.gI().playGameMusic();
        });
        for (int i = 0; i < 2; i++)
        {
            var stopping = Task.Run(() => SoundManager.stop(SoundAndOptions.musicField), TestContext.Current.CancellationToken);
            Assert.True(host.waitUntil(() => stopping.IsCompleted));
        }
        Assert.False(host.run(SoundManager.isMusicPlaying));
    }

    [Fact]
    public void theGameGoesOnWithoutMissingOrDamagedSounds()
    {
        host.start();
        string folder = Directory.CreateTempSubdirectory("quorvane-sound").FullName;
        host.run(() =>
        {
            Directory.CreateDirectory(folder + "/res/sound");
            File.WriteAllText(folder + "/res/sound/0.wav", "no sound");
            SoundManager.reset();
            ResourceLoader.root = folder;
            SoundAndOptions.gI().loadSounds();
            GameCanvas.isPlaySound = true;
            SoundAndOptions.gI().playPickUp();
            SoundAndOptions.gI().playPickUp();
            SoundAndOptions.gI().playButton();
            SoundAndOptions.gI().playGameMusic();
            SoundManager.play(99, 1);
            SoundManager.stopAll();
        });
        Directory.Delete(folder, true);
    }
}
