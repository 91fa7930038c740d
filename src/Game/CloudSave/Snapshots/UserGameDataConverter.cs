/*
 * Sums up the player's progress from the catalogue, the wallet and the preferences, and writes
 * part of it back. Only the day of the badge, the markers of the daily modes, their counters and
 * the Game Center count return to the device; the clear, star and coin counts are just read.
 * SaveToClient sets these one after the other and saves the preferences once at the end.
 */
using System.Globalization;
using Cellora.Services;
using Cellora.Store;

namespace Cellora.CloudSave;

[Guarded]
[SendInterface(typeof(DataConverterBase))]
sealed class UserGameDataConverter : DataConverterBase
{
    const string BadgeKey = "DailyNotiBadge";

    /// <summary>The preferences that hold the day of a mode's latest clear. "Daily5" is the time attack.</summary>
    static readonly string[] markerKeys =
        ["Daily1", "Daily2", "Daily3", "Daily4", "Daily5", "BrainSize3", "BrainSize4", "BrainSize5", "BrainSize6"];

    public override string Key => SnapshotKeys.UserGame;

    /// <summary>A look at the catalogue before its variant is chosen would load the wrong one.</summary>
    public override bool IsReadyToSync => !string.IsNullOrEmpty(DataContainer.GetPostfix()) && DataContainer.Data is not null;

    public override DataObjectBase? LoadFromClient(int index)
    {
        // Daily packages count neither as clears nor as stars here; their state travels in the
        // markers and counters.
        var packages = Array.FindAll(DataContainer.Data.packages, static package => !package.isDaily);
        // Without linked counters the ahead counts are null, which SaveToClient turns into an
        // empty list, so no counter changes.
        return new UserGameData
        {
            packageClearCount = packages.Count(static package => package.record.isClear),
            questClearCount = DataContainer.Data.QuestClearCount(),
            starCount = packages.Sum(static package => package.ClearCount(-1)),
            coinCount = Wallet.GetItemCount(ItemIds.Coin),
            dailyNotiBadge = Preferences.GetText(BadgeKey),
            dailyClearDates = [.. markerKeys.Where(IsMarked).Select(static key => $"{key}:{Preferences.GetText(key)}")],
            dailyAheadCounts = IDailyCounters.Link.Other is { } counters
                ? [.. Enumerable.Range(0, counters.Count).Select(mode => counters[mode].ToString(CultureInfo.InvariantCulture))]
                : null,
            gameCenterClearCount = GameCenterAchievementReporter.LoadClearCount(),
        };
    }

    public override DataObjectBase? LoadFromJsonStr(string jsonStr) => SimpleJsonConverter.Deserialize<UserGameData>(jsonStr);

    public override bool SaveToClient(DataObjectBase data)
    {
        var summary = (UserGameData)data;
        if (string.IsNullOrEmpty(summary.dailyNotiBadge))
            Preferences.Delete(BadgeKey);
        else
            Preferences.Set(BadgeKey, summary.dailyNotiBadge);
        GameCenterAchievementReporter.SaveClearCount(summary.gameCenterClearCount);
        SaveMarkers(summary.dailyClearDates ?? []);
        // The day is judged by the copy's own badge, not by the one on the device.
        SaveCounters(summary.dailyAheadCounts ?? [], summary.IsOfToday());
        Preferences.Save();
        return true;
    }

    /// <summary>
    /// The default stands for a missing key, so a mode that was never cleared gets no entry.
    /// </summary>
    static bool IsMarked(string key) => Preferences.GetText(key, "NONE") != "NONE";

    /// <summary>The keys come from outside, so only ours are written.</summary>
    [NonTryCatchable]
    static void SaveMarkers(string?[] entries)
    {
        // All go first, or a mode that the copy doesn't list would keep this device's day. Of two
        // entries with the same key, the later one stays.
        Array.ForEach(markerKeys, Preferences.Delete);
        foreach (var entry in entries)
            if (entry?.Split(':') is [var key, var day] && markerKeys.Contains(key))
                Preferences.Set(key, day);
    }

    /// <summary>A copy of another day has none of today's runs in it, and its own would finish those.</summary>
    [NonTryCatchable]
    static void SaveCounters(string?[] counts, bool isOfToday)
    {
        // Counters are matched by place alone, so a list of another length can't be assigned and
        // changes nothing.
        if (IDailyCounters.Link.Other is not { } counters || counts.Length != counters.Count)
            return;
        // With "3" the counter becomes 3 if the copy is of today, and 0 if not. An entry that is
        // no number leaves its counter alone on either day.
        for (var mode = 0; mode < counts.Length; mode++)
            if (int.TryParse(counts[mode], CultureInfo.InvariantCulture, out var count))
                counters[mode] = isOfToday ? count : 0;
    }
}
