namespace Cellora.Analytics;

enum FirebaseType
{
    /// <summary>The build has no mobile analytics service.</summary>
    Mock,
    Implemented,
}
