namespace Cellora.Services;

/// <summary>The service with which a phone's store updates a game while it runs.</summary>
interface IAppUpdateService
{
    static IAppUpdateService() => App.Resetting += () => Current = null;

    /// <summary>A desktop has none; tests bring their own.</summary>
    static IAppUpdateService? Current { get; set; }

    Task<AppUpdateInfo> GetAppUpdateInfo();

    /// <summary>
    /// Ends when the player has left the store's screens. What the game has downloaded is never deleted for it.
    /// </summary>
    Task StartUpdate(AppUpdateInfo info, AppUpdateFlow flow);
}
