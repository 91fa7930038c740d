namespace Cellora.Store;

/// <summary>Reads the store's names for things, and waits for its answers.</summary>
[Guarded(GuardFamily.Platform)]
static class IapUtils
{
    /// <summary>The reason of that name, in any letter case.</summary>
    [Guarded(Failure = Reason.Unknown)]
    public static Reason Str2Reason(string? text)
    {
        Assertion.Check(!string.IsNullOrEmpty(text), "IapUtils.Str2Reason str instance is null or empty");
        return Enum.GetValues<Reason>()
            .FirstOrDefault(reason => reason.ToString().Equals(text, StringComparison.OrdinalIgnoreCase), Reason.Unknown);
    }

    public static string GetIapStoreName() => PlatformContext.StoreType switch
    {
        StoreType.GoogleStore => "GooglePlay",
        StoreType.AmazonStore => "AmazonApps",
        StoreType.AppleStore => "AppleAppStore",
        StoreType.WindowsStore => "WinRT",
        _ => "",
    };

    /// <summary>In milliseconds that also pass while the game stands still. A negative timeout is none.</summary>
    public static async Task<bool> WaitUntil(Func<bool> condition, int frequency = 32, int timeout = -1)
    {
        for (long elapsed = 0; !condition(); elapsed += frequency)
        {
            await Frames.DelayUnscaled(frequency / 1000f);
            if (timeout >= 0 && elapsed > timeout)
                return false;
        }
        return true;
    }
}
