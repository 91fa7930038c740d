namespace Cellora;

/// <summary>
/// A player of music that changes from one clip to the next, softly if wished. A new order takes over from whatever was fading or
/// waiting, so the last one is always what is heard in the end.
/// </summary>
sealed class MusicChannel
{
    const float Gap = 0.3f;

    Tween? change;
    float level;

    public SoundSource? Source { get; private set; }

    /// <summary>Whether its clip runs, however quietly.</summary>
    public bool IsPlaying => Source is { IsPlaying: true };

    /// <summary>What a fade leads to; it may change on the way.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            SetLevel(level);
        }
    }

    public void Play(JxSound.ClipInfo clip, bool loop, bool useFade)
    {
        change?.Kill();
        if (IsPlaying && Source!.Clip == clip.Clip)
        {
            Source.Loop = loop;
            FadeIn(useFade);
        }
        else if (IsPlaying && useFade)
            FadeOut(JxSound.FadeTime).Pause(Gap).Call(() => Start(clip, loop, useFade));
        else
            Start(clip, loop, useFade);
    }

    /// <summary>Also drops what was to come next.</summary>
    public void Stop(float fadeTime)
    {
        change?.Kill();
        if (IsPlaying && fadeTime > 0)
            FadeOut(fadeTime);
        else
            Silence();
    }

    /// <summary>A source that has fallen silent, in whatever way, is given to somebody else.</summary>
    public void GiveUp(SoundSource source)
    {
        if (Source == source)
            Source = null;
    }

    void Silence()
    {
        Source?.Stop();
        Source = null;
    }

    void Start(JxSound.ClipInfo clip, bool loop, bool useFade)
    {
        Silence();
        level = 0;
        Source = clip.Play(0, loop);
        FadeIn(useFade);
    }

    void FadeIn(bool useFade)
    {
        if (useFade)
            change = Tween.Number(level, 1, JxSound.FadeTime, SetLevel).Unscaled();
        else
            SetLevel(1);
    }

    Sequence FadeOut(float seconds)
    {
        var fade = new Sequence().Append(Tween.Number(level, 0, seconds, SetLevel)).Call(Silence);
        change = fade.Unscaled();
        return fade;
    }

    void SetLevel(float value)
    {
        level = value;
        if (Source != null)
            Source.Volume = Volume * level;
    }
}
