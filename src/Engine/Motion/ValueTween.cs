namespace Cellora.Engine;

/// <summary>Changes one value of a thing.</summary>
public sealed class ValueTween<T>(object? target, float seconds, Func<T> read, Action<T> write, Func<T, T, float, T> mix, T end)
    : Tween(target, seconds)
{
    T start = default!;
    bool hasStart;

    /// <summary>For ends that depend on the start, a turn by some degrees for example.</summary>
    internal Func<T, T>? EndFromStart { get; init; }

    /// <summary>Starts from this value instead of the present one, and shows it at once.</summary>
    public ValueTween<T> From(T value)
    {
        (start, hasStart) = (value, true);
        write(value);
        return this;
    }

    protected override void Begin()
    {
        if (!hasStart)
            start = read();
        if (EndFromStart is not null)
            end = EndFromStart(start);
    }

    protected override void Show(float part) => write(part >= 1 ? end : mix(start, end, Curve.At(part)));
}
