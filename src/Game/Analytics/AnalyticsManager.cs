/*
 * Checks each event and hands it to the senders whose service it is meant for. LogEvent refuses an
 * event without parameters or consent, or while BackupHandler reports that a crash can occur;
 * otherwise it cleans the names and builds parameters for each matching sender. On the main thread
 * a sender gets its event at once. From other threads the event waits in analyticsInfos until a
 * posted call, a pause or the quitting of the game empties the queue.
 */
using System.Collections.Concurrent;

namespace Cellora.Analytics;

/// <summary>
/// What stands behind <see cref="AnalyticsHelper"/>: decides whether an event may leave, and gives it to the senders.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed partial class AnalyticsManager : Singleton<AnalyticsManager>, IUserPropertyHolder
{
    /// <summary>
    /// AddSender and RemoveSender both compare by this, so a sender can be removed by way of
    /// another object for the same service.
    /// </summary>
    static readonly AnalyticsSenderComparer sameService = new();

    readonly List<IAnalyticsSender> senders = [];
    readonly ConcurrentQueue<AnalyticsInfo> analyticsInfos = [];

    /// <summary>
    /// Where the law asks for it, nothing about the player is even noted before the terms are agreed to. Elsewhere the senders
    /// get it, and hold it back until then.
    /// </summary>
    public static bool HasConsent => !Platform.IsNeedTargetingAdsAgree() || Platform.IsTOSAgreed;

    public int SenderCount => senders.Count;

    public bool AddSender(IAnalyticsSender sender)
    {
        ArgumentNullException.ThrowIfNull(sender);
        if (senders.Contains(sender, sameService))
            return false;
        senders.Add(sender);
        return true;
    }

    public bool RemoveSender(IAnalyticsSender sender) => senders.RemoveAll(other => sameService.Equals(other, sender)) > 0;

    /// <summary>
    /// Reaches only the senders present now; one that is added later is not told.
    /// </summary>
    public void SetLogInterval(int milliseconds)
    {
        foreach (var sender in senders.OfType<IAnalyticsRequestableSender>())
            sender.Interval = milliseconds;
    }

    public void SetLogCountAtOnce(int count)
    {
        foreach (var sender in senders.OfType<IAnalyticsRequestableSender>())
            sender.RequestCountAtOnce = count;
    }

    /// <summary>
    /// True means that the event passed the checks, even if no sender matched or one failed in
    /// sending. Types are flags: SKERRY | FIREBASE is 3, which reaches a sender of type 2 because 3
    /// &amp; 2 is not 0.
    /// </summary>
    public bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        ArgumentNullException.ThrowIfNull(eventName);
        if (!IsOkToSendLogEvent(eventName, analyticsType, eventParameters))
            return false;

        R7NLogger.Log($"AnalyticsManager.LogEvent: START {eventName}, {analyticsType}");
        // For a bad name validName holds the converted form, such as "level_up" for "level up",
        // and that is what the senders get.
        if (!TryValidateOrConvertKey(eventName, out var validName))
            Assertion.Check(false, $"eventName must contain only alphanumeric or underscore, eventName : {eventName}");
        eventParameters!.SafeDictToAlphaNumericOrUnderscore();
        // Build may answer null, which leaves out that sender alone.
        foreach (var sender in senders)
            if ((sender.AnalyticsType & analyticsType) != 0 && eventParameters.Build(sender) is { } own)
                HandOver(new(sender, validName, own, analyticsType));
        return true;
    }

    static bool IsOkToSendLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters)
    {
        if (eventParameters == null)
        {
            Assertion.Check(false, $"AnalyticsManager.LogEvent:: eventParameters is null {eventName}");
            return false;
        }
        if (!HasConsent)
        {
            R7NLogger.Log($"AnalyticsManager.LogEvent:: {eventName} is dropped: the terms are not agreed to");
            return false;
        }
        // Comes after the consent check, so that an event without consent is not backed up either.
        // A backed-up event counts as not handed on.
        if (!BackupHandler.CanOccurCrash())
            return true;

        R7NLogger.Log("AnalyticsManager.LogEvent::Stop to send a log due to a crash " +
            "and backup log for Retry SendLog when restart app");
        BackupHandler.BackupLogEvent(eventName, analyticsType, eventParameters);
        return false;
    }

    /// <summary>
    /// False means that the key had to be changed, not that there is none: validKey is set in both
    /// cases.
    /// </summary>
    static bool TryValidateOrConvertKey(string key, out string validKey)
    {
        validKey = key;
        if (AnalyticsUtils.IsAlphanumericOrUnderscore(key))
            return true;

        R7NLogger.LogWarning($"AnalyticsManager.TryValidateOrConvertKey:: key({key}) should be alphanumeric or underscore, " +
            "the spaces will be replaced with underscore");
        validKey = AnalyticsUtils.Convert2AlphanumericOrUnderscore(key);
        return false;
    }

    void HandOver(AnalyticsInfo info)
    {
        if (Frames.OnMainThread)
            Deliver(info);
        else
            SaveAnalyticsInfo(info);
    }

    void SaveAnalyticsInfo(AnalyticsInfo info)
    {
        analyticsInfos.Enqueue(info);
        // Each event posts a call, but the first to run may empty the whole queue; the later ones
        // then find nothing and do no harm.
        Frames.Post(RestoreSavedAnalyticsInfos);
    }

    void RestoreSavedAnalyticsInfos()
    {
        while (analyticsInfos.TryDequeue(out var info))
            Deliver(info);
    }

    /// <summary>A sender that fails is named, and holds up no other.</summary>
    static void Deliver(AnalyticsInfo info)
    {
        try
        {
            info.Sender.SendLog(info.EventName, info.EventParameters, info.AnalyticsType);
        }
        catch (Exception exception)
        {
            Assertion.Check(false, $"AnalyticsManager.LogEvent:: sender.{info.Sender.AnalyticsType} failed. " +
                $"{exception.Message}, {exception.StackTrace}");
        }
    }
}
