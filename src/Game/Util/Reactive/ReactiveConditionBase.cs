/*
 * Holds the action and the flags that ReactiveVane works through. It calls Start when a condition
 * is added, then in each frame ShouldBeDestroyed, HandleOnUpdate, IsExecutable before DoAction,
 * and IsEndable before End.
 */
namespace Cellora;

/// <summary>An action that waits for something, as long as its observer lives and is active.</summary>
[Guarded]
abstract class ReactiveConditionBase(SceneObject? observer, Action? action)
{
    Action? action = action;

    protected bool Executable { get; set; }

    protected bool Endable { get; set; }

    public virtual void Start(ReactiveConditionParameter parameter) { }

    public virtual void HandleOnUpdate(ReactiveConditionParameter parameter) { }

    public virtual bool IsExecutable() => Executable;

    public virtual bool IsEndable() => Endable;

    /// <summary>
    /// Without its action, an ended condition does nothing even if DoAction is called again.
    /// </summary>
    public virtual void End() => (action, Executable, Endable) = (null, false, false);

    public void DoAction() => action?.Invoke();

    /// <summary>
    /// Asked before the update: a condition whose observer is inactive is removed without End, and
    /// activating the observer later doesn't bring it back.
    /// </summary>
    public bool ShouldBeDestroyed() => !IsAlive(observer) || !observer.Active;

    public readonly record struct ReactiveConditionParameter(double engineTime);
}
