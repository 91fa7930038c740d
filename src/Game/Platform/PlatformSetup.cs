namespace Cellora;

sealed class PlatformSetup : FolderSetup
{
    public override void Register()
    {
        R7NLogger.DebuggerInitializer = new DebuggerInitializer();
        Debugger.DebuggerInitializer = new DebuggerInitializer();
        DeveloperConsole.Open();
        IDeviceFacts.Link.Connect(new DeviceFacts());
    }

    public override void BeforeFirstScene()
    {
        CrashlyticsInitializer.InitCrashlytics(new CrashFile(Device.DataFolder));
        ApplicationEventHelper.Initialize();
        PublisherTransfer.Init(); // the first scene may ask for consents
    }
}
