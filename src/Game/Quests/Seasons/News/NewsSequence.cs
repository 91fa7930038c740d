/*
 * Walks the season's list of follow-up popups and queues one at a time. Start begins at the first
 * entry and ContinueSequenceAfter behind a named one. Both lead to QueueNextInSequence, which
 * passes over entries that aren't due or can't be shown, queues the first that is left and
 * returns. That popup's callback goes on at the next index, and when no entry is left the intro
 * scene is told.
 */
using System.Globalization;
using Cellora.Flow;
using static System.FormattableString;
using static Cellora.Quests.PopupSequenceEntry;

namespace Cellora.Quests;

/// <summary>
/// The popups that follow the season's news. Each is judged only when the one before has closed, so a purchase there counts.
/// </summary>
static class NewsSequence
{
    const string Tag = "[NewsPopupHandler]";

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    /// <summary>
    /// The invariant culture keeps this text comparable with a saved one when the device's language
    /// changes, as some cultures count years differently.
    /// </summary>
    static string Today => Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    static List<PopupSequenceEntry> Sequence =>
        Seasons.CurrentEvent is { EnableSeasonShop: true } season && !Profile.IsEduUser ? season.Info.PostNewsPopupSequence : [];

    public static void Start()
    {
        // An empty list ends here, without the call to the intro scene that a finished walk makes.
        if (Sequence is not { Count: > 0 } sequence)
            return;
        var season = Seasons.CurrentEvent?.Info.EventName;
        R7NLogger.Log(Invariant($"{Tag} Starting popup sequence ({sequence.Count} entries) for event: {season}"));
        QueueNextInSequence(sequence, 0);
    }

    /// <summary>For one of its popups that was opened from elsewhere.</summary>
    public static void ContinueSequenceAfter(string closedPopupName)
    {
        // A name outside the list gives -1 and starts nothing, while one at index 1 goes on at 2.
        if (Sequence.FindIndex(entry => entry.PopupName == closedPopupName) is >= 0 and var index)
            QueueNextInSequence(Sequence, index + 1);
    }

    static void QueueNextInSequence(List<PopupSequenceEntry> sequence, int start)
    {
        foreach (var (index, entry) in sequence.Index().Skip(start))
        {
            if (!IsDue(index, entry) || !CanShow(entry.PopupName))
                continue;
            // Built before queueing, so the callback saves under this season's key even if the
            // season has changed by then.
            var key = BuildSeqPopupKey(entry);
            PopupManager.Queue(entry.PopupName, null, _ =>
            {
                if (entry.Frequency == ShowFrequency.OnceADay)
                    Saved.Set(key, Today);
                QueueNextInSequence(sequence, index + 1);
            });
            return;
        }
        R7NLogger.Log($"{Tag} Popup sequence completed.");
        IntroSceneHandler.Instance?.OnCloseVTPopup(null);
    }

    static bool IsDue(int index, PopupSequenceEntry entry)
    {
        var isMet = Seasons.IsEventSeason && Seasons.EvaluateStoreCondition(entry.Condition)
            && (entry.Frequency == ShowFrequency.EveryTime || Preferences.GetText(BuildSeqPopupKey(entry)) != Today);
        R7NLogger.Log(Invariant($"{Tag} Sequence[{index}] = {entry.PopupName}, ")
            + $"Condition = {entry.Condition}, Freq = {entry.Frequency}, Met = {isMet}");
        return isMet && !string.IsNullOrEmpty(entry.PopupName);
    }

    static bool CanShow(string popupName)
    {
        if (MirrinPopupService.EnsurePopupInManager(popupName))
            return true;
        R7NLogger.LogWarning($"{Tag} Popup '{popupName}' not found in PopupManager after EnsurePopupInManager, skipping.");
        return false;
    }

    static string BuildSeqPopupKey(PopupSequenceEntry entry) =>
        SeasonEventManager.GetSeqPopupDailyKey(Seasons.CurrentEvent, entry.PopupName);
}
