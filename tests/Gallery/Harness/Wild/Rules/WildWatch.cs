using Cellora.Account;
using Cellora.Consent;
using Cellora.Settings;
using Cellora.Store;

namespace Cellora.Gallery;

/// <summary>
/// What must hold whatever the player does: nothing fails, no lock stays, stars never fall, and coins change only for a reason.
/// It also notes which screens were reached.
/// </summary>
sealed class WildWatch
{
    /// <summary>Seconds. A silent server costs fifteen for a call, and some buttons make several.</summary>
    const float LongestLock = 50;

    FailureRecord failures = null!;
    CoinBook coins = null!;
    WildFailure? finding;
    Holdings? shownCopy;
    int stars;
    double lastFree;

    public SortedSet<string> Screens { get; } = new(StringComparer.Ordinal);

    /// <summary>How often coins have changed for each reason.</summary>
    public SortedDictionary<string, int> Reasons { get; } = new(StringComparer.Ordinal);

    public Holdings Holdings => new(stars, coins.Balance);

    /// <summary>The game has noted that the account is gone, and will start as a newcomer's.</summary>
    public static bool IsWipeDue =>
        Preferences.Has(TaloranHelper.DeletedByPlayerKey) || Preferences.Has("ACCOUNT_DELETED_BY_TALORAN");

    public static string ScreenOnTop => Alerts.IsOpen ? "Alert"
        : Scenes.Find<SessionExpiredQuitPopup>() is not null ? "SessionExpired"
        : Ads.PracticeAdCard.IsOpen ? "Ad"
        : AccountDeletionHelper.CancelablePopups.Count > 0 ? "AccountDeletion"
        : PopupManager.CurrentPopup?.GetName() ?? SceneBridge.CurrentSceneName() ?? "Start";

    /// <summary>What keeps the player from the screen, if anything does. Some windows lie above all locks.</summary>
    public static string? HeldLock => ScreenOnTop is "Alert" or "SessionExpired" or "Ad" or "AccountDeletion" ? null
        : SceneBridge.CurrentSceneName() is null ? "the start"
        : ScreenLock.IsLock ? nameof(ScreenLock)
        : ScreenMultiLock.IsLock ? nameof(ScreenMultiLock)
        : Scene.IsLocked ? "the director's lock"
        : EscapeButtonHandler.Instance.LockCount != 0 ? "the lock of the back key"
        : SceneBridge.IsChanging ? "a change of page"
        : PopupManager.IsChanging ? "a change of popup"
        : null;

    /// <summary>At each start of the game, before its first frame.</summary>
    /// <param name="brought">What the last run on this computer has left.</param>
    public void Begin(Holdings brought, FailureRecord record)
    {
        (failures, coins, stars, shownCopy, lastFree) = (record, new(brought.Coins, Reasons), brought.Stars, null, Clock.Time);
        HandlerEvent.Entered += OnEntered;
        Wallet.LoadingDoneCallback += () => coins.IsReplaced = coins.IsOpen;
        Scenes.Keep(new SceneObject(nameof(WildWatch)) { new EveryFrame(Look) });
    }

    /// <exception cref="WildFailure">Something has not held since the last call.</exception>
    public void Check()
    {
        if (failures.All is [var failure, ..])
            throw new WildFailure($"The game has failed: {failure}");
        if (finding is not null)
            throw finding;
        if (coins.IsOpen)
            CountStars();
        if (Clock.Time - lastFree > LongestLock)
            throw new WildFailure($"The screen is still held by {HeldLock} after {LongestLock} seconds.");
    }

    /// <summary>Once in each frame.</summary>
    public void Look()
    {
        if (HeldLock is null)
            lastFree = Clock.Time;
        try
        {
            if (coins.IsReplaced)
                TakeServerCopy();
            coins.Settle();
        }
        catch (WildFailure failure)
        {
            finding ??= failure;
        }
    }

    void OnEntered(IHandler screen)
    {
        Screens.Add(((ScreenHandler)screen).GetName());
        if (screen is SelectDataConfirmPopupHandler question)
            shownCopy = ServerCopyOn(question);
    }

    void CountStars()
    {
        var now = DataContainer.Data.StarCount();
        if (now < stars)
            throw new WildFailure($"The stars have fallen from {stars} to {now}.");
        stars = now;
    }

    /// <summary>The one way to lose something: the player was shown the other copy, chose it, and has got just that.</summary>
    void TakeServerCopy()
    {
        var got = new Holdings(DataContainer.Data.StarCount(), Wallet.GetItemCount(ItemIds.Coin));
        if (got != (shownCopy ?? Holdings with { Stars = Math.Max(got.Stars, stars) }))
            throw new WildFailure($"{Holdings} became {got}; the player has chosen {shownCopy?.ToString() ?? "nothing"}.");
        (stars, shownCopy) = (got.Stars, null);
        coins.Replace(got.Coins);
    }

    static Holdings? ServerCopyOn(IHandler question) =>
        ShownCopy.AllOn(question) is [{ Title: DataSyncDataInfo.ServerTitle } server] ? server.Figures : null;

    sealed class EveryFrame(Action look) : Component
    {
        protected internal override void OnLate() => look();
    }
}
