/*
 * The throttle for listeners with two arguments, which are stored as a pair, so a delivery never
 * mixes two calls.
 */
namespace Cellora.Teams;

[Guarded]
sealed class ThrottleAction<T1, T2>(float duration) : ThrottleAction(duration)
{
    Action<T1, T2>? onEventAction;
    (T1 First, T2 Second) data;

    public void AddListener(Action<T1, T2> listener) => onEventAction += listener;

    public void RemoveListener(Action<T1, T2> listener) => onEventAction -= listener;

    public void ThrottleInvoke(T1 first, T2 second)
    {
        // Stored first, because with a duration of zero the base class delivers before
        // ThrottleInvoke returns.
        data = (first, second);
        ThrottleInvoke();
    }

    public void InvokeImmediately(T1 first, T2 second)
    {
        data = (first, second);
        CallEventAction();
    }

    protected override void CallEventAction() => onEventAction?.Invoke(data.First, data.Second);
}
