namespace Cellora.Net;

/// <summary>
/// Countdowns by the server's clock. Listeners may add and remove listeners: that takes effect with the next tick.
/// </summary>
sealed class TimerManager : Singleton<TimerManager>
{
    const float TickLength = 0.333f;

    readonly Dictionary<int, List<TimerListener>> listenersDict = [];
    readonly List<(int kind, TimerListener listener)> willAddListeners = [];
    readonly List<(int kind, int key)> willRemoveListeners = [];
    ITimerDataSource? dataSource;
    int listenerKey;

    ITimerDataSource Source => dataSource ?? throw new InvalidOperationException("Timers need TimerManager.Initialize first.");

    static DateTime Now => ServerTime.Instance.GetServerTime();

    public void Initialize(ITimerDataSource dataSource)
    {
        var isFirst = this.dataSource is null;
        this.dataSource = dataSource;
        if (isFirst)
            Heartbeat.Forever(Tick, TickLength).Forget();
    }

    /// <summary>Answers with the key that removes it.</summary>
    public int AddListener(TimerType type, TimerEventType eventType, Action<DateTime, DateTime> callback)
    {
        willAddListeners.Add(((int)type, new(++listenerKey, eventType, callback)));
        return listenerKey;
    }

    public void RemoveListener(TimerType type, int key) => willRemoveListeners.Add(((int)type, key));

    public void AddTimer(TimerType type, int min) => AddTimerSecond(type, min * 60);

    /// <summary>Makes a running timer longer, and starts any other anew.</summary>
    public void AddTimerSecond(TimerType type, int seconds)
    {
        var now = Now;
        if (!Source.GetTimer((int)type, out var start, out var end) || now < start || end < now)
            start = end = now;
        Set(type, start, end.AddSeconds(seconds));
    }

    public void AddTimer(TimerType type, DateTime endTime)
    {
        if (!Source.GetTimer((int)type, out var start, out var end))
            start = Now;
        else if (endTime == end)
            return;
        else if (endTime < end)
            Log.Warning(FormattableString.Invariant($"AddTimer {type} savedTime({end}) is longer than passedTime({endTime})"));
        Set(type, start, endTime);
    }

    /// <summary>A stored timer that doesn't run is forgotten.</summary>
    public bool IsRunning(TimerType type)
    {
        if (!Source.GetTimer((int)type, out var start, out var end))
            return false;
        if (Now is var now && start <= now && now <= end)
            return true;
        RemoveTimer(type);
        return false;
    }

    public void RemoveTimer(TimerType type) => Source.ClearTimer((int)type);

    /// <summary>The earliest date without a timer.</summary>
    public DateTime GetEndTime(TimerType type) => Source.GetTimer((int)type, out _, out var end) ? end : default;

    void Set(TimerType type, DateTime start, DateTime end)
    {
        Source.SaveTimer((int)type, start, end);
        foreach (var listener in listenersDict.GetValueOrDefault((int)type) ?? [])
        {
            listener.IsEventInvoked = false;
            if (listener.EventType == TimerEventType.TimerAdded)
                listener.Callback.Raise(start, end);
        }
    }

    void Tick()
    {
        ApplyRemovals();
        var now = Now;
        foreach (var (kind, listeners) in listenersDict)
            Tell(kind, listeners, now);
        ApplyAdditions();
    }

    [Guarded(GuardFamily.Network)]
    void Tell(int kind, List<TimerListener> listeners, DateTime now)
    {
        if (!Source.GetTimer(kind, out var start, out var end))
            return;

        foreach (var listener in listeners)
        {
            if (listener.EventType == TimerEventType.TimerRunning && start <= now && now <= end)
                listener.Callback.Raise(start, end);
            else if (listener is { EventType: TimerEventType.TimerEnd, IsEventInvoked: false } && end < now)
            {
                listener.IsEventInvoked = true;
                listener.Callback.Raise(start, end);
            }
        }
    }

    void ApplyRemovals()
    {
        foreach (var (kind, key) in willRemoveListeners)
        {
            listenersDict.GetValueOrDefault(kind)?.RemoveAll(listener => listener.Key == key);
            willAddListeners.RemoveAll(waiting => waiting.kind == kind && waiting.listener.Key == key);
        }
        willRemoveListeners.Clear();
    }

    void ApplyAdditions()
    {
        foreach (var (kind, listener) in willAddListeners)
            if (!listenersDict.TryAdd(kind, [listener]))
                listenersDict[kind].Add(listener);
        willAddListeners.Clear();
    }
}
