/*
 * Defines the bodies that BillboardBackend posts and the answers it reads back. Call turns a
 * request record into JSON and accepts only answer types derived from BaseResponse, so each answer
 * can report a failure in the same way. Renaming a member here changes what is exchanged with the
 * service. Answer fields are mostly nullable, since an answer may leave them out.
 */
namespace Cellora.Leaderboard;

// What is sent and answered. Members are spelt and ordered as on the wire; the order of a list is its ranking.
partial class BillboardBackend
{
    public sealed record PlayersListRequest(string? country);

    /// <summary>
    /// UploadPlayerData fills this with the current user's id and the country from BillboardHelper.
    /// </summary>
    public sealed record PlayersUpdateRequest(
        string? userId, string? name, int score1, int score2, string? country, Dictionary<string, object?>? metaData);

    public sealed record PlayersUpdateMetaDataRequest(string[]? userIds, Dictionary<string, object?>? metaData);

    /// <summary>
    /// GetFriendItemDataCollection sends an empty array here, not null.
    /// </summary>
    public sealed record PlayersFriendsRequest(string[]? userIds);

    public sealed record TeamsListRequest(string? country);

    public sealed record TeamsUpdateRequest(
        string? teamId, string? name, int score, int memberCount, string? country, Dictionary<string, object?>? metaData);

    public sealed record SeasonRegisterRequest(
        string? seasonId, string? country, string? name, Dictionary<string, object?>? metaData);

    public sealed record SeasonGetLeaderBoardRequest(string? seasonId, string? country);

    /// <summary>
    /// Has no members, but gives Call an object to serialize, so this request takes the same path
    /// as the others.
    /// </summary>
    public sealed record SeasonGetOngoingRequest;

    public sealed record SeasonGetTopPlayerRequest(int count);

    public sealed record SeasonUpdateRequest(
        string? seasonId, string? country, string? name, int score, Dictionary<string, object?>? metaData);

    /// <summary>Also the whole answer to an update.</summary>
    public class BaseResponse
    {
        public string? result;
        /// <summary>
        /// Goes into the log when ValidateResponse finds a failure.
        /// </summary>
        public string? reason;

        /// <summary>This service names its failures: any other result is a success, and so is none.</summary>
        public bool IsFailure() => result == "failure";
    }

    /// <summary>
    /// BillboardHelper caches this answer whole and also saves it, to be restored during
    /// maintenance.
    /// </summary>
    public sealed class PlayersListResponse : BaseResponse
    {
        /// <summary>
        /// The list may be missing and a single entry may be null, so a reader has to allow for
        /// both.
        /// </summary>
        public PlayerItemData?[]? global;
        public PlayerItemData?[]? local;
    }

    public sealed class PlayersFriendsResponse : BaseResponse
    {
        public FriendItemData?[]? friends;
    }

    public sealed class TeamsListResponse : BaseResponse
    {
        /// <summary>The most members that a team may have.</summary>
        public int capacity;
        public TeamItemData?[]? global;
        public TeamItemData?[]? local;
    }

    public sealed class SeasonRegisterResponse : BaseResponse
    {
        public SeasonPlayer? player;
    }

    public sealed class SeasonGetLeaderBoardResponse : BaseResponse
    {
        /// <summary>
        /// Unlike in the lists of players and teams, the entries themselves are declared as never
        /// null.
        /// </summary>
        public SeasonPlayer[]? global;
        public SeasonPlayer[]? local;
        public SeasonPlayer? player;
        public int globalRank;
        public int localRank;
        public bool isSeasonOver;
    }

    public sealed class SeasonGetOngoingResponse : BaseResponse
    {
        public BillboardSeason? season;
        public SeasonPlayer? player;
        public int remainingTime;
    }

    public sealed class SeasonGetTopPlayerResponse : BaseResponse
    {
        public SeasonTopPlayer[]? topPlayers;
    }
}
