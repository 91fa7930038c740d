/*
 * Plays the life of one team against a started server: Ann, the player behind the controller,
 * creates it closed, accepts two applicants, kicks one, leaves and returns. Each step relies on
 * the roster left by the step before, so their order is fixed. After the steps the chat is polled
 * in real time until its last lines match.
 */
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>The chat server judges each line by the roster: it must let through all that the controller says.</summary>
public sealed class TeamOnRealServersTests : GameTest
{
    [Fact]
    public void The_whole_story_of_a_team_stands_in_its_chat()
    {
        var server = StartServer();
        LogIn();
        var (lea, max) = (server.NewPlayer(), server.NewPlayer());
        var teams = this.StartTeams(new Band());
        Assert.True(Finish(teams.ManuallyConnectSocketAsync()));

        var teamId = Finish(teams.CreateMyTeamAsync("Bees", "", 0, 0, isClosed: true)).data.UId!;
        Hear("Ann joined the team!");
        foreach (var (applicant, name) in new[] { (lea, "Lea"), (max, "Max") })
        {
            applicant.Join(teamId, name);
            Finish(teams.AcceptJoinRequestAsync(new() { SenderId = applicant.UserId, Sender = name }));
            Hear($"{name} was accepted to the team by Ann!", $"{name} joined the team!");
        }
        Finish(teams.SendNormalChatMessageAsync("<b>안녕</b> \\"));
        Finish(teams.KickMemberAsync(max.UserId, "Max"));
        Hear("<b>안녕</b> \\", "Max has been kicked out by Ann!");

        Assert.True(Finish(teams.LeaveTeamAsync()).IsSuccess);
        // Waits on the server's own dump, as Ann is out of the team; Lea's update below needs her
        // to be leader already.
        WaitInRealTime(() => server.Dump().Contains("Lea became a team leader!"));
        lea.Post("/band/teams/update", new { teamId, type = "Open", requiredLevel = 0 });
        Assert.True(Finish(teams.JoinTeamAsync(teamId)).IsSuccess);
        // Ten lines are compared, so the line of Ann's first joining lies before them.
        Hear(
            "Lea was accepted to the team by Ann!", "Lea joined the team!",
            "Max was accepted to the team by Ann!", "Max joined the team!",
            "<b>안녕</b> \\", "Max has been kicked out by Ann!",
            "Ann has left the team!", "Team leader left the team!", "Lea became a team leader!", "Ann joined the team!");

        // With too few lines TakeLast returns a shorter list, which differs, so the wait goes on.
        void Hear(params string[] lines) =>
            WaitInRealTime(() => teams.Chats.Select(line => line.Message).TakeLast(lines.Length).SequenceEqual(lines));
    }
}
