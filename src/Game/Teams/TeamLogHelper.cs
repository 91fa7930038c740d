/*
 * Describes a team action in six text parameters and sends them as one analytics event.
 * SendTeamLog adds the player's last stage and turns a missing origin into empty text;
 * MakeTeamLogParams only builds the dictionary from its arguments and the team.
 */
using Cellora.Analytics;

namespace Cellora.Teams;

/// <summary>Tells the analytics what the player has done in their team.</summary>
[Guarded]
static class TeamLogHelper
{
    public const string TeamUserLogEvent = "User_Teamevent";

    /// <param name="actionFrom">Where it was started, or whom it concerns.</param>
    public static void SendTeamLog(
        TeamLogAction action, Team team, string? actionFrom = null,
        ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.SKERRY | ANALYTICS_TYPE.FIREBASE) =>
        AnalyticsHelper.LogEvent(
            TeamUserLogEvent, analyticsType, MakeTeamLogParams(action, team, Profile.LastStageName, actionFrom ?? ""));

    public static Dictionary<string, string> MakeTeamLogParams(
        TeamLogAction action, Team team, string lastLevel, string actionFrom)
    {
        // Summed as long, so that many high levels do not overflow; without a member list the
        // score is 0.
        var score = team.Members?.Values.Sum(static member => (long)member.Level) ?? 0;
        var access = team.IsClosed ? "Closed" : "Open";
        // Four figures share v4: 12 members, score 340, minimum level 20 and an open team give
        // "12/340/20/Open".
        return new()
        {
            ["v1"] = action.ToString(),
            ["v2"] = team.Name ?? "",
            ["v3"] = team.UId ?? "",
            ["v4"] = FormattableString.Invariant($"{team.CurrentMemberCount}/{score}/{team.MinLevel}/{access}"),
            ["v5"] = lastLevel,
            ["v6"] = actionFrom,
        };
    }
}
