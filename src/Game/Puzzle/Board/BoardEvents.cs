namespace Cellora;

/// <summary>What every board tells the rest of the game: quests and statistics count these.</summary>
static class BoardEvents
{
    static BoardEvents() => App.Resetting += static () => (ItemUsed, Retried, Moved) = (null, null, null);

    /// <summary>A hint or the remover was used.</summary>
    public static event Action? ItemUsed;

    /// <summary>A reset took at least one block off the board.</summary>
    public static event Action? Retried;

    /// <summary>A block was dragged and let go.</summary>
    public static event Action? Moved;

    public static void RaiseItemUsed() => ItemUsed.Raise();

    public static void RaiseRetried() => Retried.Raise();

    public static void RaiseMoved() => Moved.Raise();
}
