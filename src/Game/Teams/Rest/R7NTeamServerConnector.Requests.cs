/*
 * Holds the bodies that the endpoint methods pass to CallRestApi, which writes them out as JSON.
 * Those built from a Band copy its values once, in the constructor, and don't keep the Band, so a
 * request built before a change of team, level or token still carries the old values. Privacy,
 * rank and way of leaving are put into the server's words here, through R7NTeamDataConverter.
 * CallRestApi removes a member named accessToken from the text it logs, so a token has to keep
 * exactly that name.
 */
namespace Cellora.Teams;

// What goes to the server, member by member in this order. These are no records: a record's text would show the token.
partial class R7NTeamServerConnector
{
    /// <param name="search">Part of a name; empty for a plain list.</param>
    public sealed class TeamListRequest(string country, string? search)
    {
        public readonly string country = country;
        public readonly string? search = search;
    }

    /// <summary>
    /// The founder's name, country and scores come from the band, and only the team's own settings
    /// from the caller.
    /// </summary>
    public sealed class TeamCreateRequest(
        Band band, string? teamName, string? teamDescription, bool isClosed, int requiredLevel,
        Dictionary<string, string>? metaData)
    {
        public readonly string userName = band.MyUserName;
        public readonly string country = band.CurrentLocale;
        public readonly string? name = teamName;
        public readonly string? description = teamDescription;
        public readonly string type = R7NTeamDataConverter.GetTeamTypeString(isClosed);
        public readonly int requiredLevel = requiredLevel;
        /// <summary>
        /// The level goes as score1 and the crowns as score2, the same order in which
        /// TeamMemberData brings them back.
        /// </summary>
        public readonly int score1 = band.Level;
        public readonly int score2 = band.Crown;
        public readonly string? accessToken = band.AccessToken;
        public readonly Dictionary<string, string>? metaData = metaData;
    }

    /// <summary>Without a name: a team keeps the one it was founded with.</summary>
    public sealed class TeamUpdateRequest(
        Band band, string? teamDescription, bool isClosed, int requiredLevel, Dictionary<string, string>? metaData)
    {
        /// <summary>
        /// Comes from the band and not from the caller, so the request is for the player's own
        /// team.
        /// </summary>
        public readonly string teamId = band.MyTeamId;
        public readonly string? description = teamDescription;
        public readonly string type = R7NTeamDataConverter.GetTeamTypeString(isClosed);
        public readonly int requiredLevel = requiredLevel;
        public readonly string? accessToken = band.AccessToken;
        public readonly Dictionary<string, string>? metaData = metaData;
    }

    public sealed class TeamReadInfoRequest(string? teamId)
    {
        public readonly string? teamId = teamId;
    }

    /// <summary>
    /// Here teamId is the team to be joined, so it is passed in; the band's own team id isn't used.
    /// </summary>
    public sealed class TeamMemberCreateRequest(Band band, string? teamId)
    {
        public readonly string? teamId = teamId;
        public readonly string name = band.MyUserName;
        public readonly int score1 = band.Level;
        public readonly int score2 = band.Crown;
        public readonly string? accessToken = band.AccessToken;
    }

    /// <summary>
    /// The target is the player. The scores are passed in, so they may differ from what the band
    /// holds at that moment.
    /// </summary>
    public sealed class TeamMemberScoreUpdateRequest(Band band, int score1, int score2)
    {
        public readonly string? targetUserId = band.MyUserId;
        public readonly string userName = band.MyUserName;
        public readonly string teamId = band.MyTeamId;
        public readonly int score1 = score1;
        public readonly int score2 = score2;
        public readonly string? accessToken = band.AccessToken;

        /// <summary>
        /// For a change of name with the scores left as they are. The main constructor runs first
        /// and sets the band's name; the body then replaces it with the new one.
        /// </summary>
        public TeamMemberScoreUpdateRequest(Band band, string userName) : this(band, band.Level, band.Crown) =>
            this.userName = userName;
    }

    /// <summary>
    /// The target may be someone else, but the team is the player's own. A rank of None would go
    /// out as the empty text.
    /// </summary>
    public sealed class TeamMemberRankUpdateRequest(Band band, string? targetUserId, MemberRank rank)
    {
        public readonly string? targetUserId = targetUserId;
        public readonly string teamId = band.MyTeamId;
        public readonly string rank = R7NTeamDataConverter.ConvertMemberRankToRankString(rank);
        public readonly string? accessToken = band.AccessToken;
    }

    /// <summary>
    /// Has no token in its body; the token reaches CallRestApi as a separate argument and goes into
    /// the header.
    /// </summary>
    public sealed class TeamMemberMetaDataUpdateRequest(Band band, Dictionary<string, string>? metaData)
    {
        public readonly string? targetUserId = band.MyUserId;
        public readonly string teamId = band.MyTeamId;
        public readonly Dictionary<string, string>? metaData = metaData;
    }

    /// <summary>
    /// With kicked true the server is told "Kick", otherwise "Leave".
    /// </summary>
    public sealed class TeamMemberDeleteRequest(Band band, string? targetUserId, bool kicked)
    {
        public readonly string? targetUserId = targetUserId;
        public readonly string teamId = band.MyTeamId;
        public readonly string deleteType = R7NTeamDataConverter.GetDeleteTypeString(kicked);
        public readonly string? accessToken = band.AccessToken;

        /// <summary>For the player.</summary>
        public TeamMemberDeleteRequest(Band band, bool kicked) : this(band, band.MyUserId, kicked) { }
    }

    /// <summary>Empty: the token tells whose record is meant.</summary>
    public sealed class MyTeamMemberReadRequest;

    /// <summary>
    /// Unlike the other member requests that name a target, this one takes the team from the caller
    /// and not from the band.
    /// </summary>
    public sealed class RefuseJoinRequest(string teamId, string? targetUserId)
    {
        public readonly string? targetUserId = targetUserId;
        public readonly string teamId = teamId;
    }

    /// <summary>
    /// TeamUId begins with a capital here and in TeamChangeLeaderRequest, unlike teamId above; keep
    /// the spelling, as the field belongs to the body.
    /// </summary>
    public sealed class GetTeamByUIdRequest(string? teamUId)
    {
        public readonly string? TeamUId = teamUId;
    }

    public sealed class TeamChangeLeaderRequest(string? teamUId, string? userUId)
    {
        public readonly string? TeamUId = teamUId;
        public readonly string? UserUId = userUId;
    }
}
