/*
 * Compares the memory allocated for a picture with the window visible and hidden; equal costs mean
 * that drawing it allocates nothing.
 */
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class OfferWindowTests : GameTest
{
    [Fact]
    public void A_frame_leaves_nothing_of_it_behind()
    {
        var window = new OfferWindow("");
        Scenes.Add(new Canvas { window });
        var drawn = CostOfPicture();
        window.Visible = false;
        Assert.Equal(CostOfPicture(), drawn);
    }

    /// <summary>
    /// The minimum of nine runs drops one-time allocations of the first pictures.
    /// </summary>
    static long CostOfPicture() => Enumerable.Range(0, 9).Min(static _ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Photo.Take().Dispose();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
