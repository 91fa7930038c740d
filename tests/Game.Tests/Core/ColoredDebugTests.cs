namespace Cellora.Game.Tests;

public sealed class ColoredDebugTests : GameTest
{
    [Fact]
    public void A_prefix_line_announces_the_trace_when_wanted()
    {
        ColoredDebug.Log("a", DebugColor.Red);
        ColoredDebug.EnablePrefix = true;
        ColoredDebug.Log(5);
        Assert.Equal(["a", "#####################", "5"], Console.Select(line => line.Text));
    }
}
