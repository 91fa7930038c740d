namespace Cellora.Analytics;

/// <summary>What one ad has brought in. The mediation network is a code of the attribution service.</summary>
sealed record AdRevenue(string? MonetizationNetwork, int MediationNetwork, string? Currency, double Revenue);
