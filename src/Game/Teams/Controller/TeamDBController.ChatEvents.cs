/*
 * Turns the chat connector's events into changes of the player's chat and team state. ListenToChat
 * attaches the handlers and StopListeningToChat detaches them. Handlers for lines edit Chats and
 * then pass it to chatChanged, while those for kicks, invitations, ranks and refusals only start a
 * refresh of the team data and don't wait for it. Typed lines that are still unheard are settled
 * here too, by the server's repeat or by a connection's first log.
 */
namespace Cellora.Teams;

// What the chat server says.
partial class TeamDBController
{
    public void OnSocketStatusChanged(SocketStatusEvent value)
    {
        Say($"OnSocketStatusChanged : {value}");
        switch (value)
        {
            case SocketStatusEvent.Connected:
                if (Band.EnableHeartSystem)
                    R7NChatServerConnector.CheckHeartMessageAsync(Band.MyUserId).Forget();
                // The rooms are entered without waiting, so whoever hears the event below can't
                // count on the log being there.
                ConnectChatRoom();
                OnSocketConnectedAction.Raise();
                break;
            case SocketStatusEvent.Disconnected:
                // The unheard lines are kept, for the next connection's first log has to settle
                // them.
                R7NChatServerConnector.ClearAllCache();
                OnSocketDisconnectedAction.Raise();
                break;
            // Reconnected matches no case and passes with the log entry alone. A value unknown to
            // this switch throws.
            case not SocketStatusEvent.Reconnected:
                throw new ArgumentOutOfRangeException(nameof(value));
        }
    }

    /// <summary>A line that the log has brought already is not added again.</summary>
    public void OnChatMessageAdded(ChatMessage chatMessage)
    {
        // Comes before the checks below, so a repeat counts as heard even if the line is then
        // dropped as known or restricted. One repeat strikes off one entry: "hi" typed twice needs
        // two.
        if (IsOwnLine(chatMessage))
            unheardLines.Remove(chatMessage.Message);
        if (!Holds(!string.IsNullOrEmpty(chatMessage.UId), "OnChatMessageAdded chatMessage.UId can't be null")
            || (chatMessage.Type == ChatType.Normal && IsChatRestrictedByAge)
            || Knows(chatMessage))
            return;

        Say($"OnChatMessageAdded message: {chatMessage.Message}");
        Chats.Add(chatMessage);
        chatChanged.ThrottleInvoke(Chats);
    }

    public void OnChatMessageListUpdated(List<ChatMessage>? chatMessages)
    {
        if (!Holds(chatMessages != null, "OnChatMessageListUpdated : chatMessages can't be null"))
            return;
        // Later logs skip this, so HasChatLog must still be false while the first one is handled.
        if (!R7NChatServerConnector.HasChatLog) // the first of this connection
        {
            // A line already in Chats can't vouch for a newer one with the same text. If "hi" is
            // known as id 1 and was typed again, a log with only id 1 leaves one entry, and
            // hasLostLine becomes true; with a new id 2 as well, none is left. It stays true until
            // TakeLostLine is called.
            foreach (var line in chatMessages!.Where(line => IsOwnLine(line) && !Knows(line)))
                unheardLines.Remove(line.Message);
            (unheardLines, hasLostLine) = ([], hasLostLine || unheardLines.Count > 0);
        }
        // Must come last, because it replaces the Chats that Knows has just searched.
        ShowLines(chatMessages!);
    }

    public void OnChatMessageRemoved(string? chatId)
    {
        if (!Holds(!string.IsNullOrEmpty(chatId), "OnChatMessageRemoved : chatId can't be null or empty"))
            return;

        // An unknown id removes nothing, and chatChanged is still told.
        var removed = Chats.RemoveAll(line => line.UId == chatId);
        Say($"OnChatMessageRemoved chatId: {chatId}, removeCount:{removed}");
        chatChanged.ThrottleInvoke(Chats);
    }

    /// <summary>It is the player who was kicked. The connector has left the room by now.</summary>
    public void OnKickedRequested(string? kickedUserId)
    {
        if (!Holds(!string.IsNullOrEmpty(kickedUserId), "OnKickedRequested : kickedUserId is null or empty"))
            return;

        Say($"OnKickedRequested kickedUserId: {kickedUserId}");
        RefreshAsTeamless().Forget();
    }

