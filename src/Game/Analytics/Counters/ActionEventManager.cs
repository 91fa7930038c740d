using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>The counters of what the player does, by their keys: see <see cref="AEO_Events"/>.</summary>
[Guarded(GuardFamily.Platform)]
static class ActionEventManager
{
    const string DefaultCoinId = "coin";

    static readonly OrderedDictionary<string, ActionEventBase> allActionEvent = [];

    static ActionEventManager() => App.Resetting += () =>
    {
        allActionEvent.Clear();
        CoinInventoryId = DefaultCoinId;
    };

    /// <summary>The item whose gains and uses the wallet reports to the <see cref="CoinPriceEvent"/>s.</summary>
    public static string CoinInventoryId { get; set; } = DefaultCoinId;

    public static void SetCoinInventoryId(string inventoryId) => CoinInventoryId = inventoryId;

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void SetActionEvent(ActionEventBase actionEvent)
    {
        R7NLogger.Log(Invariant($"call SetActionEvent !! :: add ActionEvent to allActionEvent (dict) : {(float)Clock.RealTime}"));
        allActionEvent.Add(actionEvent.Key, actionEvent);
    }

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void SetActionEventConfigHelper(ActionEventConfigHelper helper)
    {
        R7NLogger.Log("call SetActionEventConfigHelper !! :: will ActionEventConfigHelper.Init()");
        helper.OnFetchComplete += OnReadyActionEventConfig; // first, for it may answer at once
        helper.Init();
    }

    /// <summary>Counters may send their first events within this call, so the senders must be there.</summary>
    public static void BeforeSceneLoad()
    {
        R7NLogger.Log("ActionEventManager::BeforeSceneLoad");
        foreach (var actionEvent in allActionEvent.Values)
            if (actionEvent.Type == ActionEventType.DAILY)
                PeriodicTimer.Add(TimeSpan.FromDays(1), actionEvent.Reset);
        Start();
        PeriodicTimer.Start();
    }

    public static ActionEventBase? GetActionEvent(string key)
    {
        if (!allActionEvent.TryGetValue(key, out var actionEvent))
            Log.Error($"not contains ActionEvent Key : {key}");
        return actionEvent;
    }

    public static void AddValue(string key, int value)
    {
        if (GetActionEvent(key) is { } actionEvent)
            actionEvent.SetValue(actionEvent.Value + value);
    }

    /// <summary>Counters only grow: a smaller value changes nothing.</summary>
    public static void SetValue(string key, int value) => GetActionEvent(key)?.SetValue(value);

    static void Start()
    {
        foreach (var actionEvent in allActionEvent.Values)
            actionEvent.Start();
    }

    static void OnReadyActionEventConfig(ActionEventConfigHelper helper)
    {
        R7NLogger.Log("OnReadyActionEventConfig !!");
        foreach (var config in helper.Configs)
        {
            R7NLogger.Log(Invariant($"{config.key} : cv30BoundaryValue : {config.cv30BoundaryValue}"));
            GetActionEvent(config.key)?.Config = config;
        }
    }
}
