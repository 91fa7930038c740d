namespace Cellora.Engine;

/// <summary>An ease with its settings. Every family is written once, as its "in" form; "out" is that form turned around.</summary>
readonly record struct EaseCurve(Ease Ease)
{
    /// <summary>How far a back ease goes beyond its end: 1.70158 is a tenth of the way.</summary>
    public float Overshoot { get; init; } = 1.70158f;

    public float Amplitude { get; init; } = 1;

    /// <summary>Length of one swing of an elastic ease, as a part of the whole.</summary>
    public float Period { get; init; } = 0.3f;

    public float At(float part) => Ease == Ease.Linear ? part : ((int)(Ease - 1) % 3) switch
    {
        0 => In(part),
        1 => 1 - In(1 - part),
        _ => part < 0.5f ? In(2 * part) / 2 : 1 - In(2 - 2 * part) / 2,
    };

    float In(float t) => ((int)(Ease - 1) / 3) switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - Math.Min(t * t, 1)),
        7 => t * t * ((Overshoot + 1) * t - Overshoot),
        8 => Elastic(t),
        _ => 1 - Bounce(1 - t),
    };

    float Elastic(float t)
    {
        if (t is <= 0 or >= 1)
            return Math.Clamp(t, 0, 1);
        var height = Math.Max(Amplitude, 1);
        var shift = Period / (2 * MathF.PI) * MathF.Asin(1 / height);
        return -height * MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - shift) * 2 * MathF.PI / Period);
    }

    /// <summary>A ball that falls and jumps three times, each time lower.</summary>
    static float Bounce(float t)
    {
        const float gravity = 7.5625f; // makes the first fall end after 4/11 of the time
        var (centre, floor) = t switch
        {
            < 4 / 11f => (0f, 0f),
            < 8 / 11f => (6 / 11f, 0.75f),
            < 10 / 11f => (9 / 11f, 0.9375f),
            _ => (10.5f / 11, 0.984375f),
        };
        return gravity * (t - centre) * (t - centre) + floor;
    }
}
