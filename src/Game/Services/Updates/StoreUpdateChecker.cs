namespace Cellora.Services;

/// <summary>Finds the update to suggest on the title page: one that our service recommends and the store has.</summary>
static partial class StoreUpdateChecker
{
    const float DefaultTimeoutSeconds = 3;
    const string TimeoutConfigKey = "StoreupdateTimeoutSeconds";

    static VersionSuggestion? suggestion;

    static StoreUpdateChecker() => App.Resetting += () =>
    {
        (StoreVersionGetter, VersionSuggestionsGetter, SystemUpdatePopupHandler) = (null, null, null);
        (suggestion, OnCheckCompleted, IsProgressing, Disabled) = (null, null, true, false);
    };

    static event Action<VersionSuggestion?>? OnCheckCompleted;

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterSceneLoad)]
    public static IStoreVersionGetter? StoreVersionGetter { get; set; }

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterSceneLoad)]
    public static IVersionSuggestionsGetter? VersionSuggestionsGetter { get; set; }

    [ReceiveInterface(ReceiveInterfaceLoadType.AfterSceneLoad)]
    public static ISystemUpdatePopupHandler? SystemUpdatePopupHandler { get; set; }

    /// <summary>Also before the check has begun, so that whoever asks early waits for it.</summary>
    public static bool IsProgressing { get; private set; } = true;

    public static bool Disabled { get; private set; }

    /// <summary>Runs one check, as soon as there is a network. One that fails leaves the last suggestion as it is.</summary>
    public static async Task InitializeAsync()
    {
        IsProgressing = true;
        try
        {
            if (HasSources())
                await Check();
        }
        catch (OperationCanceledException exception)
        {
            Corvane.Debugger.Verbose($"StoreUpdateChecker Exception: {exception.Message}");
        }
        catch (Exception exception)
        {
            Corvane.Debugger.Error($"StoreUpdateChecker Exception: {exception}");
        }
        IsProgressing = false;
    }

    /// <summary>For a build that has nobody to ask: no page waits for an answer then.</summary>
    public static void GoWithoutCheck() => IsProgressing = false;

    public static VersionSuggestion? GetVersionSuggestion() => suggestion;

    public static bool IsNeedUpdate() => !IsProgressing && suggestion != null && !Disabled;

    /// <summary>True at most once in a run.</summary>
    public static bool IsNeedUpdateOnce()
    {
        var isNeeded = IsNeedUpdate();
        DisableStoreUpdate();
        return isNeeded;
    }

    public static void DisableStoreUpdate() => Disabled = true;

    /// <summary>Waits so many seconds of game time for a check that hasn't ended.</summary>
    public static async Task<bool> IsNeedUpdateAsync(float timeOutSeconds)
    {
        var end = Clock.Time + timeOutSeconds;
        if (IsProgressing)
            await Frames.Until(() => !IsProgressing || Clock.Time >= end);
        return suggestion != null && !Disabled;
    }

    [Obsolete("Await IsNeedUpdateAsync.")]
    public static async Task<bool> IsStoreUpdated(Action<bool>? result = null)
    {
        var isNeeded = await IsNeedUpdateAsync(5);
        result?.Invoke(isNeeded);
        return isNeeded;
    }

    /// <summary>Calls it when the check is complete, or at once.</summary>
    public static void AddCallback(Action<VersionSuggestion?> onCheckCompleted)
    {
        if (IsProgressing)
            OnCheckCompleted += onCheckCompleted;
        else
            onCheckCompleted(suggestion);
    }

    public static bool IsAvailableSystemUpdatePopup() => SystemUpdatePopupHandler?.IsAvailable() ?? false;

    public static void ShowSystemUpdatePopup() => SystemUpdatePopupHandler?.Show().Forget();
}
