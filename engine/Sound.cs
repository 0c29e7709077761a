using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>One clip. Everything stays silent where no device opens.</summary>
public sealed unsafe class Sound
{
    /// <summary>More at once would only be noise; further sounds take the place of the oldest.</summary>
    const int MaxVoices = 24;

    sealed class Voice
    {
        internal SDL_AudioStream* stream;
        internal Sound? sound;
        internal bool loops;
        /// <summary>Music that was stopped dies away instead of breaking off.</summary>
        internal Sound? fading;
    }

    static readonly List<Voice> voices = [];
    // music that is still being decoded; it begins when that is done
    static readonly List<(Sound sound, float volume, Task decoding)> upcoming = [];
    static SDL_AudioDeviceID device;
    static bool triedToOpen;

    readonly string file;
    // decoded on first use; the native side reads it while it plays
    byte* samples;
    uint length;
    SDL_AudioSpec format;
    bool broken;

    /// <summary>A WAV file; it is read when it is first heard.</summary>
    public Sound(string file) => this.file = file;

    /// <summary>Whoever plays it holds it.</summary>
    ~Sound() => SDL_free(samples);

    /// <summary>Plays once, over whatever plays already; 0 is silent, 1 is as loud as the file.</summary>
    public void play(float volume) => start(volume, false);

    /// <summary>
    /// Plays on and on, as music. Tracks are made to be heard at half their level; the game asks for less than that
    /// where it means "soft", which would be silence.
    /// </summary>
    public void loop(float volume) => upcoming.Add((this, Math.Max(volume, 0.5f), Task.Run(load)));

    public void stop()
    {
        upcoming.RemoveAll(next => next.sound == this);
        foreach (var voice in voices)
            if (voice.sound == this && voice.loops)
                (voice.sound, voice.loops, voice.fading) = (null, false, this);
            else if (voice.sound == this)
                silence(voice);
    }

    public bool isPlaying
    {
        get
        {
            foreach (var next in upcoming)
                if (next.sound == this)
                    return true;
            foreach (var voice in voices)
                if (voice.sound == this && (voice.loops || SDL_GetAudioStreamQueued(voice.stream) > 0))
                    return true;
            return false;
        }
    }

    /// <summary>Begins music and keeps it going; to be called several times a second.</summary>
    public static void update()
    {
        for (int i = upcoming.Count - 1; i >= 0; i--)
            if (upcoming[i] is { decoding.IsCompleted: true } next)
            {
                upcoming.RemoveAt(i);
                next.sound.start(next.volume, true);
            }
        foreach (var voice in voices)
            if (voice.fading is { } ending)
                ending.fade(voice);
            else if (voice.loops && voice.sound is { } sound && SDL_GetAudioStreamQueued(voice.stream) < sound.bytesPerSecond)
                sound.feed(voice);
    }

    void fade(Voice voice)
    {
        float gain = SDL_GetAudioStreamGain(voice.stream) * 0.8f;
        SDL_SetAudioStreamGain(voice.stream, gain);
        if (gain >= 0.01f)
            return;
        silence(voice);
        if (!isPlaying && !voices.Exists(other => other.fading == this))
            forget();
    }

    /// <summary>Decoded music takes up to 14 MB, and another track may play for hours.</summary>
    void forget()
    {
        lock (this)
        {
            SDL_free(samples);
            samples = null;
        }
    }

    /// <summary>Opening the device takes a moment: the first sound does it, or whoever has time before.</summary>
    public static bool open()
    {
        if (triedToOpen)
            return device != 0;
        triedToOpen = true;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device != 0;
    }

    internal static void close()
    {
        // the native side must not end under a decoder
        Task.WaitAll(upcoming.Select(next => next.decoding));
        foreach (var voice in voices)
            SDL_DestroyAudioStream(voice.stream);
        voices.Clear();
        upcoming.Clear();
        (device, triedToOpen) = (0, false);
    }

    int bytesPerSecond => format.freq * format.channels * 2;

    void start(float volume, bool loops)
    {
        if (!open() || !load())
            return;
        var voice = freeVoice();
        if (voice.stream == null)
            return;
        (voice.sound, voice.loops) = (this, loops);
        fixed (SDL_AudioSpec* from = &format)
            SDL_SetAudioStreamFormat(voice.stream, from, null);
        SDL_SetAudioStreamGain(voice.stream, Math.Clamp(volume, 0, 1));
        feed(voice);
        if (!loops)
            SDL_FlushAudioStream(voice.stream);
    }

    void feed(Voice voice) => SDL_PutAudioStreamDataNoCopy(voice.stream, (IntPtr)samples, (int)length, null, IntPtr.Zero);

    /// <summary>Also called from the thread that decodes music.</summary>
    bool load()
    {
        lock (this)
        {
            if (samples != null || broken)
                return !broken;
            byte* data;
            uint size;
            // packed music ends within a block; without its true length a loop would stumble
            SDL_SetHint(SDL_HINT_WAVE_FACT_CHUNK, "truncate");
            fixed (SDL_AudioSpec* spec = &format)
                broken = !SDL_LoadWAV(file, spec, &data, &size);
            if (broken)
            {
                Console.Error.WriteLine($"Can't read the sound {Path.GetFileName(file)}: {SDL_GetError()}");
                return false;
            }
            samples = data;
            length = size;
            return true;
        }
    }

    static Voice freeVoice()
    {
        foreach (var voice in voices)
            if (!voice.loops && voice.fading == null && SDL_GetAudioStreamQueued(voice.stream) == 0)
                return voice;
        if (voices.Count < MaxVoices)
        {
            SDL_AudioSpec any = new() { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = 1, freq = 44100 };
            var voice = new Voice { stream = SDL_CreateAudioStream(&any, null) };
            if (voice.stream != null)
                SDL_BindAudioStream(device, voice.stream);
            voices.Add(voice);
            return voice;
        }

        var oldest = voices.Find(voice => !voice.loops) ?? voices[0];
        voices.Remove(oldest);
        voices.Add(oldest);
        silence(oldest);
        return oldest;
    }

    static void silence(Voice voice)
    {
        SDL_ClearAudioStream(voice.stream);
        (voice.sound, voice.loops, voice.fading) = (null, false, null);
    }
}
