/*
 * Show starts an update only when the checker has a suggestion, and hands its priority to
 * ShowManually. That asks the checker again, because IsNeedUpdate also says no while a check runs
 * or after updates were disabled. MustImmediately alone gets the immediate flow; even
 * StronglyRecommended gets the flexible one. An exception from the start is logged and doesn't
 * reach the caller.
 */
namespace Cellora.Services;

/// <summary>
/// Lets the store install the suggested update: at once when it is forced, otherwise while the player plays on.
/// </summary>
[SendInterface(typeof(ISystemUpdatePopupHandler))]
sealed class GoogleSystemUpdatePopupHandler : ISystemUpdatePopupHandler
{
    const int FirstAPILevel = 21;

    public bool IsAvailable() => NativeInterface.GetAndroidAPILevel() >= FirstAPILevel;

    public Task Show() => StoreUpdateChecker.GetVersionSuggestion() is { } suggestion
        ? ShowManually(suggestion.UpdatePriority)
        : Task.CompletedTask;

    public static async Task ShowManually(UpdatePriority priority)
    {
        if (!StoreUpdateChecker.IsNeedUpdate())
            return;

        Debugger.Verbose($"GoogleSystemUpdatePopupHandler.ShowManually : {priority}");
        try
        {
            var isForced = priority == UpdatePriority.MustImmediately;
            await AppUpdateHelper.StartUpdate(isForced ? AppUpdateFlow.Immediate : AppUpdateFlow.Flexible);
        }
        catch (Exception exception)
        {
            Debugger.Error("AppUpdateHelper.ShowManually Failed!");
            Debugger.Error(exception.ToString());
        }
    }
}
