namespace Cellora.Engine;

/// <summary>One call that waits for a moment of game time, as long as its owner lives.</summary>
sealed class DelayedCall(object owner, double time, Action call)
{
    public object Owner => owner;

    public Action Call => call;

    public bool IsOver { get; set; }

    public void RunIfDue()
    {
        IsOver |= !IsAlive(owner);
        if (IsOver || time > Clock.Time)
            return;

        IsOver = true;
        try { call(); }
        catch (Exception exception) { Log.Error($"A delayed call of {owner}", exception); }
    }
}
