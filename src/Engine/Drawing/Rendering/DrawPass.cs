namespace Cellora.Engine;

/// <summary>One go over the list of a frame: what a camera sees or, without one, the free canvases between two orders.</summary>
readonly record struct DrawPass(Camera? Camera, int Lowest = int.MinValue, int Highest = int.MaxValue)
{
    public bool Shows(in DrawEntry entry, DrawRank rank) => entry.IsSeenBy(Camera) && rank.Order >= Lowest && rank.Order <= Highest;
}
