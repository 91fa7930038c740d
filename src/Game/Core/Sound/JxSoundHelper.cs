/*
 * The player's settings live in Preferences under one prefix and are read anew on each access; an
 * unset switch counts as on and an unset volume as 1. Setters pass through Store, which saves only
 * a changed value and answers whether it did, so that running sound is touched only then. Requests
 * to play check their switch, work in the volume and go on to JxSound, whose first use through
 * Sound also applies the master volume.
 */
namespace Cellora;

/// <summary>
/// Sounds and music by name, as loud as the player wants them. Effects may overlap themselves; music runs on numbered channels,
/// each of which plays what it was asked for last.
/// </summary>
static class JxSoundHelper
{
    const string Prefix = "Sound.";

    /// <summary>
    /// Dropped at a reset, as JxSound drops its own instance, so the next use runs Start again.
    /// </summary>
    static JxSound? sound;

    static JxSoundHelper() => App.Resetting += () => sound = null;

    public static bool EnableSFX
    {
        get => IsOn("enableSFX");
        // Switching off keeps later effects from starting; those already sounding play on.
        set => Store("enableSFX", EnableSFX, value);
    }

    /// <summary>Switching it on does not start the music again.</summary>
    public static bool EnableBGM
    {
        get => IsOn("enableBGM");
        set
        {
            // Store comes first, so the music is stopped only by a change from on to off.
            if (Store("enableBGM", EnableBGM, value) && !value)
                StopBGMAll();
        }
    }

    public static bool EnableHaptic
    {
        get => IsOn("enableHaptic");
        set => Store("enableHaptic", EnableHaptic, value);
    }

    public static float VolumeMaster
    {
        get => Volume("volumeMaster");
        set
        {
            if (Store("volumeMaster", VolumeMaster, value))
                Sounds.Volume = value;
        }
    }

    public static float VolumeSFX
    {
        get => Volume("volumeSFX");
        set
        {
            if (Store("volumeSFX", VolumeSFX, value))
                Sound.SetVolumeSFX(value);
        }
    }

    public static float VolumeBGM
    {
        get => Volume("volumeBGM");
        set
        {
            if (Store("volumeBGM", VolumeBGM, value))
                Sound.SetVolumeBGM(value);
        }
    }

    static JxSound Sound => sound ??= Start();

    public static void Play(string clipName, bool loop = false, float pitch = 1) => Play(clipName, 1, loop, pitch);

    /// <param name="volume">A part of the player's volume for effects.</param>
    public static void Play(string clipName, float volume, bool loop = false, float pitch = 1)
    {
        // With VolumeSFX at 0.8 and a volume of 0.5 the clip plays at 0.4.
        if (EnableSFX)
            Sound.Play(clipName, VolumeSFX * volume, loop, pitch);
    }

    /// <summary>Plays it unless it is being heard.</summary>
    public static void PlayOnce(string clipName, float volume = 1, bool loop = false, float pitch = 1)
    {
        // A clip that runs at volume 0 doesn't count as playing, so it doesn't hold this one back.
        if (!IsPlaying(clipName))
            Play(clipName, volume, loop, pitch);
    }

    public static void Stop(string clipName) => Sound.Stop(clipName);

    /// <summary>Ends all effects; music plays on.</summary>
    public static void StopAll() => Sound.StopAll();

    public static bool IsPlaying(string clipName) => Sound.IsPlaying(clipName);

    /// <summary>How often a clip may overlap itself; 0 is without limit.</summary>
    public static void SetMaxChannelForClip(string clipName, int maxChn) => Sound.SetMaxChannelForClip(clipName, maxChn);

    public static void PlayBGM(string clipName, int channel = 0, bool loop = true, bool useFade = true)
    {
        // Music asked for while it is switched off is dropped, not kept for later.
        if (EnableBGM)
            Sound.PlayBGM(clipName, VolumeBGM, channel, loop, useFade);
    }

    public static void StopBGM(int channel = 0, bool useFade = true, float fadeTime = JxSound.FadeTime) =>
        Sound.StopBGM(channel, useFade, fadeTime);

    public static void StopBGMAll(bool useFade = true) => Sound.StopBGMAll(useFade);

    public static void Vibrate(long androidMillisecs, Vibration.IOSVibrationType iosVibrationType)
    {
        if (Vibration.Instance.IsHapticSupported && EnableHaptic)
            Vibration.Instance.Vibrate(androidMillisecs, iosVibrationType);
    }

    static JxSound Start()
    {
        // Comes before any clip can be played through here, which would otherwise not follow the
        // stored master volume.
        Sounds.Volume = VolumeMaster;
        return JxSound.Instance;
    }

    static bool IsOn(string setting) => Preferences.GetInt(Prefix + setting, 1) == 1;

    static float Volume(string setting) => Preferences.GetFloat(Prefix + setting, 1);

    static bool Store(string setting, bool former, bool value)
    {
        // The former value comes from the property, default included: setting an unset switch to
        // on writes nothing.
        if (value == former)
            return false;
        Saved.Set(Prefix + setting, value ? 1 : 0);
        return true;
    }

    static bool Store(string setting, float former, float value)
    {
        if (value == former)
            return false;
        Saved.Set(Prefix + setting, value);
        return true;
    }
}
