using System.Globalization;
using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Ads;

// Ads between two screens. A zone is the name of the page or popup that is entered or left.
partial class AdManager
{
    const string ResumeZone = "resume";

    /// <summary>Seconds under the lock before the ad comes, so that no tap meant for the game lands on it.</summary>
    const float InterstitialDelay = 1;

    bool skipInterstitial;
    float timeOfEndSkip;

    /// <summary>An interstitial has been on the screen in this run.</summary>
    public bool InterstitialAdShown { get; set; }

    public void RunInterstitialAds()
    {
        if (IsProhibited)
            R7NLogger.Log("AdManager.RunInterstitialAds - Ad is Prohibited in this device.");
        else if (InterstitialInst == null)
            R7NLogger.Log("AdManager.RunInterstitialAds - InterstitialInst is null");
        else
        {
            R7NLogger.Log("AdManager.RunInterstitialAds");
            if (InterstitialInst.IsLoadable)
                InterstitialInst.Load();
        }
    }

    /// <summary>
    /// Holds all zones back for so many real seconds; 0 ends such a time. A short one never cuts a longer one short, or a look
    /// into the store would end a beginner's peace.
    /// </summary>
    public void SkipInterstitial(float seconds)
    {
        R7NLogger.Log(string.Create(CultureInfo.InvariantCulture, $"SkipInterstitialForSeconds : {seconds}"));
        timeOfEndSkip = seconds > 0 ? Math.Max(timeOfEndSkip, Now + seconds) : 0;
    }

    /// <summary>Leaves out the next one that is due.</summary>
    public void SkipInterstitialOnce() => skipInterstitial = true;

    /// <summary>Does nothing: ads are closed by the player only.</summary>
    public void ReserveKillAds(float waitSeconds) { }

    public bool IsReached(int currentLevel) => currentLevel >= InterstitialTriggerLevel;

    public bool IsDeviceCountryBlockedInterstitial() =>
        InterstitialBlockedCountries.Contains(NativeInterface.GetCurrentLocaleID());

    /// <summary>Asking uses up a <see cref="SkipInterstitialOnce"/>, if the ad would have been due.</summary>
    public bool IsPossibleToShowInterstitial(string zone, bool isEnter)
    {
        if (IsProhibited || !AreInterstitialsOn())
            return false;
        if (IsTimeToShow(zone, isEnter) == null)
            return NoInterstitial($"({zone}, {isEnter}) not time to show");
        if (skipInterstitial)
        {
            skipInterstitial = false;
            return NoInterstitial("Flag skipInterstitial is true.");
        }
        return HasMemoryFor(nameof(IsPossibleToShowInterstitial))
            && (InterstitialInst!.IsLoaded(zone) || NoInterstitial($"({zone}, {isEnter}) not loaded"));
    }

    /// <summary>The zone, if there is one of that name and its interval has passed.</summary>
    public InterstitialZone? IsTimeToShow(string? zoneName, bool isEnter)
    {
        Assertion.Check(zoneName != null, "zoneName is null");
        if (zoneName == null || IsProhibited || timeOfEndSkip > Now)
            return null;
        Assertion.Check(Config != null, "Config is null");
        if (Config?.GetZoneByCondition(zoneName, isEnter) is not { } zone)
        {
            R7NLogger.Log($"no zone({zoneName},{isEnter}) matched.");
            return null;
        }
        if (Now - LastDisplayTime > zone.Interval)
            return zone;
        var left = (LastDisplayTime + zone.Interval - Now).ToString(CultureInfo.InvariantCulture);
        R7NLogger.Log($"{TAG} :: IsTimeToSHow :: IsIntervalPassed fail. {zoneName} Wait for more {left} seconds");
        return null;
    }

