namespace Cellora.Net;

sealed class NetSetup : FolderSetup
{
    /// <summary>What is sent while the game closes, such as the log of the session, gets this long to leave.</summary>
    static readonly TimeSpan farewell = TimeSpan.FromSeconds(1);

    public override void AssembliesLoaded()
    {
        ICountryLookup.Link.Connect(new CountryLookup());
        App.Quitting.Add(_ => SocketTransport.Instance.Drain(farewell), int.MaxValue);
    }

    public override void BeforeFirstScene() => ControlCenter.BeforeSceneLoad();

    /// <summary>The clock starts by being there. Logs wait for it without ever asking it.</summary>
    public override void AfterFirstScene() => _ = ServerTime.Instance;
}
