namespace Cellora.Analytics;

/// <summary>The purposes for which the mobile analytics service wants to know the player's consent.</summary>
enum MobileConsentType
{
    AdStorage,
    AdUserData,
    AdPersonalization,
    AnalyticsStorage,
}
