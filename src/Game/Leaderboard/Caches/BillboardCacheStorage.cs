/*
 * Keeps the last player and team lists in two files in the device's data folder, one CacheFile for
 * each kind. Saves and loads go through Prepare, which on first use deletes the legacy file and
 * opens both caches, and from then on returns the same pair. A reset of the app drops the pair, so
 * the next call prepares anew.
 */
using static Cellora.Leaderboard.BillboardBackend;

namespace Cellora.Leaderboard;

/// <summary>The last good lists, kept in files for the times when the service is under maintenance.</summary>
[Guarded(GuardFamily.Platform)]
static class BillboardCacheStorage
{
    public const string LogName = "Billboard :: BillboardCacheStorage ::";
    public const string CacheDirectory = Account.TaloranHelper.CacheDirectory;
    public const string LegacySaveFilePath = CacheDirectory + "billboard.es3";

    static Files? files;

    static BillboardCacheStorage() => App.Resetting += static () => files = null;

    public static void SavePlayers(PlayersListResponse data) => Prepare().Players.RequestSave(data);

    public static void SaveTeams(TeamsListResponse data) => Prepare().Teams.RequestSave(data);

    public static PlayersListResponse? LoadPlayers() => Prepare().Players.Load();

    public static TeamsListResponse? LoadTeams() => Prepare().Teams.Load();

    [NonTryCatchable]
    static Files Prepare()
    {
        if (files is null)
            DeleteLegacyFile();
        return files ??= new(Open<PlayersListResponse>("players"), Open<TeamsListResponse>("teams"));
    }

    /// <summary>
    /// The key is part of the file name and of the seal: "players" gives billboard_players.es3, and
    /// that file opens under no other key.
    /// </summary>
    static CacheFile<T> Open<T>(string key) where T : class =>
        new(key, Path.Combine(Device.DataFolder, $"{CacheDirectory}billboard_{key}.es3"));

    static void DeleteLegacyFile()
    {
        var path = Path.Combine(Device.DataFolder, LegacySaveFilePath);
        if (!File.Exists(path))
            return;
        File.Delete(path);
        R7NLogger.Log($"{LogName} DeleteLegacyFile : deleted / path : {LegacySaveFilePath}");
    }

    sealed record Files(CacheFile<PlayersListResponse> Players, CacheFile<TeamsListResponse> Teams);
}