    public void OnTeamInvited(string? teamId)
    {
        if (!Holds(!string.IsNullOrEmpty(teamId), "OnTeamInvited : teamId can't be null or empty"))
            return;

        Say($"OnTeamInvited teamId: {teamId}");
        // The id is only checked and logged; the invitation itself has to come with the player's
        // data.
        UpdateMyInfoAsync().Forget();
    }

    /// <summary>The player may ask that team again.</summary>
    public void OnJoinDeclined() => UpdateMyInfoAsync().Forget();

    /// <summary>The chat shows open requests only to those who may answer them.</summary>
    public void OnRankChanged() => UpdateMyInfoAsync().Forget();

    /// <summary>They may have left the team in another game. Here the chat would swallow their lines.</summary>
    public void OnRightRefused() => UpdateMyInfoAsync().Forget();

    /// <summary>
    /// Takes the list over without copying it, so the age filter changes the caller's list too.
    /// OnHeartCountRaised passes Chats itself.
    /// </summary>
    void ShowLines(List<ChatMessage> lines)
    {
        if (IsChatRestrictedByAge)
            lines.RemoveAll(static line => line.Type == ChatType.Normal);
        Say($"OnChatMessageListUpdated count: {lines.Count}");
        Chats = lines;
        chatChanged.ThrottleInvoke(Chats);
    }

    /// <summary>
    /// System lines in the player's name don't count, as only typed ones are in unheardLines.
    /// </summary>
    bool IsOwnLine(ChatMessage line) => line.Type == ChatType.Normal && line.SenderId == Band.MyUserId;

    bool Knows(ChatMessage line) => Chats.Exists(known => known.UId == line.UId);

    /// <summary>
    /// A second call without StopListeningToChat between them would make each event run its handler
    /// twice.
    /// </summary>
    void ListenToChat()
    {
        R7NChatServerConnector.RightRefused += OnRightRefused;
        R7NChatServerConnector.OnlineHeartReceived += OnOnlineHeartReceived;
        R7NChatServerConnector.OfflineHeartReceived += OnOfflineHeartReceived;
        R7NChatServerConnector.KickedRequested += OnKickedRequested;
        R7NChatServerConnector.RankChanged += OnRankChanged;
        R7NChatServerConnector.TeamInvited += OnTeamInvited;
        R7NChatServerConnector.JoinDeclined += OnJoinDeclined;
        R7NChatServerConnector.ChatMessageAdded += OnChatMessageAdded;
        R7NChatServerConnector.ChatMessageDeleted += OnChatMessageRemoved;
        R7NChatServerConnector.ChatMessageListUpdated += OnChatMessageListUpdated;
        R7NChatServerConnector.HeartCountRaised += OnHeartCountRaised;
        R7NChatServerConnector.SocketStatusChanged += OnSocketStatusChanged;
        R7NChatServerConnector.OnReceiveGiftRequested += OnReceiveGiftRequested;
        R7NChatServerConnector.OnSendGiftRequested += OnSendGiftRequested;
    }

    /// <summary>
    /// Must mirror ListenToChat: a handler left out here would go on changing this controller's
    /// state.
    /// </summary>
    void StopListeningToChat()
    {
        R7NChatServerConnector.RightRefused -= OnRightRefused;
        R7NChatServerConnector.OnlineHeartReceived -= OnOnlineHeartReceived;
        R7NChatServerConnector.OfflineHeartReceived -= OnOfflineHeartReceived;
        R7NChatServerConnector.KickedRequested -= OnKickedRequested;
        R7NChatServerConnector.RankChanged -= OnRankChanged;
        R7NChatServerConnector.TeamInvited -= OnTeamInvited;
        R7NChatServerConnector.JoinDeclined -= OnJoinDeclined;
        R7NChatServerConnector.ChatMessageAdded -= OnChatMessageAdded;
        R7NChatServerConnector.ChatMessageDeleted -= OnChatMessageRemoved;
        R7NChatServerConnector.ChatMessageListUpdated -= OnChatMessageListUpdated;
        R7NChatServerConnector.HeartCountRaised -= OnHeartCountRaised;
        R7NChatServerConnector.SocketStatusChanged -= OnSocketStatusChanged;
        R7NChatServerConnector.OnReceiveGiftRequested -= OnReceiveGiftRequested;
        R7NChatServerConnector.OnSendGiftRequested -= OnSendGiftRequested;
    }
}
