namespace Cellora.Game.Tests;

/// <summary>What the player says when a game asks which copy to keep.</summary>
enum Answer
{
    KeepDevice,
    KeepServer,
    PutOff,

    /// <summary>They choose the server's copy, but are not sure when they are asked again.</summary>
    Hesitate,
}
