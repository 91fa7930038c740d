using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>
/// What is common to all sounds. Without a sound device, and in tests, nothing is heard, but every source still plays for as long as
/// its clip lasts.
/// </summary>
public static class Sounds
{
    /// <summary>Milliseconds in which the device takes what dies away.</summary>
    const uint LastMoment = 30;

    static readonly Dictionary<SoundSource, Voice> voices = [];
    static readonly List<Voice> ending = [];
    static SDL_AudioDeviceID device;
    static VoiceFeeder? feeder;
    static bool hasWarned;
    static bool isHeld;
    static double heldAt;
    static double heldFor;

    /// <summary>The master volume, on top of each source's own.</summary>
    public static float Volume
    {
        get;
        set
        {
            field = value;
            if (device != 0)
                SDL_SetAudioDeviceGain(device, Math.Max(value, 0));
        }
    } = 1;

    /// <summary>Holds all sounds where they are, for example while a film with its own sound plays.</summary>
    public static bool Paused
    {
        get;
        set
        {
            field = value;
            HoldOrGoOn();
        }
    }

    /// <summary>Whether there is a device to hear them from.</summary>
    internal static bool HasDevice => device != 0;

    /// <summary>Seconds in which sounds went on.</summary>
    internal static double Time => (isHeld ? heldAt : Clock.UnscaledTime) - heldFor;

    /// <summary>Makes sounds heard, also those that have begun already. Called again when a device comes later.</summary>
    internal static unsafe void Open()
    {
        if (device != 0)
            return;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0)
        {
            if (!hasWarned)
                Log.Warning($"No sound device, the game stays silent until there is one: {SDL_GetError()}");
            hasWarned = true;
            return;
        }

        Volume = Volume;
        feeder = new();
        foreach (var (source, voice) in voices)
            if (source.IsPlaying) // not what would have ended long ago
                MakeHeard(voice);
    }

    /// <summary>A hidden window makes no sound. The device itself is never paused: it would break off in the middle of a wave.</summary>
    internal static void HoldOrGoOn()
    {
        var hold = Paused || App.IsPaused;
        if (hold == isHeld)
            return;
        if (hold)
            heldAt = Clock.UnscaledTime;
        else
            heldFor += Clock.UnscaledTime - heldAt;

        isHeld = hold;
        foreach (var (source, voice) in voices.ToArray())
            if (hold)
                voice.DieAway();
            else
            {
                voices.Remove(source);
                voice.Dispose();
                source.GoOn();
            }
    }

    internal static void Start(SoundSource source, Voice voice)
    {
        voices[source] = voice;
        MakeHeard(voice);
    }

    internal static Voice? Of(SoundSource source) => voices.GetValueOrDefault(source);

    internal static void Stop(SoundSource source)
    {
        if (!voices.Remove(source, out var voice))
            return;
        voice.DieAway();
        ending.Add(voice);
        LetGo(evenIfHeard: device == 0 || isHeld);
    }

    /// <summary>Ends all sounds.</summary>
    internal static void Close()
    {
        foreach (var source in voices.Keys.ToArray())
            Stop(source);
        if (ending.Count > 0)
            SDL_Delay(LastMoment);
        LetGo(evenIfHeard: true);
        feeder?.Dispose();
        if (device != 0)
            SDL_CloseAudioDevice(device);
        (device, feeder) = (0, null);
    }

    internal static void Reset()
    {
        Close();
        (Volume, Paused) = (1, false);
        (hasWarned, isHeld, heldAt, heldFor) = (false, false, 0, 0);
        SoundClip.Reset();
    }

    /// <summary>Of those that have been stopped.</summary>
    static void LetGo(bool evenIfHeard) => ending.RemoveAll(voice =>
    {
        var goes = evenIfHeard || voice.IsSpent;
        if (goes)
            voice.Dispose();
        return goes;
    });

    static void MakeHeard(Voice voice)
    {
        if (feeder is null || isHeld)
            return;
        voice.Bind(device);
        feeder.Add(voice);
    }
}
