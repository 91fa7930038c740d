using System.Text.Json;
using static Cellora.Teams.R7NChatConstants;
using static Cellora.Teams.R7NChatDataConverter;

namespace Cellora.Teams;

// Rooms and their lines.
partial class R7NChatServerConnector
{
    static readonly List<string> enteredTeams = [];

    /// <summary>A new line of the player's team.</summary>
    public static event Action<ChatMessage>? ChatMessageAdded;

    /// <summary>The whole log, oldest first.</summary>
    public static event Action<List<ChatMessage>>? ChatMessageListUpdated;

    /// <summary>The team of that id has taken the player in.</summary>
    public static event Action<string?>? TeamInvited;

    /// <summary>A team has declined the player's request to join.</summary>
    public static event Action? JoinDeclined;

    public static event Action<string?>? ChatMessageDeleted;

    /// <summary>The player was kicked. It carries their own id.</summary>
    public static event Action<string?>? KickedRequested;

    /// <summary>The leader has made the player a co-leader, or a member again.</summary>
    public static event Action? RankChanged;

    /// <summary>The log has come on this connection, and <see cref="ChatMessageListUpdated"/> has told of it.</summary>
    public static bool HasChatLog { get; private set; }

    public static IReadOnlyList<string> EnteredTeamList => enteredTeams;

    public static void ClearTeamChatCache()
    {
        HasChatLog = false;
        enteredTeams.Clear();
    }

    public static async Task<bool> EnterTeamChatAsync(string? teamId, bool isForceEnter = false)
    {
        if (string.IsNullOrEmpty(teamId))
            return Warn("EnterTeamChatAsync Rejected, teamId is null or empty");
        if (!isForceEnter && enteredTeams.Contains(teamId))
        {
            Say("EnterTeamChatAsync already entered");
            return true;
        }
        if (!HasBand())
            return false;

        var request = new EnterTeamChatRequestData(teamId, band!.MyUserId, band.MyUserName);
        var isSent = await EmitStringAsJsonAsync(EnterTeamChatEvent, request);
        if (isSent)
            enteredTeams.Add(teamId);
        return isSent;
    }

    public static async Task<bool> LeaveTeamChatAsync(string? teamId)
    {
        Expect(teamId);
        if (teamId == null || !enteredTeams.Contains(teamId))
            return true;

        var request = new LeaveTeamChatRequestData(teamId, band!.MyUserId, band.MyUserName);
        var isSent = await EmitStringAsJsonAsync(LeaveTeamChatEvent, request);
        if (isSent)
            enteredTeams.Remove(teamId);
        return isSent;
    }

    /// <summary>Unless forced, it asks only while no log has come on this connection.</summary>
    public static async Task<bool> RequestAllChatLogAsync(string? teamId, bool forceRequest = false)
    {
        Expect(teamId);
        if (string.IsNullOrEmpty(teamId) || (HasChatLog && !forceRequest))
            return false;
        return await EmitStringAsJsonAsync(ChatLogEvent, new ChatLogRequestData(teamId, band?.MyUserId));
    }

    /// <param name="userId">The player's own, but for the line that accepts a new member: that is in the member's name.</param>
    public static Task<bool> SendChatAsync(
        string? teamId, string? userId, string? userName, ChatType chatType, string? message, ChatSubType chatSubType = default)
    {
        ExpectSender(teamId, userId, userName);
        Assertion.Check(chatType != ChatType.None, $"{Name} :: SendChatAsync : chatType is None");
        Expect(message);
        var (type, subType) = (ConvertChatTypeToChatTypeString(chatType), ConvertChatSubTypeToChatSubTypeString(chatSubType));
        return EmitStringAsJsonAsync(ChatEvent, new ChatRequestData(teamId, type, subType, userId, userName, message));
    }

