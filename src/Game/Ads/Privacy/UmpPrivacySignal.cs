namespace Cellora.Ads;

/// <summary>
/// Tells of the player's US privacy choice. It is not stored here: each start learns it from the consent form's data.
/// </summary>
static class UmpPrivacySignal
{
    static readonly List<Action<UsOptOutState>> handlers = [];

    static UmpPrivacySignal() => App.Resetting += () =>
    {
        handlers.Clear();
        UsOptOut = UsOptOutState.Unknown;
    };

    /// <summary>Whoever comes after the choice is known hears it at once.</summary>
    public static event Action<UsOptOutState> OnUsOptOutChanged
    {
        add
        {
            handlers.Add(value);
            if (UsOptOut != UsOptOutState.Unknown)
                Tell(value, UsOptOut);
        }
        remove => handlers.Remove(value);
    }

    public static UsOptOutState UsOptOut { get; private set; }

    /// <summary>A choice that is known never becomes unknown again.</summary>
    public static void Publish(UsOptOutState state)
    {
        if (state == UsOptOutState.Unknown || state == UsOptOut)
            return;
        UsOptOut = state;
        R7NLogger.Log($"UmpPrivacySignal :: UsOptOut = {state}");
        foreach (var handler in handlers.ToArray())
            Tell(handler, state);
    }

    [Guarded]
    static void Tell(Action<UsOptOutState>? handler, UsOptOutState state) => handler?.Invoke(state);
}
