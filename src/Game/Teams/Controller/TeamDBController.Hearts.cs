namespace Cellora.Teams;

// Lives that team mates ask for and give.
partial class TeamDBController
{
    /// <summary>With so many answers a request is met, and leaves the chat.</summary>
    const int HeartsPerRequest = 5;

    /// <summary>Seconds of game time in which the server should count a life that the player has given.</summary>
    const float HeartConfirmationTime = 2;

    bool isHeartRaised;

    /// <summary>That player's open request for lives; the empty message if they have none.</summary>
    public ChatMessage GetHeartMessage(string? userId) =>
        Chats.Find(line => line.Type == ChatType.HeartRequest && line.SenderId == userId);

    /// <summary>An earlier request goes only when the new one is on its way.</summary>
    public async Task<DBResult> RequestHeartAsync()
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;

        var (earlier, text) = (GetHeartMessage(Band.MyUserId), Band.GetHeartRequestSystemMessage(Band.MyUserName));
        if (!await R7NChatServerConnector.RequestHeartAsync(
                Band.MyTeamId, Band.MyUserId, Band.MyUserName, ChatType.HeartRequest, text))
            return DBErrorCode.TransactionFail;

        DeleteLine(earlier).Forget();
        Report(TeamLogAction.Ask_Lives);
        Band.AfterRequestHeart();
        return DBErrorCode.None;
    }

    public async Task<DBResult> SendHeartAsync(ChatMessage heartMessage)
    {
        if (RefusalForMembers() is { } refusal)
            return refusal;
        if (!await R7NChatServerConnector.SendHeartAsync(Band.MyTeamId, heartMessage.SenderId))
            return DBErrorCode.TransactionFail;

        await WaitUntilHeartIsCounted(heartMessage.SenderId);
        Band.HelpCount++;
        UploadMyTeamMemberMetaDataAsync().Forget();
        Report(TeamLogAction.Help);
        Band.AfterSendHeart();
        return DBErrorCode.None;
    }

    public void OnHeartCountRaised(string? requestUserId, string? senderUserId)
    {
        if (!Holds(!string.IsNullOrEmpty(requestUserId), "OnHeartCountRaised : requestUserId is null or empty")
            || !Holds(!string.IsNullOrEmpty(senderUserId), "OnHeartCountRaised : senderUserId is null or empty"))
            return;

        Say($"OnHeartCountRaised requestUserId:{requestUserId}, senderUserId: {senderUserId}");
        var index = Chats.FindIndex(line => line.Type == ChatType.HeartRequest && line.SenderId == requestUserId);
        if (index < 0)
            return;

        var helpers = Chats[index].HeartSenderIdList ?? [];
        if (senderUserId == Band.MyUserId)
        {
            Say($"OnHeartCountRaised : My heart raise request");
            isHeartRaised = true;
            if (helpers.Contains(senderUserId!))
                return; // the server was late, and we have counted it ourselves
        }

        helpers = [.. helpers, senderUserId!]; // a new list, by which the screen sees that the line has changed
        if (helpers.Count >= HeartsPerRequest)
            Chats.RemoveAt(index);
        else
            Chats[index] = Chats[index] with { HeartSenderIdList = helpers };
        ShowLines(Chats);
    }

    public void OnOnlineHeartReceived(HeartData heartData)
    {
        if (!Holds(!string.IsNullOrEmpty(heartData.senderName), "OnOnlineHeartReceived : senderName can't be null or empty"))
            return;

        Say($"OnOnlineHeartReceived senderName: {heartData.senderName}");
        Receive(heartData);
    }

    public void OnOfflineHeartReceived(List<HeartData>? heartDataList)
    {
        if (!Holds(heartDataList != null, "OnOfflineHeartReceived : heartDataList can't be null"))
            return;

        Say($"OnHeartReceived Received heart count: {heartDataList!.Count}");
        heartDataList.ForEach(Receive);
        if (heartDataList.Count > 0)
            R7NChatServerConnector.HeartMessageReceiveOk(Band.MyUserId).Forget();
    }

    /// <summary>Without the server's word we count the life ourselves, and enter the room anew.</summary>
    async Task WaitUntilHeartIsCounted(string? requestUserId)
    {
        isHeartRaised = false;
        var end = Clock.Time + HeartConfirmationTime;
        await Frames.Until(() => isHeartRaised || Clock.Time >= end);
        if (isHeartRaised)
            return;

        Warn("SendHeartAsync : TimeoutException");
        OnHeartCountRaised(requestUserId, Band.MyUserId);
        R7NChatServerConnector.EnterTeamChatAsync(Band.MyTeamId, isForceEnter: true).Forget();
    }

    /// <summary>A failure goes on to the caller, so that a life that wasn't granted isn't confirmed to the server.</summary>
    [NonTryCatchable]
    void Receive(HeartData heart)
    {
        Band.AfterReceiveHeart(heart.senderName);
        Band.AfterReceiveHeart(new Heart(heart._id, heart.userId, heart.senderName));
    }
}
