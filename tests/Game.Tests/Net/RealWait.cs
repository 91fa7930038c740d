namespace Cellora.Game.Tests;

/// <summary>The only waiting in real time: for a real socket.</summary>
static class RealWait
{
    public static void Until(string what, Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)), $"Waited ten real seconds for {what}.");
}
