namespace Cellora.Ads;

/// <summary>One ad unit that the configuration asks a network for.</summary>
/// <param name="type">The name of an ad type, letter for letter.</param>
sealed class Order(string network, string type, string[] pids, string key, string lowKey)
{
    public string AdNetwork => network;

    public AdManager.AdType AdType { get; } = Enum.Parse<AdManager.AdType>(type);

    public string[] PlacementID => pids;

    public string PrimaryKey => key;

    /// <summary>A unit with lighter ads, for weak devices. Empty when there is none.</summary>
    public string LowMemoryKey => lowKey;

    public bool IsSwitchedOff => key == "" || key.Equals("none", StringComparison.OrdinalIgnoreCase);
}
