using Cellora.Consent;
using Cellora.Teams;

namespace Cellora.Gallery;

static class TeamStart
{
    /// <summary>The team controller, ready for an adult who is logged in. The chat is not connected yet.</summary>
    public static TeamDBController StartTeams(this SteppedGame game, Band band, string userName = "Ann")
    {
        var teams = TeamDBController.Instance;
        Controllers.Publish(AgeCheckResult.Adult());
        band.MyUserName = userName;
        teams.Initialize(band);
        game.StepUntil(() => teams.IsTeamDBValid);
        return teams;
    }
}
