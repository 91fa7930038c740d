namespace Cellora;

/// <summary>
/// How long a pause still lasts, of which one end is stored. Players set their clocks: more left than the whole pause means that
/// the clock was ahead when it began, and then it is over, or it would last until that date.
/// </summary>
static class StoredPause
{
    /// <summary>Clocks are put right by seconds all the time, and that must not end a pause that has just begun.</summary>
    static readonly TimeSpan slack = TimeSpan.FromMinutes(1);

    /// <summary>Never more than the whole pause, and nothing once it is over.</summary>
    public static TimeSpan LeftUntil(DateTime end, DateTime now, TimeSpan whole)
    {
        var left = end - now;
        return left <= TimeSpan.Zero || left > whole + slack ? TimeSpan.Zero : left < whole ? left : whole;
    }

    public static bool LastsSince(DateTime begin, DateTime now, TimeSpan whole)
    {
        var passed = now - begin;
        return passed < whole && passed >= -slack;
    }
}
