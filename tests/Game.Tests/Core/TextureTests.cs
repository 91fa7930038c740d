/*
 * Checks the picture helpers of JxTool on tiny textures whose pixels can be listed row by row.
 */
using Cellora.Core;
using SkiaSharp;

namespace Cellora.Game.Tests;

public sealed class TextureTests : GameTest
{
    static readonly SKColor red = SKColors.Red, blue = SKColors.Blue, none = SKColors.Empty;

    [Fact]
    public void Pictures_are_merged_row_by_row_from_the_upper_left()
    {
        var target = Core.JxTool.CreateDummyTexture(4, 4, SKColors.White);
        target.MergeTexture2D([Core.JxTool.CreateDummyTexture(2, 2, red), Core.JxTool.CreateDummyTexture(1, 1, blue)], 2, 2);
        // Each picture fills a field of 2 by 2, so the single blue pixel is stretched. The unused
        // lower half becomes transparent and does not stay white.
        Assert.Equal([red, red, blue, blue, red, red, blue, blue, .. Enumerable.Repeat(none, 8)], target.Pixels);

        target.ConvertToNonTransparent();
        Assert.All(target.Pixels, pixel => Assert.Equal(255, pixel.Alpha));
    }

    [Fact]
    public void A_packed_colour_begins_with_its_opacity()
    {
        // 80 is the opacity (128), then FF red, 00 green and 10 blue (16).
        Assert.Equal(new SKColor(255, 0, 16, 128), Core.JxTool.UIntToColor(0x80FF0010));
        Assert.Equal(0x80FF0010, Core.JxTool.ColorToUInt(new(255, 0, 16, 128)));
    }

    [Fact]
    public void Too_many_pictures_change_nothing()
    {
        ExpectError("IndexOutOfRangeException");
        var target = Core.JxTool.CreateDummyTexture(2, 1, SKColors.White);
        // Three pictures are too many here; the error ends in one warning and the target stays
        // white.
        target.MergeTexture2D(Enumerable.Repeat(Core.JxTool.CreateDummyTexture(1, 1, red), 3), 2, 1);
        Assert.Equal([SKColors.White, SKColors.White], target.Pixels);
        Assert.Single(Warnings);
    }
}
