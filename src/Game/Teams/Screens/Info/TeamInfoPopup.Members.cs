/*
 * Turns a click on a member's row into a promotion, demotion or kick. OnClickTeamMember opens the
 * menu, whose choice comes back to one of three handlers. That handler asks the player, and after
 * a yes Change awaits the server's answer, reads the team again and redraws the popup.
 */
using System.Numerics;

namespace Cellora.Teams;

// What leaders and co-leaders do with members.
partial class TeamInfoPopup : ITeamMemberClickListener
{
    const string KickColor = "#DA329E";
    const string RankColor = "#65207C";

    /// <summary>More letters of a name would push a question's buttons out of the window.</summary>
    const int LongestName = 32;

    public void OnClickTeamMember(TeamMember member, Vector2 position)
    {
        // This covers the whole menu: whomever the player may promote or demote they may also
        // kick, so the menu never opens empty.
        if (!MyRank.MayKick(member))
            return;
        JxSoundHelper.Play(TeamLook.ClickSound);
        leaderMenu.Show(position, member, MyRank);
    }

    async Task OnClickKick(TeamMember target)
    {
        var message = $"Do you want to kick\n{Colored(target, KickColor)} out of your\nteam?";
        // The order of the button texts and byRed belong together: here the second button acts, in
        // the two questions below the first one does. An answer that is no bool counts as a
        // refusal.
        if (await Confirms(new("Kick Member?", message, "Cancel", "Kick!"), byRed: true))
            await Change(Teams.KickMemberAsync(target.UserId!, target.UserName));
    }

    async Task OnClickMakeCoLeader(TeamMember target)
    {
        var message = $"Make\n{Colored(target, RankColor)}\na Co-Leader?";
        if (await Confirms(new("Make Co-leader", message, "Yes", "No"), byRed: false))
            await Change(Teams.PromoteMemberAsync(target.UserId!));
    }

    async Task OnClickDemoteCoLeader(TeamMember target)
    {
        var message = $"Demote \n{Colored(target, RankColor)} from\nCo-Leader?";
        if (await Confirms(new("Demote Co-leader", message, "Yes", "No"), byRed: false))
            await Change(Teams.DemoteMemberAsync(target.UserId!));
    }

    /// <summary>Reads the team anew afterwards, past the cache, which may still hold it as it was.</summary>
    async Task Change(Task<DBResult> change)
    {
        if (!await TeamCalls.Succeeds(change))
            return;
        // Just the error of this read is used. UpdateTeamInfo takes the player's own team from
        // Teams.TeamData, not from this result.
        TeamCalls.Tell((await TeamCalls.Locked(Teams.GetTeamInfoAsync(fetchedTeam.UId, forceUpdate: true))).error);
        UpdateTeamInfo();
    }

    static string Colored(TeamMember member, string color)
    {
        // Counts whole text elements, so that no emoji or accented letter is cut apart: a name of
        // 40 keeps 32 and gets an ellipsis. Escaping follows the cut, which could otherwise split
        // an escaped character.
        var name = new System.Globalization.StringInfo(member.UserName?.ReplaceLineEndings(" ") ?? "");
        var shown = name.LengthInTextElements > LongestName ? name.SubstringByTextElements(0, LongestName) + "…" : name.String;
        return ChatTexts.Rightwards($"<color={color}>{Label.Escape(shown)}</color>");
    }
}
