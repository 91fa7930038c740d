using System.Runtime.CompilerServices;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>
/// All that the screens know of teams: it keeps the player's team and its chat, talks to both servers, and tells what has
/// changed. An operation never throws, and checks no rank: the server decides who may do what.
/// </summary>
[Guarded]
sealed partial class TeamDBController : Singleton<TeamDBController>, IApplicationEventListener
{
    const string Name = nameof(TeamDBController);

    /// <summary>Seconds in which changes are gathered before the screens hear of them.</summary>
    const float EventDelay = 0.1f;

    readonly ThrottleAction<List<ChatMessage>> chatChanged = new(EventDelay);
    readonly ThrottleAction<User, Team> myDataChanged = new(EventDelay);
    readonly ThrottleAction<bool> connectionChanged = new(EventDelay);
    readonly ThrottleAction<bool, string?, string?> giftReceiptAnswered = new(EventDelay);
    readonly ThrottleAction<bool, string?> giftAnswered = new(EventDelay);

    List<string> pendingTeamIdList = [];
    bool localInitialized;
    Band? band;

    static TeamDBController() => App.Resetting += () => (OnSocketConnectedAction, OnSocketDisconnectedAction) = (null, null);

    public static event Action? OnSocketConnectedAction;

    public static event Action? OnSocketDisconnectedAction;

    public static ThrottleAction<List<ChatMessage>> OnMyChatValueChanged => Instance.chatChanged;

    /// <summary>The only one that is raised without delay.</summary>
    public static ThrottleAction<User, Team> OnMyDataValueChanged => Instance.myDataChanged;

    /// <summary>Whether the network is there, not whether the chat is.</summary>
    public static ThrottleAction<bool> OnConnectionChanged => Instance.connectionChanged;

    /// <summary>Success, the gift's chat line, and the server's words.</summary>
    public static ThrottleAction<bool, string?, string?> OnReceiveGiftRequestedAction => Instance.giftReceiptAnswered;

    public static ThrottleAction<bool, string?> OnSendGiftRequestedAction => Instance.giftAnswered;

    /// <summary>In the order in which they came.</summary>
    public List<ChatMessage> Chats { get; set; } = [];

    public Team TeamData { get; set; }

    public User MyData => band?.GetUserData() ?? default;

    public bool IsOpen => band?.IsOpen ?? false;

    public bool IsSocketConnected => R7NChatServerConnector.Connected;

    /// <summary>The network's last verdict. The first comes a frame after <see cref="Initialize"/>.</summary>
    public bool IsConnected { get; set; }

    public bool Initialized => localInitialized && TaloranHelper.IsReady;

    public bool IsTeamDBValid => IsConnected && Initialized;

    public TeamDBTestOption TestOption { get; set; }

    public int CallbackOrder => 0;

    /// <summary>The game's hooks, or plain ones until it has handed its own.</summary>
    Band Band => band ?? (field ??= new());

    /// <summary>The clock of the caches, which no tester's jump in time moves.</summary>
    public static DateTime GetServerTime() => ServerTime.Instance.GetServerTime(withoutJump: true);

    /// <summary>Opens no chat connection: that is <see cref="ManuallyConnectSocketAsync"/>. A second call does nothing.</summary>
    public void Initialize(Band? band)
    {
        if (localInitialized)
            return;

        this.band = band;
        Assertion.Check(band != null, $"{Name} :: Initialize : band is null");
        R7NChatServerConnector.Init(band);
        GlobalNetworkChecker.SetCheckerWithEngineDefault(maxTryCount: 5, tryInterval: 2, reachableInterval: 600);
        ListenToChat();
        GlobalNetworkChecker.OnNetworkStateChanged += OnNetworkStateChanged;
        accountId = TaloranHelper.UserId;
        TaloranHelper.OnCompleteInit += OnSignedIn;
        TaloranHelper.OnCompleteSocialLogin += OnSignedIn;
        ApplicationEventHelper.AddListener(this);
        localInitialized = true;
    }

    public void Clear()
    {
        if (!localInitialized)
            return;

        GlobalNetworkChecker.OnNetworkStateChanged -= OnNetworkStateChanged;
        TaloranHelper.OnCompleteInit -= OnSignedIn;
        TaloranHelper.OnCompleteSocialLogin -= OnSignedIn;
        StopListeningToChat();
        R7NChatServerConnector.DisconnectAsync().Forget();
        ApplicationEventHelper.RemoveListener(this);
        Chats.Clear();
        (IsConnected, TeamData, localInitialized) = (false, default, false);
    }

    public Band GetBand() => Band;

    public string GetTeamBadgeSpriteKey(int badgeIndex) => Band.GetTeamBadgeSpriteKey(badgeIndex);

    public string GetTeamCreatePriceText() => Band.GetTeamCreatePriceText();

    public string GetUnlockText() => Band.GetUnlockText();

    public bool HasTeam() => !string.IsNullOrWhiteSpace(TeamData.UId);

    /// <summary>Whether the player has asked to join that team, and still waits.</summary>
    public bool IsPendingTeamId(string? teamId) => teamId != null && pendingTeamIdList.Contains(teamId);

    public void ClearTeamData() => TeamData = new() { Members = [], BlackList = [], MetaData = [] };

    public void SendLogForTeamRewardAction(string teamRewardEvent) => Report(TeamLogAction.Team_reward, teamRewardEvent);

    public void OnNetworkStateChanged(bool reachable)
    {
        IsConnected = reachable;
        connectionChanged.ThrottleInvoke(reachable);
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused) { }

    public void OnApplicationQuit() => Clear();

    /// <summary>Why an operation that needs a team can't begin; nothing when it can.</summary>
    [NonTryCatchable]
    DBErrorCode? RefusalForMembers() =>
        !IsTeamDBValid ? DBErrorCode.NoInternetConnection : HasTeam() ? null : DBErrorCode.UserNotJoinTeam;

    void Report(TeamLogAction action, string? actionFrom = null) => TeamLogHelper.SendTeamLog(action, TeamData, actionFrom);

    /// <summary>Only logs: the request goes out all the same, and the server decides.</summary>
    static void Expect(
        string? text, [CallerArgumentExpression(nameof(text))] string argument = "", [CallerMemberName] string operation = "") =>
        Assertion.Check(!string.IsNullOrEmpty(text), $"{Name} :: {operation} :: {argument} is null or empty");

    /// <summary>Complains if it isn't so.</summary>
    static bool Holds(bool condition, string complaint)
    {
        Assertion.Check(condition, $"{Name} :: {complaint}");
        return condition;
    }

    static void Say(FormattableString line) => R7NLogger.Log($"{Name} :: {FormattableString.Invariant(line)}");

    static void Warn(string line) => R7NLogger.LogWarning($"{Name} :: {line}");
}
