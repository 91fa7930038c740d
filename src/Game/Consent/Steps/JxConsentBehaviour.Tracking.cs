using Cellora.Analytics;

namespace Cellora.Consent;

// The question of iOS whether the game may follow the player into other programs. It needs no controller.
partial class JxConsentBehaviour
{
    static readonly Version attVersion = new(14, 5);

    static ITrackingAuthorization Tracking => ITrackingAuthorization.Current;

    public static int BeginATT(Action? callback)
    {
        BeginStep(callback);
        if (CanShowATT())
            return ShowATT();
        R7NLogger.Log("ATT.BeginATT::Could not use ATT");
        FinishATT();
        return R7NConstants.Success;
    }

    /// <summary>Also when the player has answered before: the system then repeats that answer by itself.</summary>
    public static bool CanShowATT()
    {
        if (!ApplicationUtil.IsIOS || IsGdprRejected)
            return false;
        Log.Info($"ATT.Begin : CanShowATT:: currentiOSVersion: {Tracking.SystemVersion}, ATTVersion: {attVersion}");
        if (Tracking.SystemVersion < attVersion)
            return false;
        Log.Info($"ATT.Begin : Current authorization status: {Tracking.Status}");
        return true;
    }

    public static int ShowATT()
    {
        var status = RequestAuthorization();
        if (status == R7NConstants.Fail)
            FinishATT();
        return status;
    }

    public static void OnAuthorizationRequestDone(TrackingStatus status) => TaskManager.ExecuteOnMainThread(() =>
    {
        AnalyticsHelper.LogEvent("att_agree", status.ToString().ToLowerInvariant());
        Platform.SetATTAgree(status == TrackingStatus.AUTHORIZED);
        FinishATT();
    });

    public static void FinishATT()
    {
        Tracking.RequestDone -= OnAuthorizationRequestDone;
        ReportTracking();
        EndStep();
    }

    static int RequestAuthorization()
    {
        Tracking.RequestDone += OnAuthorizationRequestDone;
        Log.Info("ATT.ShowATT : Requesting authorization...");
        Tracking.Request();
        return R7NConstants.Success;
    }

    [Guarded(GuardFamily.Game)]
    static void ReportTracking() => AnalyticsHelper.LogEvent("r7n_finish_att", Tracking.Status.ToString().ToLowerInvariant());
}
