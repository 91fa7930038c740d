namespace Cellora;

/// <summary>The phases of a start. Their numbers are codes, and say nothing of their order.</summary>
enum ReceiveInterfaceLoadType
{
    /// <summary>Only where scenes are edited.</summary>
    InitializeOnLoad = -1,
    AfterSceneLoad = 0,
    BeforeSceneLoad = 1,
    AfterAssembliesLoaded = 2,
    BeforeSplashScreen = 3,
    SubsystemRegistration = 4,
}
