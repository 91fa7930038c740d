/*
 * Turns the server's answers into Team, TeamMember and TeamList, and turns ranks, privacy and ways
 * of leaving into the words that requests carry. A record that can't be used becomes nothing and
 * logs a warning; the connector reports that as a failure for a single record, while a list goes
 * on without it. ConvertTeamInfoResponseToTeam converts the team first and then fills it from the
 * separate member records. No state is kept between calls.
 */
using System.Globalization;
using Cellora.CloudSave;
using static Cellora.Teams.R7NTeamServerConnector;

namespace Cellora.Teams;

/// <summary>From the team server's records and words to the game's, and back.</summary>
static class R7NTeamDataConverter
{
    /// <summary>
    /// The team types and ranks are both sent and compared exactly, capitals and hyphen included,
    /// so changing a word here affects both directions.
    /// </summary>
    public const string TeamTypeOpen = "Open";
    public const string TeamTypeClosed = "Private";
    public const string RankLeaderType = "Leader";
    public const string RankCoLeaderType = "Co-Leader";
    public const string RankMemberType = "Member";
    public const string RankAwaitingType = "Awaiting";
    public const string LeaveDeleteType = "Leave";
    public const string KickDeleteType = "Kick";

    /// <summary>For a team of which the server doesn't tell.</summary>
    public const int UsualCapacity = 50;

    /// <summary>
    /// Stands in only for a missing or unreadable badgeIndex; a stored 0 stays 0.
    /// </summary>
    const int UsualBadgeIndex = 1;

    public static string GetTeamTypeString(bool isClosed) => isClosed ? TeamTypeClosed : TeamTypeOpen;

    public static string GetDeleteTypeString(bool isKicked) => isKicked ? KickDeleteType : LeaveDeleteType;

    /// <summary>
    /// A missing or differently spelt word gives None: "leader" is no Leader.
    /// </summary>
    public static MemberRank ConvertRankStringToMemberRank(string? rankString) => rankString switch
    {
        RankLeaderType => MemberRank.Leader,
        RankCoLeaderType => MemberRank.CoLeader,
        RankMemberType => MemberRank.Member,
        RankAwaitingType => MemberRank.Awaiting,
        _ => MemberRank.None,
    };

    /// <summary>
    /// None has no word of its own and becomes the empty text, which reads back as None.
    /// </summary>
    public static string ConvertMemberRankToRankString(MemberRank rank) => rank switch
    {
        MemberRank.Leader => RankLeaderType,
        MemberRank.CoLeader => RankCoLeaderType,
        MemberRank.Member => RankMemberType,
        MemberRank.Awaiting => RankAwaitingType,
        _ => "",
    };

    /// <returns>Nothing for a record that is missing.</returns>
    public static TeamMember? ConvertTeamMemberDataToTeamMember(TeamMemberData? memberData)
    {
        if (memberData == null)
        {
            R7NLogger.LogWarning("ConvertTeamMemberDataToTeamMember fail, e : there is no record");
            return null;
        }
        return new()
        {
            HelpCount = NumberIn(memberData.metaData, "helpCount") ?? 0,
            UserId = memberData.userID,
            UserName = memberData.name,
            Level = memberData.score1,
            Crown = memberData.score2,
            TeamId = memberData.teamId,
            Rank = ConvertRankStringToMemberRank(memberData.rank),
            PendingTeamList = memberData.waitingTeams ?? [],
            MetaData = memberData.metaData ?? [],
            Common = CommonDBData.Create(memberData.commonInt, memberData.commonFloat, memberData.commonString),
        };
    }

    /// <returns>Nothing for a record that is missing or has no list of members.</returns>
    public static Team? ConvertTeamDataToTeam(TeamData? teamData, int capacity = UsualCapacity)
    {
        if (teamData?.members == null)
        {
            R7NLogger.LogWarning($"ConvertTeamDataToTeam fail, e : no members in {teamData}");
            return null;
        }
        // The count comes from the list of ids, not from memberCount, and Members starts empty for
        // ConvertTeamInfoResponseToTeam to fill. A type other than exactly "Private", even a
        // missing one, makes the team open.
        return new()
        {
            UId = teamData._id,
            Name = teamData.name,
            BadgeIndex = NumberIn(teamData.metaData, "badgeIndex") ?? UsualBadgeIndex,
            Description = teamData.description,
            MinLevel = teamData.requiredLevel,
            IsClosed = teamData.type == TeamTypeClosed,
            MaxMemberCount = capacity,
            CurrentMemberCount = teamData.members.Count,
            Members = [],
            BlackList = teamData.blacklist ?? [],
            MetaData = teamData.metaData ?? [],
            Country = teamData.country,
        };
    }

    /// <summary>A damaged entry is passed over, and costs nobody else their place.</summary>
    /// <param name="maxCount">One at least.</param>
    public static TeamList ConvertTeamListResponseToTeamList(TeamListResponse response, int maxCount)
    {
        // OfType drops the empty results before Take counts: with a maxCount of 2, a good, a
        // damaged and a good entry still give two teams. The query is lazy, so entries after the
        // last one taken are not converted.
        var teams = (response.teams ?? []).Select(team => ConvertTeamDataToTeam(team, response.capacity)).OfType<Team>();
        return new([.. teams.Take(Math.Max(maxCount, 1))]);
    }

    /// <summary>Of two members with one id the later counts.</summary>
    public static Team? ConvertTeamInfoResponseToTeam(TeamReadInfoResponse response)
    {
        // Team is a struct, but members is the same dictionary that the returned copy holds, so
        // filling it below fills the team.
        if (ConvertTeamDataToTeam(response.team, response.capacity) is not { Members: { } members } team)
            return null;

        Assertion.Check(
            response.members is [_, ..], "R7NTeamDataStructures :: ConvertTeamInfoResponseToTeam : members is null or empty");
        // A record without a user id has no key and is left out, so Members can hold fewer entries
        // than CurrentMemberCount says.
        foreach (var memberData in response.members ?? [])
            if (ConvertTeamMemberDataToTeamMember(memberData) is { UserId: { } userId } member)
                members[userId] = member;
        return team;
    }

    /// <summary>
    /// Null instead of 0 lets each caller choose its fallback: 0 for helpCount, 1 for badgeIndex.
    /// "12" gives 12, while a missing map or key, "1.5" or a number too big for an int gives null.
    /// </summary>
    static int? NumberIn(Dictionary<string, string>? metaData, string key) =>
        int.TryParse(metaData?.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
}
