namespace Cellora.Analytics;

/// <summary>Where an event goes.</summary>
[Flags]
enum ANALYTICS_TYPE
{
    NONE = 0,

    /// <summary>Our own log service.</summary>
    SKERRY = 1,

    /// <summary>The mobile analytics service.</summary>
    FIREBASE = 2,

    /// <summary>The service that tells which advertisement brought a player.</summary>
    APPSFLYER = 4,
    ALL = SKERRY | FIREBASE | APPSFLYER,
}
