namespace Cellora;

/// <summary>The modules that start with the platform, in the order in which they were added.</summary>
[Guarded(GuardFamily.Platform)]
static class Module
{
    static readonly List<IModuleContext> moduleContexts = [];

    static Module() => App.Resetting += moduleContexts.Clear;

    /// <summary>Before the first scene: a module that comes after the start is never started.</summary>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.BeforeSceneLoad)]
    public static void AddModuleContext(IModuleContext context) => moduleContexts.Add(context);

    public static Task InitAsync(IProgress<float> progress) =>
        AsyncUtility.RunActions(
            "Module.InitAsync", [.. moduleContexts.Select(context => new StartStep(context.Initialize))], progress);
}
