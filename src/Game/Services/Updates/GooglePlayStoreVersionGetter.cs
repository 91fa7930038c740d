/*
 * Get answers with the version code that the store's update service reports. It goes through
 * Connect, which makes sure that AppUpdateHelper is initialized, and then Ask, which turns a
 * reported error or an exception into null. Only a success is kept in the cache; without one the
 * answer is the installed bundle version, and the next call asks again.
 */
namespace Cellora.Services;

/// <summary>Asks the store for its newest build. A store that doesn't tell is taken to offer what is installed.</summary>
[SendInterface(typeof(IStoreVersionGetter))]
sealed class GooglePlayStoreVersionGetter : IStoreVersionGetter
{
    R7NVersion? cache;

    static R7NVersion DefaultVersion => new(NativeInterface.GetBundleVersion());

    public async Task<R7NVersion> Get(CancellationToken token)
    {
        if (cache is not null)
            Tell($"has Cached: {cache}");
        else if (IAppUpdateService.Current is { } service && await Connect(token))
            cache = await Ask(service, token);
        return cache ?? DefaultVersion;
    }

    static async Task<bool> Connect(CancellationToken token)
    {
        if (!AppUpdateHelper.IsInitialized)
        {
            Tell("Initialize AppUpdateHelper");
            await AppUpdateHelper.InitializeAsync(token);
        }
        // The flag is read again because the return of InitializeAsync alone doesn't count as
        // success.
        if (!AppUpdateHelper.IsInitialized)
            Tell($"Initialize AppUpdateHelper Failed! Return {DefaultVersion}");
        return AppUpdateHelper.IsInitialized;
    }

    static async Task<R7NVersion?> Ask(IAppUpdateService service, CancellationToken token)
    {
        Tell("Start AppUpdateManager");
        try
        {
            // A cancelled token ends only this waiting, not the store's own task. The cancellation
            // is caught below like other exceptions, so Get then falls back to the default.
            var info = await service.GetAppUpdateInfo().WaitAsync(token);
            if (info.Error is null)
            {
                var version = new R7NVersion(info.AvailableVersionCode);
                Debugger.Verbose($"GooglePlayStoreVersionGetter Result: {info}");
                Tell($"Success: {version}");
                return version;
            }
            Tell("appUpdateInfoOperation Failed. Load Default Version");
            Debugger.Verbose(info.Error);
        }
        catch (Exception exception)
        {
            Debugger.Error(exception.ToString());
        }
        return null;
    }

    static void Tell(string text) => Debugger.Verbose("GooglePlayStoreVersionGetter: " + text);
}
