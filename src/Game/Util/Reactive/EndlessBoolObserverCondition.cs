namespace Cellora;

/// <summary>
/// Acts at every change. It is endless only from a start value of false: the question for its end starts from the same value and
/// always answers no, so from true it ends in its first frame.
/// </summary>
sealed class EndlessBoolObserverCondition(SceneObject? observer, bool startValue, Func<bool>? actionToCheck, Action? action)
    : BoolObserverCondition(observer, startValue, actionToCheck, static () => false, action);
