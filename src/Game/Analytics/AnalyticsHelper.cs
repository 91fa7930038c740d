namespace Cellora.Analytics;

/// <summary>
/// The one door for everything that the game reports about its player. No call waits for the network or throws. Events may be
/// logged from any thread; they answer false when they were not handed on, mostly for lack of consent.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class AnalyticsHelper
{
    /// <summary>For stages without a number.</summary>
    public const int NoLevel = int.MaxValue;

    public static int SenderCount => Manager.SenderCount;

    static AnalyticsManager Manager => AnalyticsManager.Instance;

    /// <summary>Called once, before the first scene.</summary>
    public static void BindEvents()
    {
        BackupHandler.BindEvents();
        Manager.BindEvents();
    }

    /// <summary>False when its service has a sender already.</summary>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.BeforeSceneLoad)]
    public static bool AddSender(IAnalyticsSender sender) => Manager.AddSender(sender);

    public static bool RemoveSender(IAnalyticsSender sender) => Manager.RemoveSender(sender);

    public static void SetLogInterval(int milliseconds) => Manager.SetLogInterval(milliseconds);

    public static void SetLogCountAtOnce(int count) => Manager.SetLogCountAtOnce(count);

    /// <summary>The services get the values as texts named "v1", "v2" and so on.</summary>
    public static bool LogEvent(string eventName, params object?[]? values) =>
        LogEvent(eventName, AnalyticsConstants.DEFAULT_ANALYTICS_TYPE, values);

    /// <summary>Without this form the compiler would take a first value of 0 for the destination "nobody".</summary>
    public static bool LogEvent(string eventName, int first, params object?[] others) => LogEvent(eventName, [first, .. others]);

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, params object?[]? values) =>
        LogEvent(eventName, analyticsType, new EventParameters().SetValues(values));

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, Dictionary<string, string> parameters) =>
        LogEvent(eventName, analyticsType, EventParameters.CreateFromStringDict(parameters));

    public static bool LogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters? eventParameters) =>
        Manager.LogEvent(eventName, analyticsType, eventParameters);

    /// <summary>Kept in any case; the services are told only with the player's consent.</summary>
    public static void SetUserProperty(string key, string value) => Manager.SetUserProperty(key, value);

    public static string? GetUserProperty(string key) => IUserPropertyHolder.UserProperty.GetValueOrDefault(key);

    /// <summary>The total is what the player has afterwards.</summary>
    public static bool LogItemUse(string item, int count, int total, string where, float unitPrice) =>
        Manager.LogItemUse(item, count, total, where, unitPrice);

    public static bool LogItemBuy(string item, int count, int total, string where, float unitPrice) =>
        Manager.LogItemBuy(item, count, total, where, unitPrice);

    public static bool LogItemEarn(string item, int count, int total, string where, float unitPrice) =>
        Manager.LogItemEarn(item, count, total, where, unitPrice);

    /// <summary>One stage at a time: end it before the next one starts.</summary>
    public static bool StartStageEvent(string? stage, int level = NoLevel) => Manager.StartStageEvent(stage, level);

    /// <summary>The state is true for a cleared stage. No service asks for stars and narrowness at present.</summary>
    public static bool EndStageEvent(bool state, int starCount = -1, float narrowness = 0, int level = NoLevel) =>
        Manager.EndStageEvent(state, level);

    /// <summary>The token would open the account: it goes into no event and no log.</summary>
    public static bool LogAccountDeleteSucceed(string? loginBridgeToken) => Manager.LogAccountDelete("success", "");

    public static bool LogAccountDeleteFailed(string? reason) => Manager.LogAccountDelete("fail", reason);

    public static void SendPurchaseEventRequest(Dictionary<string, object?> purchase) =>
        Manager.SendPurchaseEventRequest(EventParameters.FromJson(Json.Write(purchase)));

    public static void SendPurchaseEventRequest(EventParameters parameters) => Manager.SendPurchaseEventRequest(parameters);

    public static void SendAdEventRequest(AdEventSchema schema) =>
        Manager.SendAdEventRequest(EventParameters.FromJson(Json.Write(schema)));

    public static void SendAdEventRequest(EventParameters parameters) => Manager.SendAdEventRequest(parameters);
}
