namespace Cellora.Services;

enum ValueSource
{
    /// <summary>Set by the game, and not replaced by the server.</summary>
    DefaultValue,
    RemoteValue,

    /// <summary>Nobody knows the key.</summary>
    StaticValue,
}
