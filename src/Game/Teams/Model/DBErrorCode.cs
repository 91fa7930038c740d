namespace Cellora.Teams;

enum DBErrorCode
{
    None,
    NotInitialized,
    InvalidInput,
    NotImplemented,

    /// <summary>The player who wants to join is a member already.</summary>
    AlreadyExistUID,
    NotExistChatID,
    NotExistChatMessageID,
    NoChatMessageProvided,
    NotExistTeamID,
    TeamIsFull,
    NotExistUserID,

    /// <summary>No fault: a private team has been asked, and has yet to answer.</summary>
    PendingJoinRequest,
    FirebaseTeamNotFound,
    AlreadyHasJoinedTeam,
    ChatTypeMismatch,
    AlreadySendHeart,
    ReachMaxHeartSendCount,
    NoAuthority,
    NotExistMemberID,
    UserNotJoinTeam,
    LevelIsNotEnough,

    /// <summary>Also while the account is not logged in.</summary>
    NoInternetConnection,
    NotAwaitingUser,

    /// <summary>A chat event did not go out.</summary>
    TransactionFail,
    InappropriateParameter,

    /// <summary>The team has kicked the player out before.</summary>
    KickedMemberID,
    ServerError,
    AgeRestricted,
    ChatBannedUser,

    /// <summary>An answer that we don't know, or none at all.</summary>
    UnknownError,
}
