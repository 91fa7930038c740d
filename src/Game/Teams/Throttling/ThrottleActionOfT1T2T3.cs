/*
 * The throttle for listeners with three arguments: calls during a wait replace the stored triple,
 * and its end delivers the newest.
 */
namespace Cellora.Teams;

[Guarded]
sealed class ThrottleAction<T1, T2, T3>(float duration) : ThrottleAction(duration)
{
    Action<T1, T2, T3>? onEventAction;
    (T1 First, T2 Second, T3 Third) data;

    public void AddListener(Action<T1, T2, T3> listener) => onEventAction += listener;

    public void RemoveListener(Action<T1, T2, T3> listener) => onEventAction -= listener;

    public void ThrottleInvoke(T1 first, T2 second, T3 third)
    {
        data = (first, second, third);
        ThrottleInvoke();
    }

    public void InvokeImmediately(T1 first, T2 second, T3 third)
    {
        data = (first, second, third);
        CallEventAction();
    }

    /// <summary>
    /// The triple is read only here, at delivery. Without listeners the delegate is null and
    /// nothing happens.
    /// </summary>
    protected override void CallEventAction() => onEventAction?.Invoke(data.First, data.Second, data.Third);
}
