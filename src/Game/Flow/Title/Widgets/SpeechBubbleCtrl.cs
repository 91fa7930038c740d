using System.Collections;
using System.Globalization;
using Cellora.Net;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>Tells a player who is short of coins that the shop has free ones, for a few seconds.</summary>
[Guarded]
sealed partial class SpeechBubbleCtrl : Component
{
    public const string LastSeenKey = "SPEECH_BUBBLE_LAST_SEEN_TIME";
    const int FewCoins = 20;
    const float PauseSeconds = 60;

    /// <summary>Given on the level page, where the bubble comes again each minute and goes sooner beside a bundle's badge.</summary>
    public Func<bool>? HaveBundle { get; init; }

    bool IsInLevelScene => HaveBundle is not null;

    static ServerTime Server => ServerTime.Instance;

    static bool IsOffered => Server.IsValidServerTime && Wallet.GetItemCount(ItemIds.Coin) <= FewCoins
        && RewardAd.IsVideoReady && Director.CanShowAdMore() && !LowMemoryHandler.IsMemoryLowWarning
        && FreeCoinsClock.Left <= TimeSpan.Zero;

    static bool WasJustSeen => DateTime.TryParse(Preferences.GetText(LastSeenKey), CultureInfo.InvariantCulture, out var seen)
        && StoredPause.LastsSince(seen, Server.GetServerTime(), TimeSpan.FromSeconds(PauseSeconds));

    public void StartAnimation()
    {
        StopRoutines();
        Run(Check());
    }

    public void Refresh()
    {
        var isShown = IsOffered && !(IsInLevelScene && WasJustSeen);
        Show(isShown, alreadyShowBundle: HaveBundle?.Invoke() == true);
        if (isShown && IsInLevelScene)
            Saved.Set(LastSeenKey, Server.GetServerTime().ToString(CultureInfo.InvariantCulture));
    }

    protected override void OnEnabled() => StartAnimation();

    /// <summary>A computer that has slept hasn't counted that time.</summary>
    protected override void OnPaused(bool paused)
    {
        if (!paused)
            Server.Refresh().Forget();
    }

    IEnumerator Check()
    {
        var answer = Server.Refresh();
        do
            yield return null; // the page enters first
        while (!answer.IsCompleted);
        Refresh();
        while (IsInLevelScene)
        {
            yield return Wait.Seconds(PauseSeconds);
            Refresh();
        }
    }
}
