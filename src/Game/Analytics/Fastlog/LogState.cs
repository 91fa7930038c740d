namespace Cellora.Analytics;

/// <summary>How far a record has come. Ours leave the store as their request starts, so all that are in it are pending.</summary>
enum LogState
{
    PENDING,
    SENDING,
    FAILURE,
}
