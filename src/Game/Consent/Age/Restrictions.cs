namespace Cellora.Consent;

/// <summary>What the law keeps from a minor.</summary>
[Flags]
enum Restrictions
{
    None = 0,
    TargetedAds = 1,

    /// <summary>The player is too young to agree to the terms, and is not asked.</summary>
    ConsentPopup = 2,
    Chat = 4,
    Purchases = 8,
    DynamicMerchandising = 16,

    /// <summary>The system's question about tracking.</summary>
    AttPrompt = 32,

    /// <summary>The ad service's consent form.</summary>
    UmpPopup = 64,
}
