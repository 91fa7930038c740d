using Cellora.Net;

namespace Cellora.Flow;

/// <summary>
/// Boots the game, and answers the small questions that its pages share. Only boot and frame step need the living director:
/// everything else is static and works without one.
/// </summary>
[Guarded]
sealed partial class Director : SingletonComponent<Director>
{
    static readonly List<Func<bool>> socialCanvases = [];

    static Director() => App.Resetting += Forget;

    /// <summary>The first sign-in has just happened. The title page reports its quest again and clears this.</summary>
    public static bool SignPlatform { get; set; }

    public static bool SignFacebook { get; set; }

    /// <summary>The package page is to open on its premium packages.</summary>
    public static bool NeedChangePremiumPage { get; set; }

    public static bool IsShowReviewPopup { get; set; }

    /// <summary>The clear popups that were opened in this run.</summary>
    public static int PlayCount { get; set; }

    /// <summary>What the control centre has sent, waiting for the title page to show it.</summary>
    public static List<ControlCenter.Msg> PushMessages { get; } = [];

    /// <summary>A weak device. Ask <see cref="QualitySettingHandler.IsLowEffect"/> for this or a warning.</summary>
    public static bool IsLowMemory => QualitySettingHandler.IsLowRamMemory;

    public static bool IsMemoryWarning => LowMemoryHandler.IsMemoryLowWarning;

    /// <summary>A screen has shown a canvas of its own: whatever keeps to the screen's edges looks again.</summary>
    public static void OnRefreshCanvas() => ScreenEdges.Refresh();

    /// <summary>
    /// Each return to the game brings all messages again that were not used yet. One that the service has mended meanwhile is new,
    /// though it keeps its id.
    /// </summary>
    public static void OnPushMessageArrived(ControlCenter.Msg msg)
    {
        if (!PushMessages.Exists(waiting => waiting.ToString() == msg.ToString()))
            PushMessages.Add(msg);
    }

    public static void LogInDevelop(string log) => ColoredDebugger.Log(log);

    /// <summary>For the setups of the teams and the leaderboard, whose screens cover a page without being popups.</summary>
    public static void AddSocialCanvas(Func<bool> isActive) => socialCanvases.Add(isActive);

    /// <summary>While one is, the page below it ignores its buttons and the back key.</summary>
    public static bool AnySocialCanvasActive() => socialCanvases.Exists(static isActive => isActive());

    /// <summary>For a frame hook that reads the back key itself: open popups go first.</summary>
    public static void CheckEscape(Action? callback)
    {
        if (!Input.WentUp(Key.Escape))
            return;
        if (PopupManager.CurrentPopup is not null)
            PopupManager.CloseAll(null, true);
        else
            callback?.Invoke();
    }

    /// <summary>Deals players evenly into three variants of the level catalogue.</summary>
    public static void SetABTest() =>
        DataContainer.SetPostfix(JxTool.GetUniqueIndex(9) switch { < 3 => "A", < 6 => "B", _ => "C" });

    static void Forget()
    {
        socialCanvases.Clear();
        PushMessages.Clear();
        bulkGainedPackIdx.Clear();
        SignPlatform = SignFacebook = NeedChangePremiumPage = IsShowReviewPopup = ShownVideoAd = false;
        (PlayCount, IsDailyEase, IsBrainMode) = (0, true, true);
        (OnBulkGainCompleted, IsBulkGaining, isReceivingItems) = (null, false, false);
    }
}
