namespace Cellora.Analytics;

/// <summary>How far an offer has come: shown, taken, decided, reported.</summary>
enum ChanceTimeStamp
{
    OPEN,
    START,
    END,
    DONE,
}
