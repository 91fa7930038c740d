namespace Cellora;

/// <summary>
/// Hands the back key to the screen on top, and to nobody while the screen is locked. Whoever opens a screen puts its listener
/// on the stack, and takes it off when the screen has closed.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class EscapeButtonHandler : SingletonComponent<EscapeButtonHandler>
{
    readonly List<IEscapeListener?> listeners = [];

    /// <summary>From the bottom to the top.</summary>
    public IReadOnlyList<IEscapeListener?> Listeners => listeners;

    public int Count => listeners.Count;

    public int LockCount { get; private set; }

    /// <summary>Tells the log of every change.</summary>
    public bool EnableLog { get; set; }

    public IEnumerable<string> GetListenerNames => listeners.Select(GetName);

    public static string GetName(IEscapeListener? listener) => listener switch
    {
        null => "null",
        IEscapeDetailListener detail => detail.EscapeListenerName,
        _ => "Anonymous",
    };

    public void PushListener(IEscapeListener? handler)
    {
        listeners.Add(handler);
        LogChange($"Push: {GetName(handler)}");
    }

    public void PopListener()
    {
        if (listeners is not [.., var top])
            return;
        listeners.RemoveAt(listeners.Count - 1);
        LogChange($"Pop : {GetName(top)}");
    }

    /// <summary>Puts a listener at a position counted from the bottom, such as a page below its popups.</summary>
    public void Insert(int i, IEscapeListener? handler)
    {
        if (i < 0 || i > listeners.Count)
        {
            Debugger.Assert(false, $"The value of i is not valid. i:{i}, listener count: {listeners.Count}");
            return;
        }
        listeners.Insert(i, handler);
        LogChange($"Insert {i} : {GetName(handler)}");
    }

    /// <summary>Nothing happens when the stack is not that high.</summary>
    public void Remove(int i)
    {
        if (i >= listeners.Count)
            return;
        var removed = listeners[i];
        listeners.RemoveAt(i);
        LogChange($"Remove {i} : {GetName(removed)}");
    }

    /// <summary>Takes out this very listener, wherever it stands.</summary>
    public void RemoveListener(IEscapeListener handler)
    {
        if (listeners.IndexOf(handler) is >= 0 and var i)
            Remove(i);
    }

    public void ClearListeners()
    {
        listeners.Clear();
        if (EnableLog)
            Debugger.Verbose("EscapeButtonHandler >> Clear");
    }

    public void Lock() => LockCount++;

    public void Unlock() => LockCount--;

    /// <summary>
    /// A screen that went without taking its listener along is passed over. Its entry stays: others count on their positions.
    /// </summary>
    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (ScreenLock.IsAnyHeld || LockCount > 0 || !Input.WentBack || listeners.Count == 0)
            return;
        Debugger.Assert(IsAlive(listeners[^1]), "EscapeListener is null. It may have been destroyed; please check.");
        listeners.FindLast(IsAlive)?.OnEscape();
    }

    void LogChange(string change)
    {
        if (EnableLog)
            Debugger.Verbose($"EscapeButtonHandler >> {change}, Current: ({string.Join(", ", GetListenerNames)})");
    }
}
