using Quorvane.Engine;

namespace Quorvane.Platform;

/// <summary>Plays the numbered music tracks and sound effects, on the main thread only.</summary>
public static class SoundManager
{
    const int WaitMillis = 500;
    /// <summary>The music track that is heard once, not looped.</summary>
    const int OnceTrack = 0;

    /// <summary>Music first, then effects; a missing file is silent.</summary>
    static Sound[]? clips;
    static readonly HandOff requests = new();
    /// <summary>The track that loops, also where nothing can be heard.</summary>
    public static int? musicTrack { get; private set; }

    public static int musicCount;
    public static bool isOn;

    /// <summary>Only the lengths of the lists count. Once: later calls change nothing.</summary>
    public static void init(int[] musicIds, int[] soundIds)
    {
        if (clips != null)
            return;
        musicCount = musicIds.Length;
        clips = new Sound[musicIds.Length + soundIds.Length];
        for (int i = 0; i < clips.Length; i++)
        {
            string file = i < musicCount ? "music/" + i : "sound/" + (i - musicCount);
            clips[i] = new Sound(Path.Combine(ResourceLoader.root, ResourceLoader.folder, file + ".wav"));
        }
    }

    public static void play(int soundNumber, float volume) => playClip(soundNumber + musicCount, volume);

    public static void playClip(int clipIndex, float volume)
    {
        if (!isOn)
            return;
        if (HandOff.isMainThread())
            clip(clipIndex)?.play(volume);
        else
            ask("START AUDIO", "STARTING", () => clip(clipIndex)?.play(volume));
    }

    /// <summary>Loops a track in place of the one before; the same one runs on. The first track is heard once, over the other.</summary>
    public static void playMusic(int trackIndex, float volume, bool flag)
    {
        volume = volume - 0.3f > 0 ? volume - 0.3f : 0.01f;
        if (!isOn)
            return;
        if (trackIndex == OnceTrack)
        {
            playClip(trackIndex, volume + 0.2f);
        }
        else if (trackIndex != musicTrack)
        {
            if (musicTrack is { } before)
                stop(before);
            musicTrack = trackIndex;
            clip(trackIndex)?.loop(volume);
        }
    }

    /// <summary>Also while sound is switched off.</summary>
    public static void stop(int clipIndex)
    {
        if (HandOff.isMainThread())
            stopClip(clipIndex);
        else
            ask("STOP AUDIO", "STOPPING", () => stopClip(clipIndex));
    }

    static void stopClip(int index)
    {
        clip(index)?.stop();
        if (index == musicTrack)
            musicTrack = null;
    }

    public static void stopAll()
    {
        for (int i = 0; i < clips?.Length; i++)
            stop(i);
    }

    public static bool isMusicPlaying() => musicTrack is { } track && clip(track) is { isPlaying: true };

    /// <summary>Does what other threads asked for; called on every step.</summary>
    public static void serveRequests() => requests.serve();

    public static void reset()
    {
        stopAll();
        requests.reset();
        (clips, musicCount, isOn) = (null, 0, false);
    }

    static Sound? clip(int index) => clips != null && index >= 0 && index < clips.Length ? clips[index] : null;

    static void ask(string what, string doing, Action work)
    {
        var outcome = requests.ask(what, () => { work(); return true; }, out _, WaitMillis, withdraw: true);
        if (outcome == HandOffOutcome.Busy)
            ErrorLog.line($"CANNOT {what} WHEN {doing}");
        else if (outcome == HandOffOutcome.TimedOut)
            ErrorLog.line($"TOO LONG FOR {what}");
    }
}
