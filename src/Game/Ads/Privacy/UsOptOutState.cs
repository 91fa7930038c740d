namespace Cellora.Ads;

/// <summary>Whether a player in the US has refused the sale and sharing of his data.</summary>
enum UsOptOutState
{
    Unknown,
    NotOptedOut,
    OptedOut,
}
