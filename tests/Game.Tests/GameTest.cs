using System.Globalization;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Cellora.Game.Tests;

/// <summary>
/// Each test gets a fresh game without a window, steps its frames itself, and sets the time. It fails on any error, failed
/// assertion or swallowed exception that it did not expect.
/// </summary>
public abstract class GameTest : SteppedGame, IAsyncDisposable
{
    const string LogVariable = "CELLORA_LOG";

    /// <summary>Tests are about the game that players get, whatever a developer has set for his own.</summary>
    static GameTest() =>
        Array.ForEach([LogVariable, "CELLORA_TESTER"], static variable => Environment.SetEnvironmentVariable(variable, null));

    protected GameTest()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA"); // its signs and calendar spoil carelessly stored texts
        CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("en"); // some notices speak the desktop's language
        Log.ToConsole = false;
        Log.Written += (kind, text) =>
        {
            Console.Add((kind, text));
            TestContext.Current.TestOutputHelper?.WriteLine(text);
        };
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
    }

    /// <summary>What was written to the engine's console.</summary>
    protected List<(LogKind Kind, string Text)> Console { get; } = [];

    protected IEnumerable<string> Warnings => Console.Where(line => line.Kind == LogKind.Warning).Select(line => line.Text);

    /// <summary>Before the start: without it the game's own loggers are silent, as they are for players.</summary>
    protected static void HearWarnings() => Environment.SetEnvironmentVariable(LogVariable, "Warning");

    /// <summary>
    /// Errors that contain this text are what the test is about: at least one has to come, before or after this call.
    /// </summary>
    protected void ExpectError(string part) => FailureRecord.Expect(part);

    /// <summary>Errors that contain this text may come or not, as in a table whose rows differ in that.</summary>
    protected void AllowErrors(string part = "") => FailureRecord.Allow(part);

    /// <summary>What a worker thread gets for an answer; the test waits for it without the frame loop.</summary>
    protected static T OnOtherThread<T>(Func<T> read)
    {
        T answer = default!;
        var thread = new Thread(() => answer = read());
        thread.Start();
        thread.Join();
        return answer;
    }

    /// <summary>The runner's way to end a test. The verdict comes last, so that it keeps no test from tidying up.</summary>
    public ValueTask DisposeAsync()
    {
        Dispose();
        Environment.SetEnvironmentVariable(LogVariable, null);
        if (FailureRecord.Complaints is [_, ..] complaints)
            Assert.Fail(
                $"{string.Join('\n', complaints)}\nIf the test is about this error, it calls ExpectError with a part of its text.");
        return ValueTask.CompletedTask;
    }
}
