namespace Cellora.Services;

/// <summary>Keeps what the store's update service has told, which it wants back to start an update.</summary>
static class AppUpdateHelper
{
    static AppUpdateInfo? info;

    static AppUpdateHelper() => App.Resetting += () => info = null;

    /// <summary>False after a failure, so that the next use asks again.</summary>
    public static bool IsInitialized => info != null;

    static IAppUpdateService Service =>
        IAppUpdateService.Current ?? throw new NotSupportedException("This store has no update service.");

    public static async Task InitializeAsync(CancellationToken token)
    {
        Debugger.Verbose("AppUpdateHelper.InitializeAsync");
        try
        {
            var answer = await Service.GetAppUpdateInfo().WaitAsync(token);
            if (answer.Error != null)
            {
                Fail(answer.Error);
                return;
            }
            info = answer;
            Debugger.Verbose($"AppUpdateHelper Result: {info}");
            Debugger.Verbose("AppUpdateHelper: Success");
        }
        catch (Exception exception)
        {
            Fail(exception.ToString());
        }

        static void Fail(string reason)
        {
            Debugger.Error("AppUpdateHelper.InitializeAsync Failed!");
            Debugger.Error(reason);
        }
    }

    /// <summary>Only an immediate update passes its failure on: without a flexible one the game simply goes on.</summary>
    public static async Task StartUpdate(AppUpdateFlow flow)
    {
        Debugger.Verbose("AppUpdateHelper.StartUpdate");
        try
        {
            var update = info ?? throw new InvalidOperationException("The store has not told of an update yet.");
            await Service.StartUpdate(update, flow);
        }
        catch (Exception exception)
        {
            Debugger.Error($"StartUpdate throw Exception! Please check! {exception.Message}");
            if (flow == AppUpdateFlow.Immediate)
                throw;
        }
        Debugger.Verbose("AppUpdateHelper.StartUpdate Finished");
    }
}
