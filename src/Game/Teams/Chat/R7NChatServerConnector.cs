using System.Runtime.CompilerServices;

namespace Cellora.Teams;

/// <summary>
/// The one connection to the chat server, for the team controller. A request answers true when its event has gone to the
/// connection; what the server makes of it comes back as an event. Everything happens on the main thread.
/// </summary>
[Guarded]
static partial class R7NChatServerConnector
{
    const string Name = nameof(R7NChatServerConnector);

    static readonly Dictionary<string, double> LastCallTimes = [];
    static SocketManager? socketManager;
    static Band? band;
    static float? timeoutSec;
    static bool registered;
    static bool connecting;
    static bool disconnecting;

    static R7NChatServerConnector() => App.Resetting += Forget;

    public static event Action<SocketStatusEvent>? SocketStatusChanged;

    /// <summary>The player may not do in their team's room what the game has just tried.</summary>
    public static event Action? RightRefused;

    public static bool Initialized => band != null;

    public static bool Connected => socketManager?.State == SocketState.Open;

    static bool HasTeam => !string.IsNullOrWhiteSpace(band?.MyTeamId);

    static float TimeoutSec => timeoutSec ??= BandConfig.TimeOutSecond;

    /// <summary>The messages on the way into a team's chat come several to a frame.</summary>
    public static void WarmUp() => Json.WarmUp(
        new ConnectResponse(), new RequestInfoResponseData(), new SendInfo(), new EnterTeamChatRequestData(),
        new EnterTeamResultResponseData(), new ChatLogRequestData(), new ChatLogData(), new ChatRequestData()).Forget();

    public static void Init(Band? band)
    {
        if (band == null)
        {
            Say("Init failed, band is null");
            throw new ArgumentException("band is null");
        }
        Say($"Init ChatServerURL : {band.ChatServerURL}");
        R7NChatServerConnector.band = band;
    }

    /// <summary>After a false the connection goes on trying, and <see cref="SocketStatusChanged"/> tells of success.</summary>
    public static async Task<bool> ConnectAsync()
    {
        if (Connected)
        {
            Say("ConnectAsync : passed, already connected");
            return true;
        }
        if (connecting)
            return Warn("ConnectAsync : cancelled, already connecting");
        if (band?.ChatServerURL == "")
            return false; // the chat is off
        if (!InitSocketIO())
            return false;

        connecting = true;
        try
        {
            var error = await WaitFor(static () => Connected);
            return error == null || Warn($"ConnectAsync, error : {error}");
        }
        finally { connecting = false; }
    }

    /// <summary>Has closed the connection when it returns: at the program's end nobody would wait for it.</summary>
    public static Task<bool> DisconnectAsync() => Task.FromResult(Disconnect());

    /// <summary>Waits until the server knows who we are. Events go out in the order of the calls, awaited or not.</summary>
    public static async Task<bool> EmitStringAsJsonAsync(string eventType, object objectData)
    {
        if (socketManager is not { } manager)
            return false;

        Say($"EmitStringAsJSONAsync eventType:{eventType}");
        var error = await WaitFor(static () => Connected && registered);
        if (error == null && !manager.Socket.Emit(eventType, objectData))
            error = "The connection has not taken it.";
        return error == null || Warn($"EmitStringAsJSONAsync eventType:{eventType}, error:{error}");
    }

    /// <summary>True once in so many seconds of real time, whatever becomes of the caller's work.</summary>
    public static bool CanInvoke(string name, float cooldown)
    {
        if (LastCallTimes.TryGetValue(name, out var last) && Clock.RealTime - last < cooldown)
            return false;
        LastCallTimes[name] = Clock.RealTime;
        return true;
    }

    public static void ClearAllCache()
    {
        registered = false;
        ClearTeamChatCache();
    }

    /// <returns>Whether there is a connection to wait for. If not, the log says why.</returns>
    static bool InitSocketIO()
    {
        if (band == null)
            return Warn("InitSocketIO must be called after Init");
        if (socketManager != null)
            return !Warn("InitSocketIO socketManager is not null");
        if (string.IsNullOrEmpty(band.MyUserId))
            return Warn("InitSocketIO UserId is null or empty");

        socketManager = new(new Uri($"{band.ChatServerURL}/socket/"), new SocketIOPacketParser(), TimeoutSec);
        var socket = socketManager.Socket;
        socket.On(SocketEventNames.Connect, OnConnected);
        socket.On(SocketEventNames.Disconnect, OnDisconnected);
        socket.On(SocketEventNames.Error, OnError);
        socket.On(R7NChatConstants.RequestInfoEvent, OnRequestInfoEvent);
        ListenToChat(socket);
        ListenToGifts(socket);
        socketManager.Open();
        return true;
    }

