namespace Cellora.Services;

/// <summary>The game service of a store, as far as achievements go.</summary>
interface IGameCenter
{
    void Authenticate();

    /// <summary>The callback learns whether the service has accepted it.</summary>
    void ReportAchievementProgress(string achievementId, double progress, Action<bool>? callback);

    void ShowAchievements();
}
