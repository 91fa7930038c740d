/*
 * Builds the events for items, stages, account deletion, purchases and ads. Most go through
 * LogEvent and its checks, while purchase and ad requests go straight to the senders that
 * implement the matching interface. A stage is opened by StartStageEvent and closed by
 * EndStageEvent, with loggingStageEvent, lastPlayedLevel and startTime holding its state in
 * between. Profile.LastStageName outlives the stage and is stamped on the item events, which
 * therefore count towards the stage started last.
 */
using static System.FormattableString;

namespace Cellora.Analytics;

// Events with a fixed name and layout.
partial class AnalyticsManager
{
    /// <summary>
    /// Three pieces of a deletion reason are sent, so at most 192 characters of it get through.
    /// </summary>
    const int ReasonPartLength = 64;

    bool loggingStageEvent;
    /// <summary>
    /// EndStageEvent must be given this same level again, or it refuses the end.
    /// </summary>
    int lastPlayedLevel = AnalyticsHelper.NoLevel;
    double startTime;

    /// <summary>
    /// Two events go out, the currency event to Firebase and then the item event; the result is
    /// that of the second. A purchase of items, by contrast, sends no currency event.
    /// </summary>
    public bool LogItemUse(string item, int count, int total, string where, float unitPrice)
    {
        LogCurrency(FirRecommendEvents.SPEND_VIRTUAL_CURRENCY, item, count);
        return LogItem(IAP_Events.USE, item, count, total, where, unitPrice);
    }

    public bool LogItemBuy(string item, int count, int total, string where, float unitPrice) =>
        LogItem(IAP_Events.BUY, item, count, total, where, unitPrice);

    public bool LogItemEarn(string item, int count, int total, string where, float unitPrice)
    {
        LogCurrency(FirRecommendEvents.EARN_VIRTUAL_CURRENCY, item, count);
        return LogItem(IAP_Events.EARN, item, count, total, where, unitPrice);
    }

    /// <summary>A start within an open stage is not reported, but the end that follows is about the new stage.</summary>
    public bool StartStageEvent(string? stage, int level)
    {
        R7NLogger.Log(Invariant($"AnalyticsManager.StartStageEvent: {stage} T: {Clock.Time}"));
        // OpenStage runs before the assignment, so that its warning can still name the old stage.
        // The assignment follows even after a refusal: with starts at level 4 and then 5, the end
        // has to come with 5.
        var isLogged = OpenStage(stage ?? "", level);
        (lastPlayedLevel, Profile.LastStageName, startTime) = (level, stage ?? "", Clock.Time);
        R7NLogger.Log(Invariant($"AnalyticsManager.StartStageEvent::finally:: Profile.LastStageName : {stage}, T: {Clock.Time}"));
        return isLogged;
    }

    /// <summary>
    /// The state only decides whether an early level is logged as cleared. LEVEL_END goes out for a
    /// lost stage too, and carries the stage name but not the state.
    /// </summary>
    public bool EndStageEvent(bool state, int level)
    {
        R7NLogger.Log($"AnalyticsManager.EndStageEvent:: Profile.LastStageName : {Profile.LastStageName}" +
            Invariant($", T: {Clock.Time}, elapseTime:{Clock.Time - startTime}"));
        if (!loggingStageEvent)
            return RefuseEnd("First, you should call startStageEvent", "loggingStageEvent is null");

        // Closed before the levels are compared, so that a mismatch leaves no stage open and the
        // next start is accepted.
        loggingStageEvent = false;
        if (level != lastPlayedLevel)
            return RefuseEnd(Invariant($"level:{level} Should be lastPlayedLevel:{lastPlayedLevel}!!!"),
                "lastPlayedLevel is NOT equal to level");
        if (state)
            LogEarlyLevel(AnalyticsConstants.CLEARED_LEVEL, level);
        return LogStage(FirRecommendEvents.LEVEL_END, Profile.LastStageName);
    }

