/*
 * Gives the base class's throttle listeners with one argument; a delivery reads the value stored
 * last.
 */
namespace Cellora.Teams;

[Guarded]
sealed class ThrottleAction<T>(float duration) : ThrottleAction(duration)
{
    Action<T>? onEventAction;
    T data = default!;

    public void AddListener(Action<T> listener) => onEventAction += listener;

    public void RemoveListener(Action<T> listener) => onEventAction -= listener;

    public void ThrottleInvoke(T value)
    {
        data = value;
        ThrottleInvoke();
    }

    /// <summary>
    /// A wait that is already running goes on, and delivers once more when it ends.
    /// </summary>
    public void InvokeImmediately(T value)
    {
        data = value;
        CallEventAction();
    }

    protected override void CallEventAction() => onEventAction?.Invoke(data);
}
