namespace Cellora.Flow;

/// <summary>Counts up to an end, as often as its owner calls <see cref="Update"/>. False means that it refuses.</summary>
/// <typeparam name="T">What its points in time are measured in.</typeparam>
abstract class CBTimerBase<T>(CBTimerParameter parameter) where T : struct, IComparable<T>
{
    Action? onFinished;
    bool isStarted;

    public CBTimerParameter Stored { get; private set; } = parameter;

    public TimerStatus Status { get; set; }

    public T StartPoint { get; set; }

    public T CurrentPoint { get; set; }

    public T EndPoint { get; set; }

    /// <summary>From 0 to 1. A run without a length stays at 0.</summary>
    public abstract float Progress { get; }

    /// <summary>Also forgets whom to tell at the end.</summary>
    public virtual void Reset()
    {
        (onFinished, Status, isStarted) = (null, TimerStatus.READY, false);
        StartPoint = CurrentPoint = EndPoint = default;
    }

    public void ResetAndChangeValue(CBTimerParameter parameter)
    {
        Stored = parameter;
        Reset();
    }

    public CBTimerBase<T> SetOnFinished(Action? del)
    {
        onFinished = del;
        return this;
    }

    /// <param name="addTimer">The length of the run in seconds.</param>
    public virtual void Begin(float addTimer) => (Status, isStarted) = (TimerStatus.RUNNING, true);

    public virtual bool Pause()
    {
        if (Status is TimerStatus.PAUSE or TimerStatus.FINISH)
            return false;
        Status = TimerStatus.PAUSE;
        return true;
    }

    /// <summary>A finished timer runs again, and finishes a second time at its next update.</summary>
    public virtual bool Resume()
    {
        Status = isStarted ? TimerStatus.RUNNING : TimerStatus.READY;
        return isStarted;
    }

    /// <returns>Whether it was running.</returns>
    public bool Update()
    {
        if (Status != TimerStatus.RUNNING)
            return false;
        HandleOnUpdateProgress();
        if (CurrentPoint.CompareTo(EndPoint) >= 0)
            Finish();
        return true;
    }

    protected abstract void HandleOnUpdateProgress();

    void Finish()
    {
        Pause();
        (Status, CurrentPoint) = (TimerStatus.FINISH, EndPoint);
        onFinished?.Invoke();
    }
}
