using Cellora.Account;

namespace Cellora.Leaderboard;

/// <summary>Where the leaderboard service is.</summary>
sealed class BillboardConfig() : ServiceConfig<BillboardConfig>(ConfigKey.Billboard)
{
    /// <summary>Of the saved rankings. It ships with the game, and they are public: it keeps no secret.</summary>
    public string cachePassword = "";

    public static string CachePassword => Section.Config?.cachePassword ?? "";
}
