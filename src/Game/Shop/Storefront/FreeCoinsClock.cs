using System.Globalization;
using Cellora.Net;

namespace Cellora.Shop;

/// <summary>The pause between two videos of the shop. It runs by the server's time, and outlasts a restart.</summary>
static class FreeCoinsClock
{
    /// <summary>Despite its name it holds when the next video is due.</summary>
    public const string Key = "REWARD_AD_LAST_SEEN_TIME";

    public static readonly TimeSpan CoolDown = TimeSpan.FromMinutes(10);

    /// <summary>Zero when the next video may be watched.</summary>
    public static TimeSpan Left => DateTime.TryParse(Preferences.GetText(Key), CultureInfo.InvariantCulture, out var due)
        ? StoredPause.LeftUntil(due, ServerTime.Instance.GetServerTime(), CoolDown)
        : TimeSpan.Zero;

    public static void Start() =>
        Saved.Set(Key, (ServerTime.Instance.GetServerTime() + CoolDown).ToString(CultureInfo.InvariantCulture));
}
