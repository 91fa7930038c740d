namespace Cellora.Consent;

/// <summary>What a parent has said to a large change of the game. The numbers are stored.</summary>
enum SignificantChangeStatus
{
    Ok,
    Pending,
    Denied,
    NotGranted,
}
