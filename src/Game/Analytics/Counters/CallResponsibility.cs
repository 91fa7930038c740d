namespace Cellora.Analytics;

/// <summary>Who has to feed a counter: the modules (store, ads, analytics), or the game's own screens.</summary>
enum CallResponsibility
{
    PLATFORM,
    STUDIO,
}
