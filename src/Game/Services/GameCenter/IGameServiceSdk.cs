namespace Cellora.Services;

/// <summary>The library through which a phone reaches its store's game service. It calls back on the main thread.</summary>
interface IGameServiceSdk
{
    static IGameServiceSdk() => App.Resetting += () => Current = null;

    enum SignInStatus
    {
        Success,
        InternalError,
        Canceled,
    }

    enum UIStatus
    {
        Valid = 1,
        InternalError = -2,
        NotAuthorized = -3,
        UserClosedUI = -6,
    }

    /// <summary>A desktop has none; tests bring their own.</summary>
    static IGameServiceSdk? Current { get; set; }

    bool IsAuthenticated { get; }

    /// <summary>Without asking the player.</summary>
    void Authenticate(Action<SignInStatus> callback);

    void ManuallyAuthenticate(Action<SignInStatus> callback);

    void ReportProgress(string achievementId, double progress, Action<bool> callback);

    void ShowAchievementsUI(Action<UIStatus> closed);

    void RecordEvents(IReadOnlyList<GameStatsEvent> events);

    void RequestEventsUpload();
}
