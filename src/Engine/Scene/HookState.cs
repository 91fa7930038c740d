namespace Cellora.Engine;

/// <summary>How far a component has come in its life.</summary>
sealed class HookState
{
    public bool Created;
    public bool Enabled;
    public bool Started;

    // How its subscriptions are ended.
    public Action? WhenDisabled;
    public Action? WhenDestroyed;
}
