namespace Cellora.Services;

/// <summary>The notice of a newer version that the remote settings may carry; the loading scene shows it.</summary>
[Guarded(GuardFamily.Service)]
sealed record StoreUpdate(string? Version, bool IsOptionalUpdate, string? Title, string? Message, string? Button, string? Custom)
    : CommonConfig
{
    public const string Key = "StoreUpdate";

    /// <summary>A version that can't be read, on either side, asks for no update.</summary>
    public override bool IsUpdateNeeded(string? clientValue) =>
        System.Version.TryParse(Version, out var offered) && System.Version.TryParse(clientValue, out var own) && offered > own;
}
