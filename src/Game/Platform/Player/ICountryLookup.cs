namespace Cellora;

/// <summary>Asks a server where the player is.</summary>
interface ICountryLookup
{
    static Link<ICountryLookup> Link { get; } = new();

    /// <summary>The text of the answer; empty or nothing without one.</summary>
    Task<string?> Ask(string setting);
}
