namespace Cellora.Ads;

/// <summary>How the start of one mediated network went.</summary>
sealed record AdapterStatus(string Name, bool IsReady, int LatencyMillis, string Description);
