namespace Cellora;

/// <summary>Acts once, at the first change.</summary>
sealed class SimpleBoolObserverCondition(SceneObject? observer, bool startValue, Func<bool>? actionToCheck, Action? action)
    : BoolObserverCondition(observer, startValue, actionToCheck, actionToCheck, action);
