namespace Cellora.Playing;

/// <summary>
/// A journey waits for what it wants to see, never for a time: on a busy machine everything takes many times as long.
/// </summary>
static class Patience
{
    const float LongestWait = 60;
    const int StillFrames = 4;

    /// <summary>Looks once in every frame, so that what lasts only for one is seen too.</summary>
    public static async Task Until(Func<bool> isSo, string what)
    {
        if (!await Within(LongestWait, isSo))
            throw new TimeoutException($"Waited in vain for {what}.");
    }

    public static async Task<bool> Within(float seconds, Func<bool> isSo)
    {
        for (var start = Clock.RealTime; !isSo(); await Frames.Next())
            if (Clock.RealTime - start > seconds)
                return false;
        return true;
    }

    /// <summary>Not by <see cref="Until"/>: whoever looks in every frame keeps the game awake.</summary>
    public static async Task UntilCalm()
    {
        var start = Clock.RealTime;
        await Frames.Until(() => App.IsCalm || Clock.RealTime - start > LongestWait);
        if (Clock.RealTime - start > LongestWait)
            throw new TimeoutException("The game never comes to rest.");
    }

    /// <summary>Whether something has been there, and the same, for some frames.</summary>
    public static Func<bool> IsStill<T>(Func<T?> read) where T : struct
    {
        var (last, frames) = (default(T?), 0);
        return () =>
        {
            var now = read();
            (last, frames) = (now, now is not null && now.Equals(last) ? frames + 1 : 0);
            return frames >= StillFrames;
        };
    }
}
