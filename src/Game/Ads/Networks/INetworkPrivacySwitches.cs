namespace Cellora.Ads;

/// <summary>The switches of the mediated networks' adapters.</summary>
interface INetworkPrivacySwitches
{
    static INetworkPrivacySwitches() => App.Resetting += () => Current = null;

    /// <summary>None on a desktop, which has no such networks.</summary>
    static INetworkPrivacySwitches? Current { get; set; }

    /// <param name="name">As the network calls it.</param>
    /// <param name="messageVersion">Of the text that the player has answered, for a network that asks.</param>
    void Set(AdNetwork network, string name, bool value, string? messageVersion = null);

    /// <summary>Of Audience Network. Country and state 0 leave it to the network to find out where the player is.</summary>
    void SetDataProcessingOptions(string[] options, (int Country, int State)? region);
}
