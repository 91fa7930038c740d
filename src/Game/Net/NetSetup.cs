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

    public override void AfterFirstScene() => StartClock().Forget();

    /// <summary>Logs wait for the clock without ever asking it, so it is made here, after the first picture.</summary>
    static async Task StartClock()
    {
        await Frames.Next();
        await NetRequest.Transport.WarmUp();
        _ = ServerTime.Instance;
    }
}
