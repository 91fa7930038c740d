namespace Cellora;

/// <summary>Acts once, at the first yes, even if the action itself changes the answer.</summary>
sealed class SimpleBoolFunctionCondition(SceneObject? observer, Func<bool>? actionToCheck, Action? action)
    : BoolFunctionCondition(observer, actionToCheck, null, action)
{
    public override bool IsExecutable() => Endable = base.IsExecutable();

    public override bool IsEndable() => Endable;
}
