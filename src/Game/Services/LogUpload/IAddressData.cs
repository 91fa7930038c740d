namespace Cellora.Services;

/// <summary>Where captured logs go, and whose they are.</summary>
interface IAddressData
{
    /// <summary>Empty when the service is off.</summary>
    string GetURL { get; }

    string GetRepoId { get; }

    /// <summary>Nothing while the player has no account.</summary>
    string? GetTaloranId { get; }
}
