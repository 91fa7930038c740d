namespace Cellora;

/// <summary>Acts at every change, whichever value it starts from.</summary>
sealed class EndlessBoolObserverCondition(SceneObject? observer, bool startValue, Func<bool>? actionToCheck, Action? action)
    : BoolObserverCondition(observer, startValue, actionToCheck, null, action);
