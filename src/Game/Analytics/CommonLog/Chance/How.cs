namespace Cellora.Analytics;

/// <summary>How an offer came before the player.</summary>
enum How
{
    NONE,
    START_EXPOSURE,
    EVENT_EXPOSURE,
    LACK_OF_COIN,
    ICON_TOUCH,
}
