using System.Globalization;

namespace Cellora.Quests;

// The news, which each season tells once a year.
partial class SeasonEventManager
{
    const string NewsPopup = "NewsPopup";

    /// <summary>Until it has ended, they are open or wait for their turn, and nobody queues them again.</summary>
    Task news = Task.CompletedTask;

    /// <summary>Holds the <see cref="SeasonYear"/> in which the news were last told.</summary>
    public static string GetNewsPopupShownKey(SeasonEventData data) => "NewsPopup_SHOWN_" + data.Name;

    /// <summary>Holds the day on which a popup that comes once a day was last shown.</summary>
    public static string GetSeqPopupDailyKey(SeasonEventData? data, string popupName) =>
        $"SeqPopup_{data?.Name ?? NoSeason}_{popupName}";

    /// <summary>Queues the news if they are due. When there is no such popup yet, a later call tries again.</summary>
    public void InitPopup()
    {
        if (CurrentEvent is not { EnableNewsPopup: true } season || season.EnableSeasonShop && IsPurchasedAllProducts())
            return;
        var key = GetNewsPopupShownKey(season);
        MigrateLegacyNewsPopupShownTime(key);
        if (Preferences.GetInt(key) != SeasonYear && news.IsCompleted)
            MirrinPopupService.TryQueue(NewsPopup, nameof(SeasonEventManager), out news);
    }

    /// <summary>Only once the player has read them: the game may be closed while they rise, or wait behind the tutorial.</summary>
    public void NoteNewsTold()
    {
        if (CurrentEvent is { } season)
            Saved.Set(GetNewsPopupShownKey(season), SeasonYear);
    }

    public void MigrateLegacyNewsPopupShownTime(string newKey)
    {
        if (CurrentEvent is not { } season || Preferences.GetText(LegacyNewsKey(season)) is not { Length: > 0 } text)
            return;
        if (ReadLegacyTime(text) is { } shown && GetEventPeriod(true) <= shown && shown <= GetEventPeriod(false))
            Preferences.Set(newKey, SeasonYear);
        Preferences.Delete(LegacyNewsKey(season));
        Preferences.Save();
    }

    static string LegacyNewsKey(SeasonEventData season) => season.Info.EventName + "_NewsPopup_SHOWN_TIME";

    static DateTime? ReadLegacyTime(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : null;
}