    /// <param name="onClose">Called exactly once, whatever happens, and never inside this call.</param>
    public void ShowInterstitial(string? zone, bool isEnter, Action<Interstitial.Result>? onClose)
    {
        Assertion.Check(zone != null, "zone is null");
        if (zone != null && IsPossibleToShowInterstitial(zone, isEnter))
            ShowInterstitialAd(zone, onClose).Forget();
        else
            CallbackNextFrame(onClose, Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
    }

    /// <summary>Frees the ad that was loaded before it was known that this country gets none.</summary>
    public void SyncInterstitialInstanceWithBlockedCountries()
    {
        const string Prefix = $"{TAG} :: SyncInterstitialInstanceWithBlockedCountries ::";
        if (InterstitialInst == null || !IsDeviceCountryBlockedInterstitial())
            return;
        if (InterstitialAdShown)
        {
            R7NLogger.Log($"{Prefix} skip destroy, interstitial ad is showing");
            return;
        }
        R7NLogger.Log($"{Prefix} country {NativeInterface.GetCurrentLocaleID()} blocked, destroying interstitial instance");
        InterstitialInst.Destroy();
        (InterstitialInst, useInterstitial) = (null, false);
    }

    /// <summary>On a phone a player who comes back may be met by an ad, unless he has paid or had left for a video.</summary>
    static void OnEnterFromApplicationPause()
    {
        if (!ApplicationUtil.IsRuntimeGoogleStore && !ApplicationUtil.IsRuntimeAppleStore
            && !ApplicationUtil.IsRuntimeAmazonStore)
        {
            R7NLogger.Log("OnEnterFromApplicationPauseEvent resume interstitial not available");
            return;
        }
        if (Instance is not { } manager)
            return;
        R7NLogger.Log("AdManager :: OnEnterFromApplicationPauseEvent");
        if (manager.VideoAdShown)
            manager.VideoAdShown = false;
        else if (!Ledgerwick.IsRich)
            TaskManager.DoNextFrame(() => manager.ShowInterstitial(ResumeZone, true, null));
    }

    bool AreInterstitialsOn()
    {
        if (!Running)
            return NoInterstitial(" Running is false");
        if (!useInterstitial)
            return NoInterstitial("useInterstitial is false");
        if (isInterstitialRcPending)
            return NoInterstitial("RC not yet applied, blocking interstitial");
        if (IsDeviceCountryBlockedInterstitial())
            return NoInterstitial($"blocked in country {NativeInterface.GetCurrentLocaleID()}");
        if (openShow != null)
            return NoInterstitial("another ad is open");
        if (InterstitialInst == null)
            R7NLogger.Log("InterstitialInst is null");
        return InterstitialInst != null;
    }

    static bool NoInterstitial(string reason)
    {
        R7NLogger.Log($"{TAG} :: IsPossibleToShowInterstitial :: {reason}");
        return false;
    }

    /// <summary>The wait is in real time: a game that stands still must not stay locked.</summary>
    async Task ShowInterstitialAd(string zone, Action<Interstitial.Result>? innerOnClose)
    {
        var show = BeginShow(AdType.INTERSTITIAL);
        VideoAdShown = false;
        await Frames.DelayUnscaled(InterstitialDelay);
        if (!TryShowInterstitial(zone, Close))
            Close(Interstitial.Result.SHOW_FAILED);

        void Close(Interstitial.Result result)
        {
            if (show != openShow)
                return;
            AdManagerInterstitialClosedCallbackSafeResolver.SetResolved();
            if (result is Interstitial.Result.CLICKED or Interstitial.Result.CLOSED)
                ActionEventManager.AddValue(AEO_Events.INTERSTITIAL, 1);
            R7NLogger.Log("CloseCallback");
            EndShow(AdType.INTERSTITIAL, innerOnClose, result);
        }
    }

    bool TryShowInterstitial(string zone, Action<Interstitial.Result> onClosed) =>
        InterstitialInst?.Show(zone, OnInterstitialShown, onClosed) == true;

    void OnInterstitialShown()
    {
        OnShown.Raise(AdType.INTERSTITIAL);
        R7NLogger.Log("ShownCallback");
        InterstitialAdShown = true;
    }
}
