using System.Collections;
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>Shows our other games on the screens that ask for it, to players who see ads.</summary>
[Guarded]
sealed partial class CrossPromotionManager : Component
{
    const string NextKey = "nextAnimatorIdx";
    const float TapDelay = 0.3f;

    /// <summary>How far the line-up moves on each time that it is hidden.</summary>
    const int LineupTurn = 2;

    readonly List<CrossPromotion> apps = Settings.Apps.ConvertAll(static app => new CrossPromotion(app));
    string curZone = "";
    int curAnimatorIdx;
    int lastStripX;
    bool scrollMoving;

    /// <summary>Nothing in a build that promotes no app.</summary>
    public static CrossPromotionManager? Instance =>
        Settings.Apps.Count == 0 ? null : Scenes.Find<CrossPromotionManager>() ?? Make();

    public CP_Mode Mode { get; private set; }

    public bool IsShowing { get; private set; }

    /// <summary>In the order of the next line-up.</summary>
    public IReadOnlyList<CrossPromotion> Apps => apps;

    static CrossPromotionSettings Settings => CrossPromotionSettings.Instance;

    static AdManager? RunningAds => AdManager.Instance is { Running: true } ads ? ads : null;

    /// <summary>Every popup covers the promotion but the one that has asked for it.</summary>
    bool IsCovered => PopupManager.IsChanging || OverlayQue.IsOpenedOverlay
        || PopupManager.CurrentPopup is { } popup && popup.GetName() != curZone;

    /// <param name="zone">The name of the screen that asks. It is reported with a tap.</param>
    /// <param name="mode">What was shown in the other mode goes.</param>
    public void Show(string zone, CP_Mode mode)
    {
        if (!MayShow())
            return;
        ClearFrames();
        (curZone, Mode, IsShowing) = (zone, mode, true);
        if (mode == CP_Mode.ROLLING)
            ShowNext();
        else
            ShowLineup();
    }

    public void Hide()
    {
        if (ApplicationUtil.IsAmazonStore)
            R7NLogger.Log("CrossPromotion : AmazonStore not support");
        if (!IsShowing)
            return;
        (curZone, IsShowing) = ("", false);
        ClearFrames();
        if (Mode != CP_Mode.LINEUP)
            return;
        RotateOrder(LineupTurn);
        RunningAds?.ShowBanner();
    }

    /// <summary>Shows anew what is showing; the rolling frame keeps its app.</summary>
    public void Refresh()
    {
        if (!IsShowing)
            return;
        if (Mode == CP_Mode.ROLLING)
            Preferences.Set(NextKey, curAnimatorIdx);
        var zone = curZone;
        Hide();
        Show(zone, Mode);
    }

    public void RotateOrder(int count)
    {
        var turning = Settings.RotatingCount > 0 ? Math.Min(Settings.RotatingCount, apps.Count) : apps.Count;
        for (var i = 0; i < count; i++)
        {
            apps.Insert(turning, apps[0]);
            apps.RemoveAt(0);
        }
    }

    /// <summary>The store opens a moment later, so that a finger that only meant to stop the strip can take it back.</summary>
    public void StartOnClickCo(CrossPromotion app)
    {
        if (!scrollMoving && !Director.AnySocialCanvasActive())
            Run(CoOnClick(app));
    }

    public void StopOnClickCo() => StopRoutines();

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (IsShowing && RunningAds is null)
            Hide(); // the player has just paid
        canvas.Active = IsShowing && !IsCovered;
        if (IsShowing && Mode == CP_Mode.LINEUP)
            WatchLineup();
        else if (canvas.Active)
            rollingFrame.ImpressWithin(canvas);
    }

    static bool MayShow()
    {
        if (ApplicationUtil.IsAmazonStore || ApplicationUtil.IsWindowsStore || ApplicationUtil.IsWindowsStandAlone)
            R7NLogger.Log("CrossPromotion : Amazon or Windows Store not support");
        else if (RunningAds is null)
            R7NLogger.Log("AdsFree users don't see CP");
        else
            return true;
        return false;
    }

    static IEnumerator CoOnClick(CrossPromotion app)
    {
        yield return Wait.Seconds(TapDelay);
        app.OnClick();
    }

    void ShowNext()
    {
        curAnimatorIdx = Math.Max(Preferences.GetInt(NextKey), 0) % apps.Count; // the list may have shrunk
        Put(apps[curAnimatorIdx], rollingFrame);
        Saved.Set(NextKey, (curAnimatorIdx + 1) % apps.Count);
    }

    void ShowLineup()
    {
        strip.Active = true;
        strip.StopMovement();
        (content.X, lastStripX) = (0, 0);
        foreach (var (app, frame) in apps.Zip(lineupFrames))
            Put(app, frame);
        SizeStrip();
    }

    void WatchLineup()
    {
        var x = (int)content.X;
        (scrollMoving, lastStripX) = (Math.Abs(lastStripX - x) > Measures.ScrollSensitivity, x);
        if (RunningAds is { BannerInst.IsHidden: false } ads)
            ads.HideBanner();
        if (canvas.Active)
            lineupFrames.ForEach(frame => frame.ImpressWithin(strip));
    }

    void Put(CrossPromotion app, CrossPromotionFrame frame)
    {
        app.Activate(curZone);
        frame.CurCP = app;
    }

    void ClearFrames()
    {
        lineupFrames.ForEach(static frame => frame.CurCP = null);
        (rollingFrame.CurCP, strip.Active, scrollMoving) = (null, false, false);
    }
}
