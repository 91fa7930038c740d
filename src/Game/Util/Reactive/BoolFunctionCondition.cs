namespace Cellora;

/// <summary>Acts in each frame in which one answer is yes, until the other is. A missing question counts as yes.</summary>
[Guarded]
class BoolFunctionCondition(
    SceneObject? observer, Func<bool>? actionToCheckExecutable, Func<bool>? actionToCheckEndable, Action? action)
    : ReactiveConditionBase(observer, action)
{
    public override bool IsExecutable() => actionToCheckExecutable?.Invoke() ?? true;

    public override bool IsEndable() => actionToCheckEndable?.Invoke() ?? true;
}
