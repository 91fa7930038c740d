namespace Cellora;

sealed class PlatformSetup : FolderSetup
{
    public override void Register()
    {
        R7NLogger.DebuggerInitializer = new DebuggerInitializer();
        Debugger.DebuggerInitializer = new DebuggerInitializer();
        DeveloperConsole.Open();
        IDeviceFacts.Link.Connect(new DeviceFacts());
        CrashlyticsInitializer.InitCrashlytics(new CrashFile(Device.DataFolder)); // now, to hear what fails in the next phases
    }

    public override void BeforeFirstScene()
    {
        ApplicationEventHelper.Initialize();
        PublisherTransfer.Init(); // the first scene may ask for consents
    }
}
