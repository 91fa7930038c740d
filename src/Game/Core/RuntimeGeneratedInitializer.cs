namespace Cellora;

/// <summary>
/// Who serves whom: the one place where modules are handed the implementations they work with, phase by phase. Modules don't know each
/// other; whoever adds one that offers something writes its line here.
/// </summary>
public static class RuntimeGeneratedInitializer
{
    /// <summary>Before everything else, on the thread that will run the frames.</summary>
    public static void BeforeSplashScreen()
    {
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
        R7NLogger.DebuggerInitializer = new DebuggerInitializer();
        Debugger.DebuggerInitializer = new DebuggerInitializer();
        DeveloperConsole.Open();
    }

    /// <summary>Modules start in the order in which they stand here.</summary>
    public static void BeforeSceneLoad()
    {
        CrashlyticsInitializer.InitCrashlytics(new CrashFile(Device.DataFolder));
        ApplicationEventHelper.Initialize();
        PublisherTransfer.Init(); // the first scene may ask for consents
        Module.AddModuleContext(new PlatformContext());
    }

    public static void AfterSceneLoad() => R7NTime.CreateSceneObject();
}
