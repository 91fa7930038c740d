namespace Cellora.Analytics;

enum FirebaseType
{
    /// <summary>The build is made without outside services.</summary>
    Mock,
    Implemented,
}
