using Cellora.Analytics;

namespace Cellora.Consent;

/// <summary>Asks the system for the player's age, and waits no longer than a player would.</summary>
static class PlatformSignalChecker
{
    /// <summary>On iOS a range of ages that begins here, and has no end, is an adult's.</summary>
    public const int DefaultIosThreshold = 18;

    const int AndroidNativeTimeoutSeconds = 5;
    const int MaxRetryCount = 3;
    const int RetryDelaySeconds = 1;
    const string AmazonAuthority = "amzn_appstore";
    const string AmazonPath = "/getUserAgeData";

    static int retryCount;

    static PlatformSignalChecker() => App.Resetting += () => (IsInit, retryCount) = (false, 0);

    public static bool IsInit { get; private set; }

    public static bool Init()
    {
        try
        {
            IsInit = IAgeSignals.Current.Connect(PlatformContext.StoreType);
            if (!IsInit)
                R7NLogger.LogWarning("AgeSignals native method not found");
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning($"AgeSignalControllers Init failed\n{exception}");
        }
        return IsInit;
    }

    /// <summary>
    /// Ends when the model has decided or the time is up. On whatever thread the answer comes, it ends on the main one.
    /// </summary>
    public static async Task CheckAge()
    {
        if (!IsInit || PlatformSignal.Model.IsAgeCheckCompleted)
            return;

        var (answer, end) = (new TaskCompletionSource(), Clock.Time + AndroidNativeTimeoutSeconds);
        PlatformSignal.Model.OnSupervisedStateChanged += OnAnswer;
        CallAPI();
        if (!answer.Task.IsCompleted)
            await Frames.Until(() => answer.Task.IsCompleted || Clock.Time >= end);
        PlatformSignal.Model.OnSupervisedStateChanged -= OnAnswer;
        if (!answer.Task.IsCompleted)
            R7NLogger.LogWarning($"PlatformSignal native timeout({AndroidNativeTimeoutSeconds}s). Treating as adult.");

        void OnAnswer(bool isSupervised) => answer.TrySetResult();
    }

    public static void CallAPI()
    {
        try
        {
            if (ApplicationUtil.IsAmazonStore)
                IAgeSignals.Current.CheckAgeSignalsAmazon(new ProxyCallback(), AmazonPath, AmazonAuthority);
            else
                IAgeSignals.Current.CheckAgeSignals(new ProxyCallback());
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning(exception.ToString());
            PlatformSignal.Model.Error(exception.Message);
        }
    }

    /// <summary>Asks once more in a moment. False when this run has used up its tries.</summary>
    public static bool TryRetry()
    {
        if (retryCount >= MaxRetryCount)
        {
            R7NLogger.Log($"PlatformSignal retry limit reached({MaxRetryCount}). Committing failure.");
            return false;
        }
        R7NLogger.Log($"PlatformSignal retry {++retryCount}/{MaxRetryCount} after {RetryDelaySeconds}s.");
        RetryAfterDelay().Forget();
        return true;
    }

    /// <summary>There is nothing to send: the stores that we ask learn of a change through their own consoles.</summary>
    public static void RequestSignificantChangeConsent(string updateDescription) { }

    /// <summary>Whether the player's country has a law on minors.</summary>
    public static bool IsTarget() => TryGetActiveLaw(out _);

    public static bool TryGetActiveLaw(out StoreApiLaw law) =>
        RestrictionPresets.StoreApiRegulations.TryGetValue(RegionHelper.CurrentLocale() ?? "", out law);

    public static bool TryGetActivePreset(out Restrictions preset)
    {
        var isFound = TryGetActiveLaw(out var law);
        preset = law.Preset;
        return isFound;
    }

    /// <summary>A supervised player counts as a minor only where a law says what follows from it.</summary>
    public static void TakeSupervised(int ageLower, int ageUpper, SignificantChangeStatus change)
    {
        var isTarget = IsTarget();
        var target = isTarget ? "BothTarget" : "StoreTarget";
        AnalyticsHelper.LogEvent(Controllers.eventName, "OnSupervised", target, RegionHelper.CurrentLocale());
        if (isTarget)
            PlatformSignal.Model.Supervised(ageLower, ageUpper, change);
        else
            PlatformSignal.Model.Unknown(AgeSignalUnknownReason.NotEligible);
    }

    static async Task RetryAfterDelay()
    {
        await Frames.Delay(RetryDelaySeconds);
        CallAPI();
    }
}
