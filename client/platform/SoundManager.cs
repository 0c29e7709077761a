namespace Quorvane.Platform;

/// <summary>Plays the numbered music tracks and sound effects.</summary>
public static class SoundManager
{
    public static int musicCount;

    public static void init(int[] musicIds, int[] soundIds) { }
    public static void play(int soundNumber, float volume) { }
    public static void playClip(int clipIndex, float volume) { }
    public static void playMusic(int trackIndex, float volume, bool flag) { }
    public static void stop(int clipIndex) { }
    public static void stopAll() { }
    public static bool isMusicPlaying() => false;
    public static bool isSourcePlaying() => false;

    /// <summary>Does what other threads asked for; called on every step.</summary>
    public static void serveRequests() { }

    public static void reset() { }
}
