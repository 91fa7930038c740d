namespace Cellora.Ads;

/// <summary>Whom a back-end tells what became of its ad.</summary>
abstract class AdListener
{
    /// <summary>Whether it has loaded.</summary>
    public Action<bool>? OnAdLoad { get; set; }

    public Action? OnAdShown { get; set; }

    /// <summary>A load that was not even tried answers its own caller, or else whoever listened before.</summary>
    public void RefuseLoad(Action<bool>? callback) => (callback ?? OnAdLoad)?.Invoke(false);
}
