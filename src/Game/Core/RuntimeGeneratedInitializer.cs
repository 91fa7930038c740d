namespace Cellora;

/// <summary>
/// Who serves whom: the one place where modules are handed the implementations they work with, phase by phase. Modules don't know each
/// other; whoever adds one that offers something writes its line here.
/// </summary>
public static class RuntimeGeneratedInitializer
{
    /// <summary>Before the first scene, on the thread that will run the frames.</summary>
    public static void BeforeSplashScreen()
    {
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
    }

    public static void AfterSceneLoad() => R7NTime.CreateSceneObject();
}