    static bool Disconnect()
    {
        if (socketManager == null)
        {
            Say("DisconnectAsync : passed, already disconnected");
            return true;
        }
        if (disconnecting)
            return Warn("DisconnectAsync : cancelled, already disconnecting");

        disconnecting = true;
        DisposeSocketIO();
        disconnecting = false;
        return socketManager == null || Warn("DisconnectAsync, error : The connection could not be closed.");
    }

    static void DisposeSocketIO()
    {
        socketManager?.Close();
        socketManager = null;
    }

    static void OnConnected(ConnectResponse response)
    {
        Assertion.Check(!string.IsNullOrEmpty(response.sid), $"{Name} :: OnConnected : sid is null");
        Say($"OnConnected sid : {response.sid}");
        SocketStatusChanged.Raise(SocketStatusEvent.Connected);
    }

    static void OnDisconnected()
    {
        Say("OnDisconnected");
        ClearAllCache(); // here, because the controller has stopped listening when it closes the connection itself
        SocketStatusChanged.Raise(SocketStatusEvent.Disconnected);
    }

    static void OnError(SocketFailure error)
    {
        Warn($"OnError, {(error.code == 0 ? "Not Critical error" : "error")} : {error}");
        if (HasTeam && error.message == R7NChatConstants.NotAuthorized)
            RightRefused.Raise();
    }

    static void OnRequestInfoEvent(EventSocket socket, RequestInfoResponseData data)
    {
        Say($"OnRequestInfoEvent cid : {data.cid}");
        Assertion.Check(!string.IsNullOrEmpty(data.cid), $"{Name} :: OnRequestInfoEvent : cid is null");
        if (socket.Emit(R7NChatConstants.ResponseInfoEvent, new SendInfo(band!.MyUserId, band.AccessToken)))
            registered = true;
        else
            Warn("OnRequestInfoEvent error : The connection has not taken the answer.");
    }

    /// <returns>Nothing when it is so, else why the wait has ended. The limit is game time.</returns>
    static async Task<string?> WaitFor(Func<bool> isSo)
    {
        var (manager, end) = (socketManager, Clock.Time + TimeoutSec);
        await Frames.Until(() => isSo() || Clock.Time >= end || manager == null || socketManager != manager);
        return isSo() ? null : Clock.Time >= end ? "The time has run out." : "There is no connection.";
    }

    /// <summary>Only logs: the request goes out all the same.</summary>
    static void Expect(
        string? text, [CallerArgumentExpression(nameof(text))] string argument = "", [CallerMemberName] string request = "") =>
        Assertion.Check(!string.IsNullOrEmpty(text), $"{Name} :: {request} : {argument} is null or empty");

    static void ExpectSender(string? teamId, string? userId, string? userName, [CallerMemberName] string request = "")
    {
        Expect(teamId, request: request);
        Expect(userId, request: request);
        Expect(userName, request: request);
    }

    /// <summary>For the events that concern only members. Without a team they aren't even logged.</summary>
    static bool HearsAsMember([CallerMemberName] string handler = "")
    {
        if (HasTeam)
            Say($"{handler} response");
        return HasTeam;
    }

    static bool HasBand([CallerMemberName] string request = "")
    {
        Assertion.Check(band != null, $"{Name} :: {request} : band is null");
        return band != null;
    }

    static void Say(string line) => R7NLogger.Log($"{Name} :: {line}");

    /// <returns>False, for the request that fails with it.</returns>
    static bool Warn(string line)
    {
        R7NLogger.LogWarning($"{Name} :: {line}");
        return false;
    }

    static void Forget()
    {
        (SocketStatusChanged, RightRefused) = (null, null);
        (ChatMessageAdded, ChatMessageListUpdated, TeamInvited, JoinDeclined) = (null, null, null, null);
        (ChatMessageDeleted, KickedRequested, RankChanged) = (null, null, null);
        (OnlineHeartReceived, OfflineHeartReceived, HeartCountRaised) = (null, null, null);
        (OnReceiveGiftRequested, OnSendGiftRequested) = (null, null);
        DisposeSocketIO();
        ClearAllCache();
        LastCallTimes.Clear();
        (band, timeoutSec, connecting, disconnecting) = (null, null, false, false);
    }
}
