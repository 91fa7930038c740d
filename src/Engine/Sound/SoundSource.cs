namespace Cellora.Engine;

/// <summary>Plays one clip at a time; for a sound that may overlap itself, take several.</summary>
public sealed class SoundSource : Component
{
    const float LowestPitch = 0.01f;

    bool isStarted;
    double since;
    double before;

    /// <summary>Another clip ends the one that plays.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (value != field)
                Stop();
            field = value;
        }
    }

    /// <summary>Silent until somebody says how loud.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            if (Sounds.Of(this) is { } voice)
                voice.Volume = field;
        }
    }

    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch
    {
        get;
        set
        {
            Settle();
            field = Math.Max(value, LowestPitch);
            if (Sounds.Of(this) is { } voice)
                voice.Pitch = field;
        }
    } = 1;

    public bool Loop
    {
        get;
        set
        {
            Settle();
            field = value;
            if (Sounds.Of(this) is { } voice)
                voice.Loop = value;
        }
    }

    /// <summary>Whether the clip runs, however quietly.</summary>
    public bool IsPlaying => isStarted && (Loop || Position < Clip!.Length);

    /// <summary>Starts from the beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null)
            return;

        if (!IsActive)
        {
            Log.Warning($"{this} is not active, so '{Clip.Name}' does not play.");
            return;
        }

        (isStarted, since, before) = (true, Sounds.Time, 0);
        Sounds.Start(this, new Voice(Clip, Volume, Pitch, Loop));
    }

    /// <summary>Is heard again, from where it is.</summary>
    internal void GoOn()
    {
        if (IsPlaying)
            Sounds.Start(this, new Voice(Clip!, Volume, Pitch, Loop, Position));
    }

    public void Stop()
    {
        isStarted = false;
        Sounds.Stop(this);
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>Seconds of the clip that have been played, in this round of a loop.</summary>
    double Position
    {
        get
        {
            var played = before + (Sounds.Time - since) * Pitch;
            return Loop ? played % Clip!.Length : played;
        }
    }

    /// <summary>What was played so far had the old pitch.</summary>
    void Settle()
    {
        if (isStarted)
            (before, since) = (Position, Sounds.Time);
    }
}
