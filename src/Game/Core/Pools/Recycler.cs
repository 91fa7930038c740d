namespace Cellora;

/// <summary>
/// Makes an object one that a <see cref="Pool"/> keeps for the next use. Whatever hides or shows itself in its own way
/// derives from this.
/// </summary>
class Recycler : Component
{
    public RECYCLE_STATE State { get; internal set; } = RECYCLE_STATE.PREPARED;

    /// <summary>The name under which the pool gives it out.</summary>
    public string ItemName { get; internal set; } = "";

    /// <summary>Its own flag counts: a copy in use below a hidden screen is not free.</summary>
    public virtual bool IsRecyclable => !Owner.Active;

    public bool IsPrepared => State == RECYCLE_STATE.PREPARED && IsRecyclable && IsAlive(this);

    /// <summary>Called when it is given back.</summary>
    public virtual void Release() => Owner.Active = false;

    /// <summary>Called when it is given out.</summary>
    public virtual void Reset() => Owner.Active = true;
}
