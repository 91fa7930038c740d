using System.Globalization;

namespace Cellora;

/// <summary>
/// The platform's own module. It knows whether this is the first run, and whether a player who comes back had really left.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IModuleContext))]
sealed partial class PlatformContext : IModuleContext, IApplicationEventListener, IOnGUIListener
{
    const string LastPlayedKey = "lastPlayed";
    const string InstalledKey = "installed";
    const float FpsInterval = 2;

    int recoverPointFrame;

    static PlatformContext() =>
        App.Resetting += () => (Instance, configurationTable, HidePlatformContextMenu) = (null, null, false);

    /// <summary>None before the platform's start has come to its modules.</summary>
    public static PlatformContext? Instance { get; private set; }

    /// <summary>Nothing was played on this device before this start.</summary>
    public bool IsFirstRun { get; private set; }

    /// <summary>UTC, like <see cref="Installed"/>.</summary>
    public DateTime LastPlayed { get; private set; }

    public DateTime Installed { get; private set; }

    /// <summary>What the player has left the game for, or is about to; see <see cref="Platform.SetRecoverPoint"/>.</summary>
    public string? RecoverPoint
    {
        get;
        set => (field, recoverPointFrame) = (value, Clock.Frame);
    }

    public int CallbackOrder => 0;

    public void Initialize()
    {
        R7NLogger.Log("PlatformContext starts");
        Instance = this;
        IsFirstRun = !Preferences.Has(LastPlayedKey);
        if (IsNeedMigration)
            MigrateDates();
        LastPlayed = PreferenceUtil.GetDateTime(LastPlayedKey, Clock.UtcNow);
        Installed = PreferenceUtil.GetDateTime(InstalledKey, default);
        if (Installed == default)
        {
            Installed = Clock.UtcNow;
            PreferenceUtil.SetDateTime(InstalledKey, Installed);
            Preferences.Save();
        }

        R7NLogger.Log("Initialize Debugger");
        R7NLogger.Log($"R7NLogger.EnableLocalLog:{R7NLogger.EnableLocalLog}");
        LogBanner();
        if (Profile.IsEchoInput)
        {
            R7NLogger.Log("IsEchoInput");
            EchoInputAsync().Forget();
        }
        RecordFpsAsync().Forget();
        EndRecoverPointsAsync().Forget();
        ApplicationEventHelper.AddListener(this);
        R7NLogger.Log("PlatformContext has started");
    }

    /// <summary>
    /// Back from a page beside the game's window, which had stayed in sight: no return follows that could be expected.
    /// </summary>
    public void OnApplicationFocus(bool focused)
    {
        if (focused && !App.IsPaused)
            RecoverPoint = null;
    }

    /// <summary>A return is a new visit, unless the game itself had sent the player away.</summary>
    public void OnApplicationPause(bool paused)
    {
        R7NLogger.Log($"OnApplicationPause: {paused} recoverPoint: {RecoverPoint}");
        if (paused)
        {
            KeepLastPlayed();
            return;
        }
        var isExpected = RecoverPoint != null;
        RecoverPoint = null;
        if (!isExpected)
            Platform.InvokeOnEnterFromApplicationPause();
        Profile.UpdateSessionStartTime();
    }

    public void OnApplicationQuit()
    {
        R7NLogger.Log($"OnApplicationQuit : recoverPoint:{RecoverPoint}");
        KeepLastPlayed();
    }

    /// <summary>
    /// Whoever goes on clicking has not left: videos, purchases and sign-ins may happen inside the window. Their recover point
    /// would hide his next real return.
    /// </summary>
    async Task EndRecoverPointsAsync()
    {
        while (true)
        {
            await Frames.Until(() => RecoverPoint != null && Clock.Frame > recoverPointFrame && Input.AnyWentDown);
            RecoverPoint = null;
        }
    }

    /// <summary>Writes where testers touch the screen.</summary>
    static async Task EchoInputAsync()
    {
        for (; ; await Frames.Next())
            if (Input.Touches is [var touch, ..])
                R7NLogger.Log(
                    string.Create(CultureInfo.InvariantCulture, $"EI] {touch.Phase} ({touch.Position.X},{touch.Position.Y})"));
    }

    /// <summary>
    /// Counts only frames that the display asked for: a game at rest or out of sight draws fewer of them on purpose.
    /// </summary>
    static async Task RecordFpsAsync()
    {
        while (true)
        {
            var (frames, seconds, isAwake) = (0, 0f, false);
            await Frames.Until(() =>
            {
                if (isAwake)
                    (frames, seconds) = (frames + 1, seconds + Clock.UnscaledDelta);
                isAwake = !App.IsCalm && !App.IsPaused;
                return seconds >= FpsInterval;
            });
            Profile.UpdateFPSHistory(MathF.Round(frames / seconds));
        }
    }

    static void KeepLastPlayed()
    {
        PreferenceUtil.SetDateTime(LastPlayedKey, Clock.UtcNow);
        Preferences.Save();
    }
}
