namespace Cellora;

/// <summary>Consents are given to a publisher. When the game gets another one, players are asked again.</summary>
[Guarded(GuardFamily.Platform)]
public static class PublisherTransfer
{
    const string BEFORE_PUBLISHER_KEY = "publishertransfer_before_publisher_key";

    /// <summary>Took the game over while the versions before it had not yet noted their publisher.</summary>
    const string Successor = "tarvel";

    /// <summary>Comes before anybody asks for a consent.</summary>
    public static void Init()
    {
        var current = PlatformContext.ConfigurationTable.pubid;
        var before = Preferences.GetText(BEFORE_PUBLISHER_KEY);
        if (current == "" || current == before)
            return;

        Preferences.Set(BEFORE_PUBLISHER_KEY, current);
        if (!string.IsNullOrWhiteSpace(before) || current.Equals(Successor, StringComparison.OrdinalIgnoreCase))
            DeleteConsent();
        Preferences.Save();
    }

    static void DeleteConsent()
    {
        R7NLogger.Log("PublisherTransfer.DeleteConsent");
        Platform.IsTOSAgreed = false;
        Platform.IsTargetingAdsAgreed = false;
    }
}
