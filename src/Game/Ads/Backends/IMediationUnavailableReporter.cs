namespace Cellora.Ads;

/// <summary>A mediation helper that may find out that its network can't work on this device.</summary>
interface IMediationUnavailableReporter
{
    /// <summary>With the reason, for the log.</summary>
    event Action<string>? OnUnavailable;
}
