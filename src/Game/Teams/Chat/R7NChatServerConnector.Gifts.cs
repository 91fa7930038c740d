using static Cellora.Teams.R7NChatConstants;

namespace Cellora.Teams;

// Lives and gifts that members give each other.
partial class R7NChatServerConnector
{
    const float HeartCheckCooldown = 3600;

    public static event Action<HeartData>? OnlineHeartReceived;

    /// <summary>The answer to <see cref="CheckHeartMessageAsync"/>.</summary>
    public static event Action<List<HeartData>>? OfflineHeartReceived;

    /// <summary>Who has asked for lives, and who has given one.</summary>
    public static event Action<string?, string?>? HeartCountRaised;

    public static event Action<ReceiveGiftRequestResponseData>? OnReceiveGiftRequested;

    public static event Action<SendGiftRequestResponseData>? OnSendGiftRequested;

    public static Task<bool> RequestHeartAsync(
        string? teamId, string? userId, string? userName, ChatType chatType, string? message)
    {
        ExpectSender(teamId, userId, userName);
        Assertion.Check(chatType == ChatType.HeartRequest, $"{Name} :: RequestHeartAsync : chatType is not HeartRequest");
        Expect(message);
        var type = R7NChatDataConverter.ConvertChatTypeToChatTypeString(chatType);
        return EmitStringAsJsonAsync(RequestHeartEvent, new RequestHeartData(teamId, type, userId, userName, message));
    }

    public static Task<bool> SendHeartAsync(string? teamId, string? requestUserId)
    {
        Expect(teamId);
        Expect(requestUserId);
        var heart = new HeartSendData(teamId, requestUserId, band?.MyUserId, band?.MyUserName, chatId: null);
        return EmitStringAsJsonAsync(SendHeartEvent, heart);
    }

    /// <summary>Asks for the lives that came while the player was away, at most once an hour.</summary>
    public static async Task<bool> CheckHeartMessageAsync(string? userId)
    {
        Expect(userId);
        return CanInvoke(nameof(CheckHeartMessageAsync), HeartCheckCooldown)
            && await EmitStringAsJsonAsync(CheckHeartMessageEvent, new HeartListRequestData(userId));
    }

    public static Task<bool> HeartMessageReceiveOk(string? userId)
    {
        Expect(userId);
        var request = new HeartMessageReceivedData(userId);
        Say($"HeartMessageReceiveOk request only : {request}");
        return EmitStringAsJsonAsync(HeartMessageReceiveEvent, request);
    }

    public static Task<bool> SendGiftRequestAsync(
        string? teamId, string? userId, string? userName, string? eventId, string? subType)
    {
        ExpectSender(teamId, userId, userName);
        Expect(eventId);
        Expect(subType);
        return EmitStringAsJsonAsync(SendGiftRequestEvent, new SendGiftRequestData(userId, teamId, userName, eventId, subType));
    }

    public static Task<bool> ReceiveGiftRequestAsync(string? userId, string? chatId, string? giftId)
    {
        Expect(userId);
        Expect(chatId);
        Expect(giftId);
        return EmitStringAsJsonAsync(ReceiveGiftRequestEvent, new ReceiveGiftRequestData(userId, chatId, giftId));
    }

    static void ListenToGifts(EventSocket socket)
    {
        socket.On(HeartReceiveEvent, OnHeartReceived);
        socket.On(RaiseHeartCountEvent, OnRaiseHeartCountEvent);
        socket.On(HeartMessageEvent, OnHeartMessageEvent);
        socket.On(ReceiveGiftRequestEvent, OnReceiveGiftRequestEvent);
        socket.On(SendGiftRequestEvent, OnSendGiftRequestEvent);
    }

    static void OnHeartReceived(HeartReceivedData data)
    {
        if (HearsAsMember())
            OnlineHeartReceived.Raise(new("", "", data.userName));
    }

    static void OnRaiseHeartCountEvent(RaiseHeartCountReceivedData data)
    {
        if (HearsAsMember())
            HeartCountRaised.Raise(data.requestUserId, data.senderUserId);
    }

    static void OnHeartMessageEvent(List<HeartData>? hearts)
    {
        Say("OnHeartMessageEvent response");
        OfflineHeartReceived.Raise(hearts ?? []);
    }

    static void OnReceiveGiftRequestEvent(ReceiveGiftRequestResponseData data)
    {
        Say($"OnReceiveGiftRequestEvent, data : {data}");
        OnReceiveGiftRequested.Raise(data);
    }

    static void OnSendGiftRequestEvent(SendGiftRequestResponseData data)
    {
        Say($"OnSendGiftRequestEvent, data : {data}");
        OnSendGiftRequested.Raise(data);
    }
}
