/*
 * Changes the source that the clock asks, together with the checker that watches the network for
 * it. The SwitchTo methods make a getter, and Switch drops the old getter and checker before a new
 * checker is added, so timeGetter and prevCheckerKey hold at most one of each. CorvaneTimeGetter
 * is watched through its own address, the other sources with the engine's default check.
 */
namespace Cellora.Net;

// Whom the clock asks. A source without an address is never asked, and nothing watches it.
partial class ServerTime
{
    const byte MaxTryCount = 5;
    const float TryInterval = 1;
    const float ReachableInterval = 300;
    const int NoChecker = -1;

    /// <summary>
    /// Null until the first SwitchTo call, which must come before anything asks for the time.
    /// </summary>
    BaseTimeGetter timeGetter = null!;
    int prevCheckerKey = NoChecker;

    public void SwitchToCorvane()
    {
        var source = new CorvaneTimeGetter();
        Switch(source);
        if (source.Url != "")
            prevCheckerKey = NetworkChecker.AddCheckerWithHttpHead(
                source.Url, MaxTryCount, TryInterval, ReachableInterval, OnNetworkStateChanged);
    }

    public void SwitchToGoogle()
    {
        var host = PlatformContext.ConfigurationTable.sntp_host;
        SwitchWatchingDevice(new GoogleNTPTimeGetter(host), host);
    }

    public void SwitchToCustomAPI(string url)
    {
        url = Addresses.Of(url);
        SwitchWatchingDevice(new CustomTimeGetter(url), url);
    }

    public void SwitchToFirebaseAPI(string databaseUrl, string? testDBName = null)
    {
        Corvane.Debugger.Assert(!string.IsNullOrWhiteSpace(databaseUrl), "ServerTime:: use firebaseAPI must need database url!!");
        // A null testDBName leaves dbName out; an empty one still adds "&dbName=".
        var query = $"dbUrl={databaseUrl}&bundleId={GetBundleId()}{(testDBName is null ? "" : $"&dbName={testDBName}")}";
        var url = Addresses.Of(PlatformContext.ConfigurationTable.time_function_address, $"/getTime?{query}");
        SwitchWatchingDevice(new CustomTimeGetter(url), url);
    }

    public static string GetBundleId() => PlatformContext.AppID;

    void SwitchWatchingDevice(BaseTimeGetter source, string address)
    {
        Switch(source);
        if (address != "")
            prevCheckerKey = NetworkChecker.AddCheckerWithEngineDefault(
                MaxTryCount, TryInterval, ReachableInterval, OnNetworkStateChanged);
    }

    void Switch(BaseTimeGetter source)
    {
        // On the first switch the key is NoChecker, which RemoveChecker has to accept, and the
        // getter is still null.
        NetworkChecker.RemoveChecker(prevCheckerKey);
        // Disposal cancels a question that is still pending in the old source's Ask.
        timeGetter?.Dispose();
        (timeGetter, prevCheckerKey) = (source, NoChecker);
    }
}
