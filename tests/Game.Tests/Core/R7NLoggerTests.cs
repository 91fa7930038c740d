/*
 * Checks where a log line goes: to the Console, to the listeners of OnSendAllowedLog and
 * OnSendRemoteLog, or to SendCriticalLog. The level decides what is written, and the object in
 * DebuggerInitializer decides whether the allowed listeners hear anything. The constructor
 * attaches a list to each of the two events, and the tests compare these lists with the Console.
 * Lines of the main thread start with M and the frame number.
 */
namespace Cellora.Game.Tests;

public sealed class R7NLoggerTests : GameTest
{
    readonly List<(LogLevel Level, string Text)> allowed = [];
    readonly List<LogData> remote = [];

    public R7NLoggerTests()
    {
        AllowErrors(); // they are among what is logged
        R7NLogger.OnSendAllowedLog += (level, text) => allowed.Add((level, text));
        R7NLogger.OnSendRemoteLog += remote.Add;
        // Three frames give the 3 in the prefix M|3| that the tests expect.
        for (var i = 0; i < 3; i++)
            Step();
    }

    [Fact]
    public void Silent_on_the_device_warnings_still_reach_the_crash_reports()
    {
        // With a gate that does not block, Console and remote listeners get nothing. The warning
        // still goes to the allowed listeners, but the plain line does not.
        R7NLogger.DebuggerInitializer = new Gate(blocked: false);
        R7NLogger.Log("x");
        R7NLogger.LogWarning("x");
        Assert.Empty(Console);
        Assert.Empty(remote);
        Assert.Equal([(LogLevel.Warning, "M|3|[WARNING]_x\n")], allowed);
    }

    /// <summary>
    /// Null leaves the initializer unset and true installs one that blocks; both must keep warnings
    /// and errors from the allowed listeners.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(true)]
    public void Nothing_leaves_the_device_before_the_player_agreed(bool? blocked)
    {
        if (blocked is { } value)
            R7NLogger.DebuggerInitializer = new Gate(value);
        R7NLogger.LogWarning("x");
        R7NLogger.LogError("x");
        Assert.Empty(allowed);
    }

    [Fact]
    public void Written_lines_are_mirrored_to_the_developer()
    {
        R7NLogger.Log("x");
        R7NLogger.LogError("y");

        Assert.Equal((LogKind.Info, "M|3|x"), Console[0]);
        Assert.Equal(new LogData("Log", "x", "", "Cellora.Game.Tests"), remote[0]);
        Assert.Equal((LogKind.Error, remote[1].Message), Console[1]);
        // The stack trace in the message begins with the method that logged, not with a method of
        // the logger.
        Assert.StartsWith("M|3|[ERROR]_y\n   at Cellora.Game.Tests.R7NLoggerTests." + nameof(Written_lines_are_mirrored_to_the_developer), remote[1].Message);
        Assert.EndsWith(remote[1].StackTrace, remote[1].Message);
    }

    /// <summary>
    /// Each row counts how many of the three lines get through. Debug lets two pass, so it ranks
    /// above the plain Log line.
    /// </summary>
    [Theory]
    [InlineData(LogLevel.Verbose, 3)]
    [InlineData(LogLevel.Debug, 2)]
    [InlineData(LogLevel.Error, 1)]
    [InlineData(LogLevel.Silent, 0)]
    internal void The_current_level_decides_what_is_written(LogLevel current, int lines)
    {
        R7NLogger.SetCurrentLogLevel(current);
        R7NLogger.Log("x");
        R7NLogger.LogWarning("x");
        R7NLogger.LogError("x");
        Assert.Equal(lines, Console.Count);
    }

    [Fact]
    public void A_level_holds_until_local_logging_is_switched()
    {
        R7NLogger.SetCurrentLogLevel(LogLevel.Warning);
        // Switching local logging sets the level anew, so the Warning chosen before is lost.
        R7NLogger.EnableLocalLog = true;
        Assert.Equal(LogLevel.Log, R7NLogger.CurrentLogLevel);
    }

    [Fact]
    public void Critical_events_go_to_the_maker_with_their_values()
    {
        Exception? reported = null;
        object?[]? sent = null;
        var failure = new InvalidOperationException();
        R7NLogger.DebuggerInitializer = new Gate(blocked: false);
        // Keeps the exception only if the text joins the values as "a, 3" behind the CRITICAL
        // mark; otherwise reported stays null and the test fails.
        R7NLogger.OnSendAllowedLogWithException += (_, text, exception) => reported = text.StartsWith("M|3|[CRITICAL]_a, 3\n", StringComparison.Ordinal) ? exception : null;
        R7NLogger.SendCriticalLog = values => sent = values;

        R7NLogger.Critical(failure, "a", 3);

        Assert.Same(failure, reported);
        // The values arrive as objects and not as joined text, so 3 is still a number.
        Assert.Equal(["a", 3], sent!);
    }

    [Fact]
    public void A_failing_listener_disturbs_nobody()
    {
        var heard = 0;
        R7NLogger.DebuggerInitializer = new Gate(blocked: false);
        // Logs and throws inside the event. Without a guard against re-entry, its own warning
        // would call it again without end.
        R7NLogger.OnSendAllowedLog += (_, _) =>
        {
            R7NLogger.LogWarning("a listener that logs is not called for its own line");
            throw new InvalidOperationException();
        };
        // Attached after the failing listener, so its count shows that the exception does not stop
        // those that follow.
        R7NLogger.OnSendAllowedLog += (_, _) => heard++;

        GuardedSample.Fails = true;
        Assert.Equal(R7NConstants.Fail, new GuardedSample().Status());
        R7NLogger.LogWarning("x");
        Assert.Equal(2, heard);
    }

    [Fact]
    public void Lines_of_other_threads_name_their_thread()
    {
        var thread = OnOtherThread(() =>
        {
            R7NLogger.Log("x");
            return Environment.CurrentManagedThreadId;
        });
        // Away from the main thread, the prefix is T with the managed thread id, and no frame
        // number.
        Assert.Equal($"T{thread}|x", Assert.Single(Console).Text);
    }

    sealed class Gate(bool blocked) : IDebuggerInitializer
    {
        public bool IsDebuggerBlocked() => blocked;
    }
}
