namespace Cellora;

/// <summary>Consents are given to a publisher. When the game gets another one, players are asked again.</summary>
[Guarded(GuardFamily.Platform)]
static class PublisherTransfer
{
    const string BEFORE_PUBLISHER_KEY = "publishertransfer_before_publisher_key";

    /// <summary>Took the game over while the versions before it had not yet noted their publisher.</summary>
    const string Successor = "tarvel";

    public enum PublisherTransferState
    {
        /// <summary>No start has noted a publisher yet.</summary>
        NotInitialized,
        NotInitializedTarvel,
        PublisherMatched,
        PublisherNotMatched,
    }

    /// <summary>Called once, before the first scene: nobody may have asked for a consent yet.</summary>
    public static void Init()
    {
        var state = GetTransferState(out var currentPublisher);
        R7NLogger.Log($"PublisherTransfer. state:{state}");
        if (state == PublisherTransferState.PublisherMatched || currentPublisher == "")
            return; // a configuration that can't be read names nobody: the next start must still notice a change

        Preferences.Set(BEFORE_PUBLISHER_KEY, currentPublisher);
        if (state != PublisherTransferState.NotInitialized)
            DeleteConsent();
        Preferences.Save();
    }

    public static PublisherTransferState GetTransferState(out string currentPublisher)
    {
        currentPublisher = PlatformContext.ConfigurationTable.pubid;
        var before = Preferences.GetText(BEFORE_PUBLISHER_KEY);
        if (!string.IsNullOrWhiteSpace(before))
            return before == currentPublisher
                ? PublisherTransferState.PublisherMatched
                : PublisherTransferState.PublisherNotMatched;
        return currentPublisher.Equals(Successor, StringComparison.OrdinalIgnoreCase)
            ? PublisherTransferState.NotInitializedTarvel
            : PublisherTransferState.NotInitialized;
    }

    public static void DeleteConsent()
    {
        R7NLogger.Log("PublisherTransfer.DeleteConsent");
        Platform.IsTOSAgreed = false;
        Platform.IsTargetingAdsAgreed = false;
    }
}
