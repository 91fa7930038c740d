/*
 * Translates chat lines from the server into the game's messages, and the codes for type and
 * subtype in both directions. Two tables hold the pairs, and the four small methods search them
 * from one side or the other. A search without a match yields an empty row, from which the
 * fallback values come.
 */
using static Cellora.Teams.R7NChatConstants;

namespace Cellora.Teams;

/// <summary>Between the server's lines and codes, and the game's. A code that we don't know is <c>None</c>.</summary>
static class R7NChatDataConverter
{
    /// <summary>
    /// Each type and each code may stand here only once, because a search stops at the first match
    /// and a second row would never be reached.
    /// </summary>
    static readonly (ChatType Type, string Code)[] types =
    [
        (ChatType.Normal, NormalMessageType),
        (ChatType.System, SystemMessageType),
        (ChatType.HeartRequest, HeartMessageType),
        (ChatType.JoinRequest, JoinMessageType),
        (ChatType.Kicked, KickMessageType),
        (ChatType.Event, EventMessageType),
        (ChatType.Gift, GiftMessageType),
    ];

    static readonly (ChatSubType Type, string Code)[] subTypes =
    [
        (ChatSubType.Join, JoinSubType),
        (ChatSubType.Leave, LeaveSubType),
        (ChatSubType.Kicked, KickedSubType),
        (ChatSubType.AcceptJoin, AcceptJoinSubType),
        (ChatSubType.Promote, PromoteSubType),
        (ChatSubType.Demote, DemoteSubType),
        (ChatSubType.Premium, PremiumSubType),
    ];

    [Guarded]
    public static ChatMessage ConvertChatLogDataToChatMessage(ChatLogData chatLog)
    {
        var type = ConvertChatTypeStringToChatType(chatLog.type);
        // Only the type is checked. A subtype of None is allowed, since a line may come without
        // one.
        Assertion.Check(
            type != ChatType.None, "R7NChatDataConverter :: ConvertChatLogDataToChatMessage : ChatType is not expected type");
        // A missing list of senders becomes an empty one, so that readers can count it without a
        // check for null. A missing time becomes the default value.
        return new()
        {
            SendTime = chatLog.createdAt ?? default,
            UId = chatLog._id,
            SenderId = chatLog.userId,
            TeamId = chatLog.teamId,
            Sender = chatLog.userName,
            Message = chatLog.context,
            Type = type,
            SubType = ConvertChatSubTypeStringToChatSubType(chatLog.subType),
            HeartSenderIdList = chatLog.senders ?? [],
            GiftId = chatLog.giftId,
            CanReceiveReward = chatLog.canReceiveReward,
            Reward = chatLog.reward,
        };
    }

    /// <summary>
    /// "n" gives Normal. For null or a code without a row, Array.Find returns the default tuple,
    /// whose type is None.
    /// </summary>
    public static ChatType ConvertChatTypeStringToChatType(string? code) => Array.Find(types, row => row.Code == code).Type;

    public static ChatSubType ConvertChatSubTypeStringToChatSubType(string? code) =>
        Array.Find(subTypes, row => row.Code == code).Type;

    /// <summary>
    /// Here the default tuple has a null code, which the fallback replaces: HeartRequest gives "h",
    /// None gives the unknown type.
    /// </summary>
    public static string ConvertChatTypeToChatTypeString(ChatType type) =>
        Array.Find(types, row => row.Type == type).Code ?? UnknownMessageType;

    /// <summary>
    /// None has no row, so it is written as the default subtype.
    /// </summary>
    public static string ConvertChatSubTypeToChatSubTypeString(ChatSubType subType) =>
        Array.Find(subTypes, row => row.Type == subType).Code ?? DefaultSubType;
}
