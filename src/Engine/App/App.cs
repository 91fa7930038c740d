using System.ComponentModel;

namespace Cellora.Engine;

/// <summary>The running game: its start, its frames, its pauses and its end.</summary>
public static class App
{
    /// <summary>Seconds after the last stir that count as calm.</summary>
    const float Calm = 0.3f;

    static double lastStir;

    /// <summary>True when the window was minimised, hidden or covered, false when it came back; strictly alternating.</summary>
    public static OrderedEvent<bool> Paused { get; } = new("Pause listener");

    /// <summary>Losing the focus is not a pause.</summary>
    public static OrderedEvent<bool> Focused { get; } = new("Focus listener");

    /// <summary>The system is running short of memory. Few desktops ever say so.</summary>
    public static OrderedEvent<MemoryUse> LowMemory { get; } = new("Memory listener");

    /// <summary>The player closes the window. Whoever would lose work cancels that, asks, and calls <see cref="Quit"/>.</summary>
    public static OrderedEvent<CancelEventArgs> Closing { get; } = new("Close listener");

    /// <summary>The game is about to end: told before the pause that goes with it.</summary>
    public static OrderedEvent<int> QuitRequested { get; } = new("Quit request listener");

    /// <summary>The last moment: preferences are stored right after it.</summary>
    public static OrderedEvent<int> Quitting { get; } = new("Quit listener");

    /// <summary>Forgets everything that static members keep, so that each test starts like a fresh process.</summary>
    [field: OutlivesReset]
    public static event Action? Resetting;

    public static bool IsPaused { get; private set; }

    public static bool IsFocused { get; private set; } = true;

    public static bool IsRunning { get; private set; }

    public static int ExitCode { get; private set; }

    /// <summary>Nothing stirs. Whoever thinks about a move needs no sixty equal pictures a second.</summary>
    public static bool IsCalm => Clock.UnscaledTime - lastStir > Calm;

    [OutlivesReset]
    public static string Name { get; internal set; } = "Cellora";

    /// <summary>Runs the phases of the start, up to the first scene.</summary>
    public static void Start(Setup setup)
    {
        Name = setup.Name;
        Frames.Attach();
        IsRunning = true;
        setup.Register();
        setup.AssembliesLoaded();
        setup.BeforeFirstScene();
        setup.OpenFirstScene();
        setup.AfterFirstScene();
    }

    /// <summary>One frame, in the order that every screen relies on.</summary>
    public static void Step(float seconds)
    {
        Input.BeginFrame();
        Clock.Advance(seconds);
        PointerEvents.Dispatch();
        OwnPages.TakeBackKey();
        Alerts.TakeBackKey();
        Preferences.Watch();
        Frames.RunPosted();
        Frames.RunWaits();
        Hooks.RunStarted();
        Hooks.RunFrame();
        DelayedCalls.Run();
        Routines.Step();
        Tweens.Step();
        Hooks.RunLate();
        SlipGuard.Watch();
        Renderer.Draw();
        Routines.StepEndOfFrame();
        Frames.RunEndOfFrame();
        Scenes.Sweep();
    }

    /// <summary>The player wants to leave. They are asked first if something would be lost.</summary>
    public static void Close()
    {
        var closing = new CancelEventArgs();
        Closing.Raise(closing);
        if (!closing.Cancel && !Preferences.AskBeforeClosing())
            Quit();
    }

    /// <summary>Asks the game to end; the code after the call still runs, and so does the rest of the frame.</summary>
    public static void Quit(int exitCode = 0) => (IsRunning, ExitCode) = (false, exitCode);

    /// <summary>
    /// Keeps frames following each other quickly for the next moment. Input, tweens, routines, awaitables and every change of the
    /// picture do so by themselves.
    /// </summary>
    public static void Stir() => lastStir = Clock.UnscaledTime;

    /// <summary>What the window calls when it is minimised and when it is back; tests do the same.</summary>
    public static void SetPaused(bool paused)
    {
        if (paused == IsPaused)
            return;

        IsPaused = paused;
        Paused.Raise(paused);
        Hooks.RunPaused(paused);
        Sounds.HoldOrGoOn();
        if (paused)
            Preferences.Save();
    }

    internal static void SetFocused(bool focused)
    {
        if (focused == IsFocused)
            return;

        IsFocused = focused;
        if (!focused)
            Input.LetGo();
        Focused.Raise(focused);
    }

    /// <summary>Pause, quit, preferences: the order in which a closing game says goodbye.</summary>
    public static void End()
    {
        QuitRequested.Raise(ExitCode);
        SetPaused(true);
        Quitting.Raise(ExitCode);
        Preferences.Close();
    }

    public static void Reset()
    {
        Scenes.Reset();
        Routines.Reset();
        Tweens.Reset();
        DelayedCalls.Reset();
        Hooks.Reset();
        PointerEvents.Reset();
        Input.Reset();
        Renderer.Reset();
        Preferences.Reset();
        Sounds.Reset();
        Device.Reset();
        Alerts.Reset();
        OwnPages.Reset();
        Screen.Reset();
        Templates.Reset();
        Paused.Clear();
        Focused.Clear();
        LowMemory.Clear();
        Window.FrameRate = 0;
        Closing.Clear();
        QuitRequested.Clear();
        Quitting.Clear();
        (IsPaused, IsFocused, IsRunning, ExitCode, lastStir) = (false, true, false, 0, 0);
        Resetting?.Invoke();
        Clock.Reset();
        Chance.Reset();
        Frames.Reset();
        Log.Reset();
    }
}
