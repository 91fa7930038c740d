namespace Cellora.Game.Tests;

public sealed class DebuggerTests : GameTest, IDebuggerInitializer
{
    readonly List<(LogLevel Level, string Text)> allowed = [];

    public DebuggerTests()
    {
        Debugger.DebuggerInitializer = this;
        Debugger.EnableLocalLog = true;
        Debugger.OnSendAllowedLog += (level, text) => allowed.Add((level, text));
        Console.Clear();
    }

    [Fact]
    public void Only_some_lines_reach_the_crash_reports()
    {
        Debugger.Verbose("a");
        Debugger.Info("never on the console");
        Debugger.Warning("b");
        Corvane.Debugger.Warning("c");
        Corvane.Debugger.LogWarning("d");

        Assert.Equal(["M|0|a", "M|0|b", "M|0|c", "M|0|d"], Console.Select(line => line.Text));
        Assert.Equal([(LogLevel.Warning, "b"), (LogLevel.Warning, "d")], allowed);
    }

    [Fact]
    public void A_category_is_shown_once_it_is_allowed()
    {
        Debugger.LogWithCategory("net", LogLevel.Debug, "a");
        Debugger.AllowedCategories.Add("net");
        Debugger.LogWithCategory("net", LogLevel.Debug, "b");
        Corvane.Debugger.SetCurrentLogLevel(LogLevel.Warning);
        Debugger.LogWithCategory("net", LogLevel.Debug, "c");
        Assert.Equal("M|0|b", Assert.Single(Console).Text);
    }

    [Fact]
    public void A_failed_assertion_tells_its_place_and_goes_on()
    {
        ExpectError("a b c");
        Debugger.Assert(true, "all is well");
        Debugger.Assert(false, "a b c");

        var line = Assert.Single(Console);
        Assert.Equal(LogKind.Error, line.Kind);
        Assert.StartsWith("[WARNING]_a_b_c\n   at Cellora.Game.Tests.DebuggerTests.", line.Text);
        Assert.Equal([(LogLevel.Assert, line.Text)], allowed);
    }

    public bool IsDebuggerBlocked() => false;
}
