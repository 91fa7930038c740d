namespace Cellora.Consent;

/// <summary>Knows whether the player is a minor. Whatever the law limits for minors asks here before it shows itself.</summary>
static partial class Controllers
{
    public const string eventName = "AgeSignals";

    static Task? check;

    static Controllers() => App.Resetting += () =>
    {
        (check, LastResult, OnAgeChecked) = (null, null, null);
        ForgetSignificantChange();
    };

    /// <summary>Raised once in a run, on the main thread.</summary>
    public static event Action<AgeCheckResult>? OnAgeChecked;

    /// <summary>Nothing until the check has ended. It is never stored: each start asks again.</summary>
    public static AgeCheckResult? LastResult { get; private set; }

    /// <summary>Everybody is, until we know better.</summary>
    public static bool IsMinor => LastResult?.IsMinor ?? true;

    public static bool IsRestricted(Restrictions restrictions)
    {
        if (LastResult is { } result)
            return result.IsRestricted(restrictions);
        R7NLogger.LogWarning($"IsRestricted({restrictions}) called before CheckAgeAsync completed. Returning false.");
        return false;
    }

    /// <summary>Has to run before the first scene's first frame, in which the check begins.</summary>
    public static void AutoStart() => Attempt.Run(() =>
    {
        PlatformSignalChecker.Init();
        SignificantChangeConsent.Load();
        FollowSignificantChanges();
    }, "AgeSignals AutoStart failed: ");

    /// <summary>Asks the system once in a run; whoever comes meanwhile waits for the same answer. It never fails.</summary>
    public static Task CheckAgeAsync() => LastResult is null ? check ??= Check() : Task.CompletedTask;

    /// <summary>Ends the check. Tests call it to have a player of their choice.</summary>
    public static void Publish(AgeCheckResult result)
    {
        LastResult = result;
        Attempt.Tell(OnAgeChecked, result, "OnAgeChecked subscriber threw: ");
    }

    static async Task Check() => Publish(await Ask());

    static async Task<AgeCheckResult> Ask()
    {
        if (!PlatformSignalChecker.IsInit)
        {
            R7NLogger.LogWarning("Init failed. Falling back.");
            return AgeCheckResult.Fallback();
        }

        try
        {
            await PlatformSignalChecker.CheckAge();
            return Combine();
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning($"CheckAgeAsync failed: {exception}");
            return AgeCheckResult.Fallback();
        }
    }

    static AgeCheckResult Combine()
    {
        if (!PlatformSignal.Model.IsSupervised)
            return AgeCheckResult.Adult();
        PlatformSignalChecker.TryGetActivePreset(out var preset);
        return new(true, preset, PlatformSignal.Model.SignificantChange, true);
    }
}
