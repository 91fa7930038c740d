/*
 * Runs sign-in, achievements and statistics through the SDK, with exceptions from its calls turned
 * into warnings by Attempt. An event recorded while signed in is sent at once, after those that
 * wait; otherwise it joins the waiting list. A successful sign-in of either kind empties that
 * list.
 */
using static Cellora.Services.IGameServiceSdk;

namespace Cellora.Services;

/// <summary>The game service of the Google store. Statistics wait here until the player is signed in.</summary>
sealed class GooglePlayGameCenter(IGameServiceSdk sdk) : IGameCenter, IGameStats
{
    /// <summary>The service takes so many events in one call, and no more than that wait.</summary>
    const int MaxGameStatsEventBatchSize = 30;
    const string Name = "Google Play Games";

    /// <summary>
    /// Touched on the main thread only, and therefore without a lock: recording from another thread
    /// is posted there first, and the SDK calls back there.
    /// </summary>
    readonly List<GameStatsEvent> pendingGameStatsEvents = [];

    public void Authenticate() => Attempt.To($"{Name} authentication", () =>
    {
        R7NLogger.Log($"{Name} authentication started.");
        // The callback may run after the outer Attempt has returned, so it needs one of its own.
        sdk.Authenticate(status => Attempt.To($"{Name} authentication callback", () => OnAuthenticated(status)));
    });

    public void ReportAchievementProgress(string achievementId, double progress, Action<bool>? callback)
    {
        // If the call throws, the caller still hears false; otherwise the SDK's own answer reaches
        // Complete. The callback has a separate Attempt, so its exception isn't taken for a failed
        // report.
        if (!Attempt.To($"{Name} achievement progress", () => sdk.ReportProgress(achievementId, progress, Complete)))
            Complete(false);

        void Complete(bool isSuccess) => Attempt.To($"{Name} achievement callback", () => callback?.Invoke(isSuccess));
    }

    public void ShowAchievements() => Attempt.To($"{Name} achievements UI", () =>
    {
        if (sdk.IsAuthenticated)
        {
            OpenAchievements();
            return;
        }
        R7NLogger.Log($"{Name} manual authentication started for achievements UI.");
        sdk.ManuallyAuthenticate(status => Attempt.To($"{Name} achievements authentication callback", () => OnAsked(status)));
    });

    /// <summary>From any thread.</summary>
    public GameStatsRecordResult RecordGameStatsEvent(GameStatsEvent gameStatsEvent)
    {
        if (Frames.OnMainThread)
            return Attempt.To($"{Name} event recording", GameStatsRecordResult.FailedToRecord,
                () => sdk.IsAuthenticated ? Record(gameStatsEvent) : Keep(gameStatsEvent));

        // The posted call comes back through this method and takes the main-thread branch. Its
        // result is dropped, so the caller knows only that the event was queued.
        Frames.Post(() => RecordGameStatsEvent(gameStatsEvent));
        return GameStatsRecordResult.QueuedToMainThread;
    }

    /// <summary>
    /// The name, the property and a long value all pass the builder's checks, so Build can't give
    /// null here.
    /// </summary>
    public GameStatsRecordResult RecordGameStatsProgress(long currentProgress) =>
        RecordGameStatsEvent(new GameStatsEvent.Builder(GameStatsEvent.ProgressUpdateEventName)
            .AddProperty(GameStatsEvent.CurrentProgressPropertyName, currentProgress)
            .Build()!);

    void OnAuthenticated(SignInStatus status)
    {
        if (status != SignInStatus.Success)
        {
            R7NLogger.LogWarning($"{Name} authentication failed: {status}");
            return;
        }
        R7NLogger.Log($"{Name} authentication succeeded.");
        Flush();
    }

    void OnAsked(SignInStatus status)
    {
        if (status != SignInStatus.Success)
        {
            R7NLogger.LogWarning($"{Name} manual authentication failed: {status}");
            return;
        }
        // Waiting statistics go out here as well, since this sign-in doesn't pass through
        // OnAuthenticated.
        Flush();
        OpenAchievements();
    }

    void OpenAchievements() => sdk.ShowAchievementsUI(static status =>
    {
        if (status is not (UIStatus.Valid or UIStatus.UserClosedUI))
            R7NLogger.LogWarning($"{Name} achievements UI closed with status: {status}");
    });

    GameStatsRecordResult Keep(GameStatsEvent gameStatsEvent)
    {
        // The 30th event still fits, the 31st is turned away, and the older ones stay.
        if (pendingGameStatsEvents.Count >= MaxGameStatsEventBatchSize)
        {
            R7NLogger.LogWarning($"{Name} event queue is full");
            return GameStatsRecordResult.QueueFull;
        }
        pendingGameStatsEvents.Add(gameStatsEvent);
        R7NLogger.Log($"{Name} event queued until authentication: {gameStatsEvent.EventName}");
        return GameStatsRecordResult.QueuedUntilAuthenticated;
    }

    GameStatsRecordResult Record(GameStatsEvent gameStatsEvent)
    {
        // Older events go first to keep the order. If their batch fails, this event is still
        // tried, and the result speaks for this event alone.
        Flush();
        if (!Attempt.To($"{Name} SDK event recording", () => Send([gameStatsEvent])))
            return GameStatsRecordResult.FailedToRecord;
        R7NLogger.Log($"{Name} event recorded to SDK: {gameStatsEvent.EventName}");
        return GameStatsRecordResult.RecordedToSdk;
    }

    /// <summary>A batch that fails is not sent again: the service may have counted it.</summary>
    void Flush()
    {
        if (pendingGameStatsEvents is [] || !sdk.IsAuthenticated)
            return;

        // The copy is needed because the list is cleared before sending. Clearing first also keeps
        // a batch that throws from being sent again.
        GameStatsEvent[] batch = [.. pendingGameStatsEvents];
        pendingGameStatsEvents.Clear();
        if (Attempt.To($"{Name} event batch recording", () => Send(batch)))
            R7NLogger.Log($"{Name} event batch recorded to SDK: {batch.Length}");
    }

    void Send(GameStatsEvent[] events)
    {
        // Recording comes before the request for upload. An exception from either counts as a
        // failure of the whole send.
        sdk.RecordEvents(events);
        sdk.RequestEventsUpload();
    }
}
