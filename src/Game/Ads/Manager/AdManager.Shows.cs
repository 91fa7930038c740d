using System.Globalization;

namespace Cellora.Ads;

// What interstitials and videos share: one at a time, under the lock, and exactly one answer for the caller.
partial class AdManager
{
    /// <summary>Stands for the show that is open. A close that names another one is a second close.</summary>
    object? openShow;

    public event Action<AdType>? OnPrevShow;

    public event Action<AdType>? OnShown;

    public event Action<AdType>? OnClosed;

    /// <summary>Interstitials and videos that have closed in this run.</summary>
    public int ImpressionCount
    {
        get;
        set
        {
            field = value;
            R7NLogger.Log($"{TAG} :: ImpressionCount : {value}");
        }
    }

    /// <summary>When the latest of them closed, in real seconds since the start. All intervals count from here.</summary>
    public float LastDisplayTime
    {
        get;
        set
        {
            field = value;
            R7NLogger.Log(string.Create(CultureInfo.InvariantCulture, $"LastDisplayTime : {value}"));
        }
    } = -1000;

    public static bool IsAdInGameWindow => mediationHelper?.IsAdInGameWindow == true;

    static float Now => (float)Clock.RealTime;

    /// <summary>Callers are never answered inside their own call.</summary>
    public static void CallbackNextFrame<T>(Action<T>? callback, T value)
    {
        if (callback != null)
            TaskManager.DoNextFrame(() => callback(value));
    }

    object BeginShow(AdType type)
    {
        var show = openShow = new();
        OnPrevShow.Raise(type);
        Platform.SafeCallback(ScreenLock.Lock, PlatformContext.AppDisplayName);
        return show;
    }

    /// <summary>The interval begins before the caller hears of the close: what he does next may ask for another ad.</summary>
    void EndShow<T>(AdType type, Action<T>? onClose, T result)
    {
        openShow = null;
        Platform.SafeCallback(ScreenLock.Unlock);
        ImpressionCount++;
        LastDisplayTime = Now;
        Platform.SafeCallback(onClose, result);
        OnClosed.Raise(type);
    }
}
