namespace Cellora.Analytics;

/// <summary>How far a <see cref="ClearInfoLogger"/> has come.</summary>
enum ClearTimeStamp
{
    PENDING,
    PLAYING,
    FINISHING,
    DONE,
}
