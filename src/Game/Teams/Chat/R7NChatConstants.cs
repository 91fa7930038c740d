/*
 * Holds the texts that the game and the chat server must spell alike: the names of events, then
 * the codes that stand inside a chat line for its type and subtype. R7NChatDataConverter pairs
 * these codes with the game's enums, so a new code needs a row there before it is understood.
 * Changing a value here changes what is sent and what is recognised.
 */
namespace Cellora.Teams;

/// <summary>The words of the chat protocol.</summary>
static class R7NChatConstants
{
    public const string RequestInfoEvent = "requestInfo";
    public const string ResponseInfoEvent = "responseInfo";
    public const string EnterTeamChatEvent = "enterTeamChat";
    public const string EnterTeamResultEvent = "enterTeamResult";
    public const string LeaveTeamChatEvent = "leaveTeamChat";
    public const string LeaveTeamResultEvent = "leaveTeamResult";
    public const string ChatLogEvent = "chatlog";
    public const string ChatEvent = "chat";
    public const string DeleteChatEvent = "deleteChat";
    public const string KickEvent = "kick";
    public const string RankEvent = "rank";
    public const string JoinPrivateTeamResultEvent = "joinPrivateTeamResult";

    /// <summary>Why the server has refused an event of somebody who is not in that team, or not high enough.</summary>
    public const string NotAuthorized = "not authorized";

    public const string RequestHeartEvent = "requestHeart";
    public const string SendHeartEvent = "sendHeart";
    public const string HeartReceiveEvent = "heartReceive";
    public const string RaiseHeartCountEvent = "raiseHeartCount";
    public const string CheckHeartMessageEvent = "checkHeartMessage";
    public const string HeartMessageEvent = "heartMessage";
    public const string HeartMessageReceiveEvent = "heartMessageReceive";
    /// <summary>
    /// The names of these two say Request, but the values do not.
    /// </summary>
    public const string SendGiftRequestEvent = "sendGift";
    public const string ReceiveGiftRequestEvent = "receiveGift";

    /// <summary>
    /// The letters from here on are the type of a line, and the converter compares them exactly,
    /// including their case.
    /// </summary>
    public const string NormalMessageType = "n";
    public const string SystemMessageType = "s";
    public const string HeartMessageType = "h";
    public const string JoinMessageType = "j";
    /// <summary>
    /// Kicking has three words: "kick" is the event, "k" the type of a line and "kicked" its
    /// subtype.
    /// </summary>
    public const string KickMessageType = "k";
    public const string EventMessageType = "e";
    public const string GiftMessageType = "g";
    /// <summary>
    /// Written for a type without a code. The converter has no row for it, so it reads back as
    /// None.
    /// </summary>
    public const string UnknownMessageType = " ";

    /// <summary>
    /// A subtype is a code of its own beside the type: "join" means Join here, while the type "j"
    /// means JoinRequest.
    /// </summary>
    public const string JoinSubType = "join";
    public const string LeaveSubType = "leave";
    public const string KickedSubType = "kicked";
    public const string AcceptJoinSubType = "accept";
    public const string PromoteSubType = "promote";
    public const string DemoteSubType = "demote";
    public const string PremiumSubType = "premium";
    /// <summary>
    /// Written for a subtype that has no row in the converter.
    /// </summary>
    public const string DefaultSubType = "";
}
