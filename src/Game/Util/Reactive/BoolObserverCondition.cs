/*
 * Compares two answers with the last known ones and raises Executable or Endable for the frame in
 * which they differ. ReactiveVane calls HandleOnUpdate first and reads the flags after it.
 */
namespace Cellora;

/// <summary>Acts whenever one answer changes, either way, until the other changes.</summary>
[Guarded]
class BoolObserverCondition(
    SceneObject? observer, bool startValue, Func<bool>? actionToCheckExecutable, Func<bool>? actionToCheckEndable, Action? action)
    : ReactiveConditionBase(observer, action)
{
    /// <summary>
    /// Each answer has its own memory, so one question can serve for both and its change is seen
    /// twice.
    /// </summary>
    bool prevExecutable = startValue;
    bool prevEndable = startValue;

    public override void HandleOnUpdate(ReactiveConditionParameter parameter)
    {
        (Executable, Endable) = (false, false);
        Executable = HasChanged(actionToCheckExecutable, ref prevExecutable);
        Endable = HasChanged(actionToCheckEndable, ref prevEndable);
    }

    [NonTryCatchable]
    static bool HasChanged(Func<bool>? ask, ref bool known)
    {
        var before = known;
        // A missing question keeps the known value and so never counts as a change.
        known = ask?.Invoke() ?? before;
        return known != before;
    }
}
