namespace Cellora.Ads;

/// <summary>What the notice says and offers. An empty text leaves its place out.</summary>
sealed class PrivacyPolicyPopupConfig
{
    public static PrivacyPolicyPopupConfig Default => new();

    public string? Eyebrow { get; set; } = "Privacy Policy Update";
    public string? Title { get; set; } = "We've updated our Privacy Policy";
    public string? Body1 { get; set; } = "We refreshed how we protect your data to meet the latest regulations.";
    public string? Body2 { get; set; } = "By continuing to play, you agree to the updated policy.";
    public string? AcceptLabel { get; set; } = "Got it!";
    public string? PolicyLabel { get; set; } = "View Privacy Policy";

    public bool ShowEyebrow { get; set; } = true;
    public bool ShowTitle { get; set; } = true;
    public bool ShowBody1 { get; set; } = true;
    public bool ShowBody2 { get; set; } = true;
    public bool ShowDivider { get; set; } = true;
    public bool ShowCloseButton { get; set; } = true;
    public bool ShowAcceptButton { get; set; } = true;
    public bool ShowPolicyButton { get; set; } = true;

    /// <summary>Only an https address or one of the game's own pages is opened.</summary>
    public string PolicyUrl { get; set; } = "";

    public bool OpenPolicyUrlAutomatically { get; set; } = true;

    /// <summary>With the number of clicks so far.</summary>
    public Action<int>? OnViewPolicy { get; set; }

    public bool CloseOnBackdropClick { get; set; }
    public bool CloseOnEscapeKey { get; set; } = true;
    public int SortingOrder { get; set; } = DrawOrder.Consent;

    /// <summary>It stays when the scene changes.</summary>
    public bool DontDestroyOnLoad { get; set; }

    /// <summary>Otherwise the card is as high as the default texts need.</summary>
    public bool AutoFitHeight { get; set; } = true;
}
