namespace Cellora;

/// <summary>
/// Opens and closes popups by name. The open ones form a stack, and each may have others queued behind it. One change runs at a
/// time, under a lock; what is asked for meanwhile waits for its end.
/// </summary>
[Guarded(GuardFamily.Utility)]
static partial class PopupManager
{
    static readonly Dictionary<string, IPopupHandler> popups = [];
    static readonly Dictionary<string, Task<IPopupHandler?>> loads = [];
    static readonly List<PopupItem> popupStack = [];
    static readonly Queue<TaskCompletionSource> waiting = [];

    static IPopupMemoryPolicy? memoryPolicy;

    /// <summary>The one that is coming in or going out.</summary>
    static PopupItem? changing;

    static PopupManager() => App.Resetting += () =>
    {
        popups.Clear();
        loads.Clear();
        popupStack.Clear();
        waiting.Clear();
        (memoryPolicy, changing, GlobalAnimation, Scene) = (null, null, null, 0);
    };

    /// <summary>Plays in place of a popup's own animation wherever it wants to.</summary>
    public static IGlobalPopupAnimation? GlobalAnimation { get; set; }

    public static IPopupMemoryPolicy MemoryPolicy
    {
        get => memoryPolicy ??= new PopupInstantiatePolicy();
        set => memoryPolicy = value;
    }

    /// <summary>Counts the scenes: what is asked for in one doesn't open in the next.</summary>
    public static int Scene { get; private set; }

    public static bool IsChanging => changing is not null;

    public static IPopupHandler? CurrentPopup => popupStack is [.., var top] ? top.Popup : null;

    /// <summary>From the bottom to the top.</summary>
    public static IEnumerable<IPopupHandler> GetOpenedPopups => popupStack.Select(static item => item.Popup);

    public static int GetPopupStackCount() => popupStack.Count;

    /// <summary>
    /// Whether a popup lies above the object. What reads the raw pointer asks this: no dimming keeps that away.
    /// </summary>
    public static bool Covers(SceneObject thing) =>
        IsAlive(CurrentPopup) && (thing.FindComponent<IPopupHandler>() ?? thing.FindAbove<IPopupHandler>()) != CurrentPopup;

    /// <summary>How many are built and registered, open or not.</summary>
    public static int GetPopupCount() => popups.Count;

    public static bool Contains(string popupName) => popups.ContainsKey(popupName);

    public static IPopupHandler? Registered(string popupName) => popups.GetValueOrDefault(popupName);

    /// <summary>For a popup that its owner has built. It is never destroyed from here.</summary>
    public static void Add(string popupName, IPopupHandler popup) => popups.Add(popupName, popup);

    public static void Remove(string popupName) => popups.Remove(popupName);

    public static void ClearPopups() => popups.Clear();

    static async Task<IPopupHandler?> LoadOrCreatePopup(string popupName)
    {
        if (popups.TryGetValue(popupName, out var known) && IsAlive(known))
            return known;
        if (!loads.TryGetValue(popupName, out var load))
            load = loads[popupName] = Load(popupName); // two requests must not make two copies

        var popup = await load;
        loads.Remove(popupName);
        if (popup is null)
            Debugger.Error("LoadOrCreatePopup: PopupHandler == null");
        else
            popups[popupName] = popup;
        return popup;
    }

    static async Task<IPopupHandler?> Load(string popupName) => await MemoryPolicy.LoadPopup(popupName);

    static void DestroyPopup(string popupName)
    {
        if (MemoryPolicy.DestroyPopup(popupName))
            Remove(popupName);
    }

    /// <summary>Ends at once when no change runs. Otherwise those who wait go on in their order, each while none runs.</summary>
    static async Task Idle()
    {
        while (IsChanging)
        {
            var turn = new TaskCompletionSource();
            waiting.Enqueue(turn);
            await turn.Task;
        }
    }

    static void LetWaitingGoOn()
    {
        while (!IsChanging && waiting.TryDequeue(out var turn))
            turn.SetResult();
    }
}
