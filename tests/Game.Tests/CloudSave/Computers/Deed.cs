namespace Cellora.Game.Tests;

/// <summary>What the player does at one of their computers, or what befalls it.</summary>
enum Deed
{
    // These come before a start of the game.
    Restart,

    /// <summary>They put back an older copy of its folder.</summary>
    RestoreFolder,

    /// <summary>The disk has not yet got what the game saved last, while the server and the credentials did wait for it.</summary>
    CutPower,

    /// <summary>They copy another computer's folder to this one, and go on with both.</summary>
    CopyFolder,
    BreakWallet,

    // And these while it runs.

    /// <summary>They play at yet another computer, come back to this game, which they have left open, and win coins here too.</summary>
    PlayElsewhere,

    /// <summary>
    /// They win coins while the network is away, then in a copy of this folder, which they have opened elsewhere, and close this game.
    /// </summary>
    PlayInCopy,
    MakeCode,
    EnterCode,
    Disconnect,
    DeleteAccount,

    /// <summary>It has forgotten everybody. The next time it knows again what it knew before.</summary>
    ResetServer,

    /// <summary>Its owner puts back a backup, between a star that the player wins and coins that they buy.</summary>
    RestoreServer,
}