    public static Task<bool> DeleteChatAsync(string? teamId, string? chatId)
    {
        Expect(teamId);
        Expect(chatId);
        return EmitStringAsJsonAsync(DeleteChatEvent, new DeleteChatRequestData(teamId, chatId));
    }

    public static Task<bool> KickAsync(string? teamId, string? kickedUserId)
    {
        Expect(teamId);
        Expect(kickedUserId);
        return EmitStringAsJsonAsync(KickEvent, new KickRequestData(teamId, kickedUserId));
    }

    public static Task<bool> ResponsePrivateTeamEnterAsync(string? teamId, string? requestUserId, bool result)
    {
        Expect(teamId);
        Expect(requestUserId);
        return EmitStringAsJsonAsync(JoinPrivateTeamResultEvent, new JoinPrivateTeamResultRequest(teamId, result, requestUserId));
    }

    static void ListenToChat(EventSocket socket)
    {
        socket.On(EnterTeamResultEvent, OnEnterTeamResultEvent);
        socket.On(LeaveTeamResultEvent, OnLeaveTeamResultEvent);
        socket.On(ChatLogEvent, OnChatLogEvent);
        socket.On(ChatEvent, OnChatEvent);
        socket.On(DeleteChatEvent, OnDeleteChatEvent);
        socket.On(KickEvent, OnKickEvent);
        socket.On(RankEvent, OnRankEvent);
        socket.On(JoinPrivateTeamResultEvent, OnJoinPrivateTeamResultEvent);
    }

    static void OnEnterTeamResultEvent(EnterTeamResultResponseData data) =>
        Say($"OnEnterTeamResultEvent isSuccess:{data.result}");

    static void OnLeaveTeamResultEvent(LeaveTeamResultResponseData data)
    {
        Say($"OnLeaveTeamResultEvent isSuccess: {data.result}");
        ClearTeamChatCache();
    }

    static void OnChatLogEvent(List<ChatLogData>? chatLogDataList)
    {
        Say("OnChatLogEvent response");
        Assertion.Check(chatLogDataList != null, $"{Name} :: OnChatLogEvent : chatLogDataList is null");
        if (chatLogDataList == null)
            return;

        var messages = new List<ChatMessage>();
        try
        {
            foreach (var line in chatLogDataList)
                messages.Add(ConvertChatLogDataToChatMessage(line.WithStoredSenders()));
        }
        catch (JsonException failure) // the lines before it are still worth showing
        {
            Assertion.Check(false, $"{Name}::OnChatLogEvent Exception Occured:{failure.Message}");
        }
        ChatMessageListUpdated.Raise(messages);
        HasChatLog = true;
    }

    static void OnChatEvent(ChatLogData data)
    {
        Say("OnChatReceived response");
        var message = ConvertChatLogDataToChatMessage(data);
        if (HasTeam && message.TeamId == band!.MyTeamId)
            ChatMessageAdded.Raise(message);
        else if (!HasTeam && message.Type == ChatType.System && message.SenderId == band!.MyUserId)
            TeamInvited.Raise(message.TeamId);
    }

    static void OnDeleteChatEvent(DeleteChatResponseData data)
    {
        if (HearsAsMember())
            ChatMessageDeleted.Raise(data.chatId);
    }

    static void OnKickEvent(KickData data)
    {
        if (!HearsAsMember() || data.userId != band!.MyUserId)
            return;

        LeaveTeamChatAsync(band.MyTeamId).Forget(); // first: a room that we have forgotten can't be left
        ClearTeamChatCache();
        KickedRequested.Raise(band.MyUserId);
    }

    static void OnRankEvent(RankData data)
    {
        if (HearsAsMember() && data.userId == band!.MyUserId)
            RankChanged.Raise();
    }

    /// <summary>An acceptance has its own line in the chat.</summary>
    static void OnJoinPrivateTeamResultEvent(JoinPrivateTeamResultRequest data)
    {
        if (!HasTeam && !data.result)
            JoinDeclined.Raise();
    }
}
