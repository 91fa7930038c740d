using Cellora.Account;
using Cellora.Net;

namespace Cellora.Leaderboard;

/// <summary>Where the leaderboard service is. An empty address means that it is off.</summary>
sealed class BillboardConfig
{
    const int UsualTimeOutSec = 15;

    public static readonly ConfigSection<BillboardConfig> Section = new(ConfigKey.Billboard);

    public string? url;
    public int timeOutSec = UsualTimeOutSec;

    /// <summary>Of the saved rankings. It ships with the game, and they are public: it keeps no secret.</summary>
    public string cachePassword = "";

    public static string Url => Addresses.OfPersonal(Section.Config?.url);

    public static int TimeOutSec => Section.Config?.timeOutSec ?? UsualTimeOutSec;

    public static string CachePassword => Section.Config?.cachePassword ?? "";
}
