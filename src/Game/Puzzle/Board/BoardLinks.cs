namespace Cellora;

/// <summary>What the board asks of the rest of the game, and what it reports. The start of the game connects it.</summary>
public static class BoardLinks
{
    static BoardLinks() => App.Resetting += Reset;

    /// <summary>A season is running and its theme is switched on.</summary>
    public static Func<bool> IsSeasonEventOn { get; set; } = No;

    /// <summary>A change of the screen holds the player back.</summary>
    public static Func<bool> IsScreenLocked { get; set; } = No;

    /// <summary>A hint or the remover was used.</summary>
    public static Action ItemUsed { get; set; } = Nothing;

    public static Action Retried { get; set; } = Nothing;

    /// <summary>A block was dragged and let go.</summary>
    public static Action Moved { get; set; } = Nothing;

    static bool No() => false;

    static void Nothing() { }

    static void Reset() =>
        (IsSeasonEventOn, IsScreenLocked, ItemUsed, Retried, Moved) = (No, No, Nothing, Nothing, Nothing);
}
