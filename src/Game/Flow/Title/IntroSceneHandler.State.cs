/*
 * Brings the title page in line with the player's record and the window. SetUIAndData does the
 * whole of it, on entering and whenever items, settings or a synced record may have changed.
 * SetPlayPosition also runs alone when the banner changes, and SetSubBtn when a new day begins or
 * a mode's popup closes.
 */
using Cellora.CloudSave;
using Cellora.Shop;

namespace Cellora.Flow;

// Shows what the player has opened, and fits the page to its window.
partial class IntroSceneHandler
{
    static bool IsTester => Profile.IsEnableCheat || DefineHelper.IsEditor;

    void SetUIAndData()
    {
        SetPlayPosition();
        // Ahead of SetBtn, because QuickPlay.Next passes over packages that may not be entered.
        TitleUnlocks.SyncPackage();
        SetBtn();
        SetSubBtn();
        bigThanks.Active = IsAvailableThanks();
        InvalidateSummerBadges();
    }

    /// <summary>The server's copy arrives while this page is up, and may open or close any mode.</summary>
    void OnDataSync(SyncResult result, ResolveDataConflictResult choice)
    {
        if (result == SyncResult.Success && choice == ResolveDataConflictResult.SelectServer)
            SetUIAndData();
    }

    void SetBtn()
    {
        btnQuick.Active = QuickPlay.Next() is not null;
        // Reads the state set just above, so the order matters: without the quick button, play
        // takes the lone width.
        btnPlay.Width = btnQuick.Active ? PlayWidth : LonePlayWidth;
    }

    void SetSubBtn()
    {
        TitleUnlocks.SyncModes();
        var user = Catalogue.userdata.record;
        btnRotate.Locked = user.isRotateLocked;
        // The two rotate badges exclude each other: this one needs the mode unlocked but not yet
        // entered, the next one needs it locked and never clicked.
        rotateNotiBadge.Active = !user.isRotateLocked && user.isFirstOpenedRotate;
        rotateNewBadge.Active = user.isRotateLocked && !Preferences.Has(TitleVisit.NewRotateKey);
        btnDaily.Locked = user.isDailyLocked && !Director.IsBrainMode;
        (shownDay, dailyNotiBadge.Active) = (Clock.Now.Date, Director.IsDailyBadgeVisible());
        Director.CheckDataSyncBadge();
        datasyncNotiBadge.Active = !Director.HasDataSyncBadge && ImprintaConfig.IsBackup;
    }

    /// <summary>A weak device does without teams and rankings.</summary>
    void OnInitSocial()
    {
        teamsBottomBtn.Active = leaderboardBottomBtn.Active = !Director.IsLowMemory;
        RearrangeBottomButtons(Director.IsLowMemory);
    }

    void RearrangeBottomButtons(bool isLowMemory)
    {
        // The positions are -216, -72, 72 and 216, or -144 and 144 on low memory. Zip ends with
        // the shorter list, so two positions move only the first two children.
        foreach (var (button, x) in belowButtons.Children.Zip(TitleLayout.BottomRow(isLowMemory)))
            button.X = x;
    }

    void SetPlayPosition()
    {
        var strip = frame.Stage.OffsetMin.Y;
        // Turns the banner's pixels into canvas units: 150 px on a screen 2400 px high with 1600
        // units give 100. Strip and banner overlap, so the larger counts, not the sum.
        var banner = Math.Max(strip, BlockBannerAnchor.CurrentBannerHeightPx * Screen.Units.Y / Screen.Height);
        var layout = new TitleLayout(Screen.Units.Y, banner);
        bottomRoot.Y = layout.BottomBlock - strip;
        (logoRoot.Y, logoRoot.Scale) = (-layout.WordmarkLine, layout.WordmarkScale);
        (picture.Y, picture.Size) = (-layout.PictureLine, new(layout.PictureSize));
        // SideLine is the middle of the first button. Width divided by the outline's ratio is its
        // height, and half of that leads from the middle to the top edge.
        offers.Y = -layout.SideLine + OfferWidth / HexOutline.Regular / 2;
        links.Y = -layout.SideLine + LinkWidth / HexOutline.Regular / 2;
        links.Spacing = layout.LinkPitch - LinkWidth / HexOutline.Regular;
        AlignCrossPromoToCoinUI();
    }

    void InvalidateABText() => (txtDataSet.Active, txtDataSet.Text) = (IsTester, $"Data Set : {DataContainer.GetPostfix()}");
}
