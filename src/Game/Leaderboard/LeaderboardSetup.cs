namespace Cellora.Leaderboard;

sealed class LeaderboardSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<SocialSceneHandler>();
    }
}
