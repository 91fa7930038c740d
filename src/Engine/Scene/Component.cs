using System.Collections;

namespace Cellora.Engine;

/// <summary>
/// Behaviour of a scene object. Hooks run in this order: created (once ever, when the object is first active), enabled, started
/// (before the first frame hook), frame and late (each frame), disabled, destroyed. A hook that throws ends only itself.
/// </summary>
public abstract partial class Component
{
    bool enabled = true;

    /// <summary>A number of its own, unique over all objects and components.</summary>
    public int Id { get; private set; } = SceneObject.NextId();

    /// <summary>The object that this component belongs to; set before any hook runs.</summary>
    public SceneObject Owner { get; internal set; } = null!;

    public bool IsDestroyed { get; internal set; }

    /// <summary>Enabled, on an object that is active in the tree.</summary>
    public bool IsActive => enabled && Owner is { ActiveInTree: true };

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (Owner is not null) // a layout may switch it off before adding it
                Hooks.Settle(this);
        }
    }

    internal HookState State { get; private set; } = new();

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFrame() { }
    protected internal virtual void OnLate() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnPaused(bool paused) { }

    /// <summary>
    /// Starts a routine: its first step runs inside this call. It ends with this component or when the object is deactivated, and
    /// runs its <c>finally</c> then. See <see cref="Engine.Wait"/> for what it may yield.
    /// </summary>
    public Routine Run(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Calls a method after some game time, unless this component is gone by then.</summary>
    public void Later(float seconds, Action call) => DelayedCalls.Add(this, seconds, call);

    public void CancelLater(Action call) => DelayedCalls.Cancel(this, call);

    /// <summary>Removes only this component; its object stays.</summary>
    public void Destroy() => Scenes.Destroy(this);

    internal Component CopyFor(SceneObject owner)
    {
        var copy = (Component)MemberwiseClone();
        (copy.Id, copy.Owner, copy.State) = (SceneObject.NextId(), owner, new());
        return copy;
    }

    public override string ToString() => $"{Owner?.Name}.{GetType().Name}";
}