    public bool LogAccountDelete(string outcome, string? reason)
    {
        // Even a null reason gives one part, so parts[0] exists. A reason of 130 characters
        // becomes parts of 64, 64 and 2; one of 64 gives a full part and an empty one, and the
        // third value is null.
        var parts = AnalyticsUtils.SplitStrByPartLen(reason, ReasonPartLength);
        var parameters =
            EventParameters.CreateDictFromValues([outcome, parts[0], parts.ElementAtOrDefault(1), parts.ElementAtOrDefault(2)]);
        return LogEvent(AnalyticsConstants.ACCOUNT_DELETION, ANALYTICS_TYPE.FIREBASE, parameters);
    }

    public void SendPurchaseEventRequest(EventParameters? parameters)
    {
        Assertion.Check(parameters != null, "AnalyticsManager.SendPurchaseEventRequest :: purchase event param is null");
        if (parameters == null)
            return;
        foreach (var sender in senders.OfType<IPurchaseEventSender>())
            sender.SendPurchaseEventRequest(parameters);
    }

    public void SendAdEventRequest(EventParameters? parameters)
    {
        Assertion.Check(parameters != null, "AnalyticsManager.SendAdEventRequest :: Ad event param is null");
        if (parameters == null)
            return;
        // Kept as a list so that an empty one can be noticed: the request then reaches nobody, and
        // the warning is the only sign of it.
        var adSenders = senders.OfType<IAdEventSender>().ToList();
        adSenders.ForEach(sender => sender.SendAdEventRequest(parameters));
        if (adSenders.Count == 0)
            R7NLogger.LogWarning("AnalyticsManager.SendAdEventRequest: None of the Senders have been sent. " +
                "Please check if any Senders have inherited from IAdEventSender");
    }

    void LogCurrency(string eventName, string item, double count) =>
        LogEvent(eventName, ANALYTICS_TYPE.FIREBASE,
            new EventParameters().Add("virtual_currency_name", item).Add("value", count));

    /// <summary>
    /// The order is the layout: item, count, total, last stage, place and unit price arrive as v1
    /// to v6.
    /// </summary>
    static bool LogItem(string eventName, string item, int count, int total, string where, float unitPrice) =>
        AnalyticsHelper.LogEvent(eventName, item, count, total, Profile.LastStageName, where, unitPrice);

    bool OpenStage(string stage, int level)
    {
        if (loggingStageEvent)
        {
            R7NLogger.LogWarning("AnalyticsManager.StartStageEvent: exception stageEvent can only one at a time! : " +
                $"Profile.LastStageName : {Profile.LastStageName},  stage : {stage}");
            return false;
        }
        // Set whatever LogStage answers: a start that is dropped for lack of consent still opens
        // the stage and needs its end.
        loggingStageEvent = true;
        LogEarlyLevel(AnalyticsConstants.ENTER_LEVEL, level);
        return LogStage(FirRecommendEvents.LEVEL_START, stage);
    }

    static bool RefuseEnd(string warning, string failure)
    {
        R7NLogger.LogWarning($"AnalyticsManager.EndStageEvent:: {warning}");
        Assertion.Check(false, $"AnalyticsManager.EndStageEvent: exception {failure}");
        return false;
    }

    /// <summary>The first levels have events of their own: they show where new players give up.</summary>
    static void LogEarlyLevel(string eventName, int level)
    {
        // The level becomes part of the event's name, so level 3 appends "3". Zero and negative
        // levels are left out, and NoLevel, the largest int, lies above the limit.
        if (level is >= 1 and <= AnalyticsConstants.MAX_FUNNEL_LEVEL)
            AnalyticsHelper.LogEvent(Invariant($"{eventName}{level}"), 1);
    }

    bool LogStage(string eventName, string stage) =>
        LogEvent(eventName, ANALYTICS_TYPE.FIREBASE, new EventParameters().Add("level_name", stage));
}
