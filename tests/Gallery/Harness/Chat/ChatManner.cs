namespace Cellora.Gallery;

/// <summary>How the <see cref="ScriptedChat"/> meets the game's next call.</summary>
enum ChatManner
{
    Welcoming,

    /// <summary>Connects, but doesn't ask who the player is.</summary>
    Incurious,

    Silent,
    Refusing,
}
