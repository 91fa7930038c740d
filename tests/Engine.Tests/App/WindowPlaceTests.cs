using System.Drawing;

namespace Cellora.Engine.Tests;

public sealed class WindowPlaceTests
{
    [Theory]
    [InlineData(2560, 1440, 1, 648, 1296)] // a phone's shape
    [InlineData(1920, 1080, 1, 486, 972)]
    [InlineData(1366, 768, 1, 397, 691)] // as broad as it gets
    [InlineData(1280, 720, 1, 372, 648)]
    [InlineData(1920, 1080, 1.5f, 558, 972)] // everything is drawn larger, so this display is as small as the one before
    [InlineData(1680, 1050, 1, 480, 945)] // between the two
    [InlineData(400, 1280, 1, 400, 800)]
    public void First_opens_in_a_phones_shape_and_broader_on_a_small_display(int width, int height, float scale, int first, int second) =>
        Assert.Equal(new(first, second), WindowPlace.FirstSize(new(width, height), scale));

    [Theory]
    [InlineData(200, 50, 500, 600, "there")]
    [InlineData(1700, 40, 600, 1000, "there")] // on the second display
    [InlineData(1000, 50, 500, 600, "there")] // on both
    [InlineData(4000, 50, 500, 600, "in the middle")] // on a display that is gone
    [InlineData(200, 0, 500, 600, "in the middle")] // nobody could take it by its title bar
    [InlineData(4000, 50, 600, 1000, "nowhere")] // only the second display has room for it
    [InlineData(200, 50, 600, 1000, "nowhere")]
    [InlineData(0, 0, 0, 0, "nowhere")] // nothing was kept
    [InlineData(200, 50, -500, 600, "nowhere")]
    [InlineData(int.MaxValue, int.MinValue, int.MaxValue, int.MaxValue, "nowhere")]
    public void Opens_where_it_was_left_while_there_is_room(int x, int y, int width, int height, string where)
    {
        var left = new Rectangle(x, y, width, height);
        Rectangle? expected = where switch
        {
            "there" => left,
            "in the middle" => new(390, 60, width, height),
            _ => null,
        };
        Assert.Equal(expected, new WindowPlace(left).FindArea(new(0, 0, 1280, 720), new(1280, 0, 1920, 1080)));
    }
}
