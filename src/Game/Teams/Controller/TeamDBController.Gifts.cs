/*
 * Sends the player's gift requests and takes in the server's answers. Both requests first pass
 * RefusalForMembers, and only if it gives null does the connector send anything.
 */
namespace Cellora.Teams;

// Gifts in the chat. What the server makes of a request comes later, as one of the two gift events.
partial class TeamDBController
{
    public async Task<DBResult> SendGiftRequestAsync(string eventId, string subTypeName) => RefusalForMembers() ?? Sent(
        await R7NChatServerConnector.SendGiftRequestAsync(Band.MyTeamId, Band.MyUserId, Band.MyUserName, eventId, subTypeName));

    public async Task<DBResult> ReceiveGiftRequestAsync(string chatId, string giftId) =>
        RefusalForMembers() ?? Sent(await R7NChatServerConnector.ReceiveGiftRequestAsync(Band.MyUserId, chatId, giftId));

    public void OnSendGiftRequested(SendGiftRequestResponseData data)
    {
        Say($"OnSendGiftRequested : {data}");
        giftAnswered.ThrottleInvoke(data.success, data.message);
    }

    public void OnReceiveGiftRequested(ReceiveGiftRequestResponseData data)
    {
        Say($"OnReceiveGiftRequested : {data}");
        // A failed answer changes no line, and FindIndex gives -1 if the line has gone from the
        // chat. Otherwise a copy that can't be claimed again takes its place. In each case the
        // answer is passed on below.
        if (data.success && Chats.FindIndex(line => line.UId == data.chatId) is >= 0 and var index)
            Chats[index] = Chats[index] with { CanReceiveReward = false };
        giftReceiptAnswered.ThrottleInvoke(data.success, data.chatId, data.message);
    }
}
