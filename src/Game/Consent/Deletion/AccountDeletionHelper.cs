namespace Cellora.Consent;

/// <summary>Asks twice whether the account is to go, and tells how that went. It deletes nothing itself.</summary>
[Guarded(GuardFamily.Platform)]
static class AccountDeletionHelper
{
    /// <summary>The last one is in front.</summary>
    static readonly List<ICancelablePopup> cancelablePopups = [];

    static AccountDeletionHelper() => App.Resetting += cancelablePopups.Clear;

    public static IReadOnlyList<ICancelablePopup> CancelablePopups => cancelablePopups;

    /// <returns>True only when the player has agreed in both popups.</returns>
    public static Task<bool> Show() => Open(static root => root.Show());

    /// <param name="error">For the log: it would tell the player nothing.</param>
    public static Task ShowFailPopup(ErrorReason error)
    {
        R7NLogger.Log($"AccountDeletionHelper.ShowFailPopup {error}");
        return Open(static root => root.ShowFailPopup());
    }

    /// <summary>Popup and lock stay after the player's answer: the caller quits the game.</summary>
    public static Task ShowCompleteAndQuitPopup() => Open(static root => root.ShowCompletePopup(), stays: true);

    /// <summary>For a back key.</summary>
    public static void ClosePopup() => cancelablePopups.LastOrDefault()?.Cancel();

    public static void AddCancelablePopup(ICancelablePopup popup) => cancelablePopups.Add(popup);

    /// <summary>Wherever it lies: a root and its popups go in any order.</summary>
    public static void RemoveCancelablePopup(ICancelablePopup popup) => cancelablePopups.Remove(popup);

    static async Task<bool> Open(Func<AccountDeletionRootPopup, Task<bool>> show, bool stays = false)
    {
        var root = AccountDeletionRootPopup.Instantiate();
        ScreenLock.Lock();
        var answer = await show(root);
        if (!stays)
        {
            root.Owner.DestroyNow();
            ScreenLock.Unlock();
        }
        return answer;
    }
}
