namespace Cellora.Consent;

/// <summary>On iOS: the latest change that a parent was asked about, and the answer, which may come days later.</summary>
static class SignificantChangeConsent
{
    const string CacheKey = "AgeSignals.SignificantChange.Decision";
    const string CacheKeyChangeId = "AgeSignals.SignificantChange.Id";

    static string requestedId = "";

    static SignificantChangeConsent() => App.Resetting += () =>
        (Current, requestedId, OnRequiresChanged, OnResponseReceived) = (SignificantChangeStatus.Ok, "", null, null);

    /// <summary>Consent is needed now and wasn't before, or the other way round.</summary>
    public static event Action<bool>? OnRequiresChanged;

    public static event Action<SignificantChangeStatus>? OnResponseReceived;

    public static SignificantChangeStatus Current { get; private set; }

    static bool IsBlocked => Current != SignificantChangeStatus.Ok;

    public static void Load()
    {
        var stored = (SignificantChangeStatus)Preferences.GetInt(CacheKey);
        Current = Enum.IsDefined(stored) ? stored : SignificantChangeStatus.Ok;
        requestedId = Preferences.GetText(CacheKeyChangeId);
    }

    public static void Request(string changeId, string updateDescription)
    {
        if (!ApplicationUtil.IsRuntimeIOS)
        {
            R7NLogger.LogWarning("RequestSignificantChangeConsent is iOS-only; Android/Amazon handle via store console.");
            return;
        }
        if (changeId == requestedId && !IsBlocked)
            return;

        // Saved in one write with the status: the new id beside the old "Ok" would read as an approval.
        Preferences.Set(CacheKeyChangeId, requestedId = changeId);
        SetCurrent(SignificantChangeStatus.Pending);
    }

    public static void Report(bool approved)
    {
        const string failed = "SignificantChangeConsent.Report failed: ";
        R7NLogger.Log($"RESPONSE received → approved={approved}");
        var status = approved ? SignificantChangeStatus.Ok : SignificantChangeStatus.Denied;
        if (Attempt.Run(() => SetCurrent(status), failed))
            Attempt.Tell(OnResponseReceived, status, failed);
    }

    public static void SetCurrent(SignificantChangeStatus status)
    {
        var wasBlocked = IsBlocked;
        Current = status;
        Saved.Set(CacheKey, (int)status);
        if (IsBlocked != wasBlocked)
            Attempt.Tell(OnRequiresChanged, IsBlocked, "SignificantChangeConsent.OnRequiresChanged subscriber threw: ");
    }
}
