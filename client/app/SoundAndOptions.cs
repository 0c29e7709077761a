namespace Quorvane.App;

/// <summary>One operation for each event that sounds, and the settings that the player switches.</summary>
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

    public static SoundAndOptions? instance;
    /// <summary>Volume of effects that call playAt.</summary>
    public static float effectVolume = 0.5f;
    public static int shipSoundCount = 1;
    public int playCount;

    public static SoundAndOptions gI() => instance ??= new SoundAndOptions();

    public void loadSounds(int ignored = 0) { }
    public static void playAt(int x, int y, int soundId, float volume) { }
    public bool isMusicPlaying() => false;
    public bool isSoundLocked() => false;

    public void playRunStep(float volume) { }
    public void playRunStepAlt(float volume) { }
    public void playAttackSwing(bool heavy, float volume) { }
    public void playMonsterShot(int kind) { }
    public void stopAll() { }
    public void muteAndStopAll() { }
    public void update() { }
    public void shipArrivedHook() { }
    public void shipLeftHook() { }
    public void playSkillSoundD() { }
    public void playPickUp() { }
    public void playJump() { }
    public void playLanding() { }
    public void playOwnStateLoop() { }
    public void playPanelOpen() { }
    public void playMenuOpen() { }
    public void playMenuClose() { }
    public void playButton() { }
    public void playPanelSelect() { }
    public void playEatBean() { }
    public void playPopup() { }
    public void playLaunchA() { }
    public void playLaunchB() { }
    public void playLaunchC() { }
    public void playLaunchD() { }
    public void playShotFly() { }
    public void playProjectileHit() { }
    public void playBeanTree() { }
    public void playSkillSoundA() { }
    public void playSkillSoundB() { }
    public void playSkillSoundC() { }
    public void playMoveMarker() { }
    public void playCharEffect() { }
    public void playRadarAction() { }
    public void playRadarPage() { }
    public void playWheelTick() { }
    public void playGameMusic() { }
    public void playShipSound() { }
    public void toggleSound() { }
    public void toggleLowGraphics() { }
    public void toggleAnalog() { }
    public void toggleServerChat() { }
    public void toggleControlOption() { }
    public void toggleAura() { }
    public void toggleAura2() { }
    public void logout() { }
    public void refreshSettingsTexts() { }
    public void buildSystemMenu() { }

    public static void reset() { }
}
