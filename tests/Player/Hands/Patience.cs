namespace Cellora.Playing;

/// <summary>
/// A journey waits for what it wants to see, never for a time: on a busy machine everything takes many times as long.
/// </summary>
static class Patience
{
    /// <summary>Seconds. The longest waits are those for a second game, which has a way of its own to go.</summary>
    const float LongestWait = 180;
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

    /// <summary>For what the game itself does after a time, or never. Its clock is as slow as the machine.</summary>
    public static async Task<bool> WithinGameTime(float seconds, Func<bool> isSo)
    {
        var end = Clock.Time + seconds;
        await Until(() => isSo() || Clock.Time > end, "the game's time to pass");
        return isSo();
    }

    public static async Task UntilCalm()
    {
        if (!await IsCalmWithin(LongestWait))
            throw new TimeoutException("The game never comes to rest.");
    }

    /// <summary>Not by <see cref="Within"/>: whoever looks in every frame keeps the game awake.</summary>
    public static async Task<bool> IsCalmWithin(float seconds)
    {
        var (end, isCalm) = (Clock.RealTime + seconds, false);
        await Frames.Until(() => (isCalm = App.IsCalm) || Clock.RealTime > end);
        return isCalm;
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
