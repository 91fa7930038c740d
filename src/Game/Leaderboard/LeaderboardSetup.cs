/*
 * Registers the social page and the three kinds of list item as templates, and once the assemblies
 * are loaded starts the leaderboard and gives it its link to the player's team data.
 */
using Cellora.Flow;

namespace Cellora.Leaderboard;

sealed class LeaderboardSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<SocialSceneHandler>();
        LeaderboardItem.AddTemplate<LeaderboardPlayerItem>();
        LeaderboardItem.AddTemplate<LeaderboardTeamItem>();
        LeaderboardItem.AddTemplate<LeaderboardFriendItem>();
    }

    public override void AssembliesLoaded()
    {
        BillboardHelper.Initialize();
        ExternalFunctionsDelegate.Init();
        Director.AddSocialCanvas(static () => LeaderboardControl.IsActivate);
    }
}
