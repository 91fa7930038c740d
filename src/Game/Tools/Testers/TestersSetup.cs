namespace Cellora.Tools;

/// <summary>The testers' part of <see cref="ToolsSetup"/>. Without the variable or a command line, nothing of it shows.</summary>
static class TestersSetup
{
    /// <summary>"1" turns the profile's cheat switch on, and with it panel and hot keys.</summary>
    const string TesterVariable = "CELLORA_TESTER";

    const float UnattendedSpeed = 10;

    public static void Register()
    {
        Profile.IsEnableCheat |= Environment.GetEnvironmentVariable(TesterVariable) == "1";
        Log.ShowsPlain |= Profile.IsEnableCheat; // the tools report in plain lines
    }

    public static void AddTemplates()
    {
        Templates.Add(nameof(CheatPadObject), static () => new CheatPadObject().Layout());
        Templates.Add(nameof(CheatPadTabView), static () => new CheatPadTabView().Layout());
        Templates.Add(nameof(CheatPadButton), static () => new CheatPadButton().Layout());
        Templates.Add(nameof(CheatView), static () => new CheatView().Layout());
        Templates.Add(nameof(SolverView), static () => new SolverView().Layout());
        Templates.Add(nameof(PlayRecordView), static () => new PlayRecordView().Layout());
        Templates.Add(nameof(ServiceUnavailableCheatView), static () => new ServiceUnavailableCheatView().Layout());
        Templates.Add(nameof(HotKeyView), static () => new HotKeyView().Layout());
    }

    public static void AssembliesLoaded()
    {
        FollowScreens();
        ConnectPlayPage();
        EnvironmentArgumentHelper.AddHandler(new EditorArgumentHandler());
        CheatPadManager.CreateCheatPadManager();
        CheatPadManager.Instance.RegisterOnCreateCheatPadObject(static panel =>
        {
            panel.AddCheatPadView(new ServiceUnavailableCreator(), null, false);
            HotKeyHelper.Initialize();
        });
    }

    public static void BeforeFirstScene() => EnvironmentArgumentHelper.StartApplication();

    public static void AfterFirstScene()
    {
        if (EnvironmentArgumentHelper.Fault is { } fault)
            ToolStart.Refuse(fault);
        else if (EnvironmentArgumentHelper.HasValidHandler)
            ToolStart.Run().Forget();
    }

    static void FollowScreens()
    {
        HandlerEvent.Entered += static screen =>
        {
            HotKeyHelper.AddKeyBindings(screen);
            CheatManager.Instance.AddCheatButtons(screen);
        };
        HandlerEvent.Leaving += static screen =>
        {
            HotKeyHelper.RemoveKeyBindings(screen);
            CheatManager.Instance.RemoveCheatButtons(screen);
        };
    }

    static void ConnectPlayPage()
    {
        var (solver, recorder) = (new PlayPageSolver(), new PlayPageRecorder());
        SolverManager.Instance.SetSolverHandler(solver);
        PlayRecordManager.Instance.SetPlayRecordHandler(recorder);
        SolverManager.Instance.SheetHeader = PlayRecordManager.Instance.SheetHeader = SolverResult.Header;
        HandlerEvent.Entered += recorder.OnEntered;
        HandlerEvent.Leaving += recorder.OnLeaving;
        EnvironmentArgumentHelper.AddHandler(
            new VaneSolverEnvironmentArgumentHandler(SolverResult.Header, solver, UnattendedSpeed));
    }
}
