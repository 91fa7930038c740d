namespace Cellora;

/// <summary>Limits and choices for everything that has an order. Numbers have the same in <see cref="Math"/>.</summary>
[Guarded(GuardFamily.Utility)]
static class ComparableExtension
{
    /// <summary>Limits that are crossed are no error: the lower one counts first.</summary>
    public static T Clamp<T>(this T val, T min, T max) where T : IComparable<T> =>
        val.CompareTo(min) < 0 ? min : val.ClampMax(max);

    public static T ClampMin<T>(this T val, T min) where T : IComparable<T> => val.CompareTo(min) < 0 ? min : val;

    public static T ClampMax<T>(this T val, T max) where T : IComparable<T> => val.CompareTo(max) > 0 ? max : val;

    /// <summary>Both limits belong to the range.</summary>
    public static bool IsIn<T>(this T val, T min, T max) where T : IComparable<T> =>
        val.CompareTo(min) >= 0 && val.CompareTo(max) <= 0;

    public static T? Min<T>(this T val, params T[] others) where T : IComparable<T> => others.Append(val).Min();

    public static T? Max<T>(this T val, params T[] others) where T : IComparable<T> => others.Append(val).Max();

    /// <summary>Halves go to the even neighbour.</summary>
    public static int RoundToInt(this float f) => (int)MathF.Round(f);

    /// <summary>Equal up to what calculating with floats blurs.</summary>
    public static bool Approximately(this float f, float otherFloat) =>
        Math.Abs(f - otherFloat) < Math.Max(0.000001f * Math.Max(Math.Abs(f), Math.Abs(otherFloat)), float.Epsilon * 8);
}
