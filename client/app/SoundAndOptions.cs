namespace Quorvane.App;

/// <summary>One operation for each event that sounds: which clip, how loud, under which condition.</summary>
public partial class SoundAndOptions
{
    public const int musicTravel = 0, musicField = 1, musicStart = 2;

    public const int
        soundPickUp = 0, soundStep = 1, soundLightSwing = 2, soundHeavySwing = 3, soundFlight = 4,
        soundTick = 5, soundPanel = 6, soundMenu = 7, soundButton = 8, soundLightSwingCloth = 9,
        soundHeavySwingCloth = 10, soundSelect = 11, soundEat = 12, soundPopup = 13, soundSpit = 14,
        soundLaunchBow = 15, soundBlowpipe = 16, soundShotHit = 17, soundTick2 = 18, soundLaunchClapper = 19,
        soundBeanTree = 20, soundSkillGong = 21, soundSkillHarp = 22, soundSkillDrum = 23, soundSecondStep = 24,
        soundMarker = 25, soundLaunchWhistle = 26, soundCharEffect = 27, soundRadarAction = 28, soundRadarPage = 29,
        soundSparkle = 30, soundChargeWind = 31, soundBeam = 32, soundBallLaunch = 33, soundBigBallLaunch = 34,
        soundBallForms = 35, soundBallBursts = 36, soundChargeHum = 37, soundChargeStrings = 38;
    public const int SoundCount = soundChargeStrings + 1;

    public static SoundAndOptions? instance;
    /// <summary>Volume of effects that call playAt.</summary>
    public static float effectVolume = 0.5f;
    public static int shipSoundCount = 1;
    /// <summary>Goes on when sound is off.</summary>
    public int playCount;

    public static SoundAndOptions gI() => instance ??= new SoundAndOptions();

    public void loadSounds() =>
        SoundManager.init([musicTravel, musicField, musicStart], [.. Enumerable.Range(0, SoundCount)]);

    public void muteAndStopAll() => SoundManager.stopAll();
    public bool isMusicPlaying() => SoundManager.isMusicPlaying();

    /// <summary>Ships may always be heard.</summary>
    public bool isSoundLocked() => false;

    /// <summary>Music plays on through doors, from one start screen to the next, and under what covers the game.</summary>
    public void update()
    {
        if (GameCanvas.currentScreen is GameScreen)
            playGameMusic();
        else if (GameCanvas.currentScreen is ServerListScreen or ServerPickScreen or LoginScreen or CreateCharacterScreen)
            SoundManager.playMusic(musicStart, 0.3f, false);
    }

    // moments that have no sound: a ship that lands or lifts off, a charge
    public void shipArrivedHook() { }
    public void shipLeftHook() { }
    public void playSkillSoundD() { }

    /// <summary>The place has no say in the volume.</summary>
    public static void playAt(int x, int y, int soundId, float volume) => SoundManager.play(soundId, volume);

    // interface
    public void playPickUp() => play(soundPickUp, 0.3f);
    public void playPanelOpen() => play(soundPanel, 0.5f);
    public void playPanelSelect() => play(soundSelect, 0.5f);
    public void playMenuOpen() => play(soundMenu, 0.5f);
    public void playMenuClose() => play(soundMenu, 0.5f);
    public void playButton() => play(soundButton, 0.5f);
    public void playMoveMarker() => play(soundMarker, 0.5f);
    public void playPopup() => SoundManager.play(soundPopup, 0.5f);
    public void playRadarAction() => SoundManager.play(soundRadarAction, 0.5f);
    public void playRadarPage() => SoundManager.play(soundRadarPage, 0.5f);

    // characters
    public void playJump() => play(soundStep, 0.2f);
    public void playLanding() => play(soundStep, 0.1f);
    public void playOwnStateLoop() => play(soundFlight, 0.2f);
    public void playEatBean() => play(soundEat, 0.5f);
    public void playCharEffect() => play(soundCharEffect, 0.3f);
    public void playBeanTree() => SoundManager.play(soundBeanTree, 0.5f);

    public void playRunStep(float volume)
    {
        if (isStepTick)
            play(soundStep, volume);
    }

    /// <summary>Twins, so that two blows in a row differ.</summary>
    public void playAttackSwing(bool heavy, float volume)
    {
        bool first = GameUtil.randomRange(0, 3) == 0;
        play((heavy, first) switch
        {
            (true, true) => soundHeavySwing,
            (true, false) => soundHeavySwingCloth,
            (false, true) => soundLightSwing,
            (false, false) => soundLightSwingCloth,
        }, 0.1f);
    }

    // skills and shots
    public void playSkillSoundA() => play(soundSkillGong, 0.5f);
    public void playSkillSoundB() => play(soundSkillHarp, 0.5f);
    public void playSkillSoundC() => play(soundSkillDrum, 0.2f);
    public void playLaunchA() => play(soundLaunchClapper, 1);
    public void playLaunchB() => play(soundLaunchBow, 0.3f);
    public void playLaunchC() => play(soundBlowpipe, 0.3f);
    public void playLaunchD() => play(soundLaunchWhistle, 0.3f);
    public void playProjectileHit() => play(soundShotHit, 0.5f);
    public void playMonsterShot(int kind) => play(kind == 13 ? soundSpit : soundBlowpipe, 0.1f);

    /// <summary>Every fifteenth sound of any kind, as the wheel's beam goes round.</summary>
    public void playWheelTick()
    {
        if (++playCount % 15 == 0)
            SoundManager.play(soundLaunchClapper, 0.5f);
    }

    public void playGameMusic() => SoundManager.playMusic(musicField, 0.3f, false);

    /// <summary>The ship is announced on every second call: when it comes, not when it leaves.</summary>
    public void playShipSound()
    {
        if (shipSoundCount++ % 2 == 1)
            SoundManager.playMusic(musicTravel, 0.3f, false);
    }

    public static void reset() => (instance, effectVolume, shipSoundCount) = (null, 0.5f, 1);

    static bool isStepTick => GameCanvas.gameTick % 8 == 0;

    void play(int sound, float volume)
    {
        SoundManager.play(sound, volume);
        playCount++;
    }
}
