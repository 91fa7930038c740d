namespace Cellora.Engine;

// What a tween can be told; each call returns the tween, so that it reads as a sentence.
partial class Tween
{
    List<object>? keys;
    float delay;
    int rounds = 1;
    TweenKinds kind;
    bool isUnscaled;
    Action? onStart;
    Action? onComplete;

    private protected EaseCurve Curve { get; set; } = new(Engine.Ease.OutQuad);

    /// <summary>Something that only lets time pass.</summary>
    public static Tween Pause(float seconds) => new PauseTween(seconds);

    /// <summary>Hands each value between two numbers to whoever wants to show it.</summary>
    public static Tween Number(float from, float to, float seconds, Action<float> show, Ease ease = Engine.Ease.OutQuad) =>
        new ValueTween<float>(null, seconds, () => from, show, float.Lerp, to).Ease(ease);

    public Tween Ease(Ease ease) => Set(Curve = Curve with { Ease = ease });

    /// <summary>How far a back ease goes beyond its end.</summary>
    public Tween Overshoot(float overshoot) => Set(Curve = Curve with { Overshoot = overshoot });

    /// <summary>The height of an elastic ease's first swing and the length of a swing in seconds.</summary>
    public Tween Elastic(float amplitude, float period) =>
        Set(Curve = Curve with { Amplitude = amplitude, Period = seconds > 0 ? period / seconds : period });

    public Tween After(float seconds) => Set(delay = seconds);

    /// <summary>A name, number or object by which it can be found besides its target.</summary>
    public Tween Key(object key)
    {
        (keys ??= []).Add(key);
        return this;
    }

    /// <summary>Says what it changes about its target. Those of <see cref="TweenExtensions"/> know by themselves.</summary>
    public Tween Changes(TweenKinds what) => Set(kind = what);

    /// <summary>Repeats it; a negative number means without end. Back and forth, if wished.</summary>
    public Tween Loop(int times = -1, bool yoyo = false) => Set((rounds, IsYoyo) = (times, yoyo));

    /// <summary>Runs on real frames' time, whatever the time scale.</summary>
    public Tween Unscaled() => Set(isUnscaled = true);

    /// <summary>Called when it starts to move, after its pause.</summary>
    public Tween OnStart(Action action) => Set(onStart += action);

    public Tween OnComplete(Action? action) => Set(onComplete += action);

    internal bool IsEndless => rounds < 0;

    private protected bool IsYoyo { get; private set; }

    internal bool HasKey(object key) => key.Equals(target) || keys is not null && keys.Contains(key);

    internal bool IsOf(SceneObject thing, TweenKinds kinds) =>
        target == thing && (kind & kinds) != 0 || kinds.HasFlag(TweenKinds.Keyed) && keys is not null && keys.Contains(thing);

    Tween Set<T>(T _) => this;
}
