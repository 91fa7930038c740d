using System.Text.Json.Serialization;

namespace Cellora.Quests;

// Testers may force a season on any day.
partial class SeasonEventManager
{
    const string LastForcedKey = "SeasonEventManager_LastRuntimeCheatEvent";

    /// <summary>The tools put their way of forcing a season here.</summary>
    public static Action<SeasonEventData?>? OnForceThemeForQA { get; set; }

    /// <summary>The tester's season counts in the place of the date, and offers have no periods.</summary>
    [JsonIgnore]
    public bool IsRuntimeCheatActive { get; set; }

    [JsonIgnore]
    public SeasonEventData? RuntimeCheatEventTarget { get; set; }

    /// <summary>Lets the season's news and popups come again.</summary>
    public static void ClearSeasonPopupFlags(SeasonEventData? data)
    {
        if (data is not { Info: var info })
            return;
        Preferences.Delete(GetNewsPopupShownKey(data));
        Preferences.Delete(LegacyNewsKey(data));
        foreach (var entry in info.PostNewsPopupSequence.Where(static entry => entry.PopupName.Length > 0))
        {
            Preferences.Delete(GetSeqPopupDailyKey(data, entry.PopupName));
            Preferences.Delete($"SeqPopup_{info.EventName}_{entry.PopupName}");
        }
        foreach (var offer in info.StepIAPList.Concat(info.NormalIAPList))
            Preferences.Delete(Instance.GetIAPKey(offer.ItemName));
        Preferences.Save();
    }

    public void ClearRuntimeCheatPopupFlagsIfChanged()
    {
        if (RuntimeCheatEventTarget is not { } forced || Preferences.GetText(LastForcedKey) == forced.Info.EventName)
            return;
        ClearSeasonPopupFlags(forced);
        Saved.Set(LastForcedKey, forced.Info.EventName);
    }
}
