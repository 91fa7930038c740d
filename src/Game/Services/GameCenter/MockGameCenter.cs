namespace Cellora.Services;

/// <summary>For stores without a game service: nobody signs in, and no achievement is accepted.</summary>
sealed class MockGameCenter : IGameCenter
{
    public void Authenticate() { }

    public void ReportAchievementProgress(string achievementId, double progress, Action<bool>? callback) =>
        Attempt.To("Mock Game Center achievement callback", () => callback?.Invoke(false));

    public void ShowAchievements() { }
}
