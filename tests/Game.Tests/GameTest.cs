using System.Globalization;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Cellora.Game.Tests;

/// <summary>Each test gets a fresh game without a window, steps its frames itself, and sets the time.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA"); // its signs and calendar spoil carelessly stored texts
        App.Reset();
        Clock.Wall = Time;
        Log.ToConsole = false;
        Log.Written += (kind, text) =>
        {
            Console.Add((kind, text));
            TestContext.Current.TestOutputHelper?.WriteLine(text); // the guard swallows failures: a failed test shows them
        };
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
        IDeviceFacts.Link.Connect(new DeviceFacts());
    }

    protected TestTime Time { get; } = new();

    /// <summary>What was written to the engine's console.</summary>
    protected List<(LogKind Kind, string Text)> Console { get; } = [];

    protected IEnumerable<string> Warnings => Console.Where(line => line.Kind == LogKind.Warning).Select(line => line.Text);

    /// <summary>One frame of that length.</summary>
    protected void Step(float seconds = 1 / 60f)
    {
        Time.Advance(seconds);
        App.Step(seconds);
    }

    /// <summary>So many seconds in frames of an ordinary length: game time never jumps further than a part of a second.</summary>
    protected void Pass(float seconds)
    {
        for (; seconds > 0; seconds -= 0.05f)
            Step(Math.Min(seconds, 0.05f));
    }

    /// <summary>What a worker thread gets for an answer; the test waits for it without the frame loop.</summary>
    protected static T OnOtherThread<T>(Func<T> read)
    {
        T answer = default!;
        var thread = new Thread(() => answer = read());
        thread.Start();
        thread.Join();
        return answer;
    }

    public virtual void Dispose()
    {
        App.Reset();
        SynchronizationContext.SetSynchronizationContext(null);
        GC.SuppressFinalize(this);
    }
}
