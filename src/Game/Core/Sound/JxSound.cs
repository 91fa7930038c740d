namespace Cellora;

/// <summary>Plays the clips that ship with the game. <see cref="JxSoundHelper"/> decides how loud, and whether at all.</summary>
sealed partial class JxSound
{
    const string Folder = "sounds/";

    static JxSound? instance;

    readonly SceneObject soundParent = Scenes.Keep(new SceneObject("+JxSound"));
    readonly Dictionary<string, ClipInfo> clipDic = [];

    static JxSound() => App.Resetting += () => instance = null;

    JxSound() { }

    public static JxSound Instance => instance ??= new JxSound();

    /// <summary>What can be played. A season may put its own list here.</summary>
    public SoundClip[] AudioClips { get; set; } =
        [.. Resources.Names("sounds").Select(static name => SoundClip.Find(name[Folder.Length..])).OfType<SoundClip>()];

    /// <summary>Whether the log tells of effects that their limit has left out.</summary>
    public bool WarnOnSkip { get; set; } = true;

    IEnumerable<ClipInfo> Effects =>
        clipDic.Values.Where(clip => !channels.Values.Any(channel => channel.Source?.Clip == clip.Clip));

    public void Play(string clipName, float volume = 1, bool loop = false, float pitch = 1) =>
        FindClipInfoByName(clipName)?.Play(volume, loop, pitch);

    public void Stop(string clipName) => FindClipInfoByName(clipName)?.Stop();

    public void StopAll()
    {
        foreach (var clip in Effects)
            clip.Stop();
    }

    public bool IsPlaying(string clipName) => FindClipInfoByName(clipName) is { IsPlaying: true };

    public void SetMaxChannelForClip(string clipName, int maxChn) => FindClipInfoByName(clipName)?.SetMaxChannel(maxChn);

    /// <summary>Sets all effects, also those that are being heard. Music has its own volume.</summary>
    public void SetVolumeSFX(float volume)
    {
        foreach (var clip in Effects)
            clip.SetVolume(volume);
    }

    public void SetPitch(string clipName, float amount, bool useFade = true)
    {
        if (FindClipInfoByName(clipName) is not { } clip)
            return;
        var key = "SetPitch_" + clipName;
        Tweens.Kill(key);
        if (useFade)
            Tween.Number(clip.GetPlayer().Pitch, amount, FadeTime, clip.SetPitch).Key(key).Unscaled();
        else
            clip.SetPitch(amount);
    }

    public ClipInfo? FindClipInfoByName(string clipName)
    {
        if (clipDic.TryGetValue(clipName, out var known))
            return known;
        var clip = Array.Find(AudioClips, clip => clip.Name == clipName);
        Corvane.Debugger.Assert(clip != null, "Can't found audio clip - " + clipName);
        return clip == null ? null : clipDic[clipName] = new ClipInfo(this, clip);
    }
}
