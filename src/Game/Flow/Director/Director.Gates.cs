using System.Globalization;
using Cellora.Account;
using Cellora.CloudSave;

namespace Cellora.Flow;

// How often the game may ask something of the player.
partial class Director
{
    public const string DataSyncBadgeKey = "DATA_SYNC_BADGE";
    const int TOTAL_REVIEW = 2;
    const int TOTAL_DATASYNC_COUNT = 1;

    /// <summary>The player has signed in once, so nothing needs to point at the cloud save any more.</summary>
    public static bool HasDataSyncBadge => Preferences.Has(DataSyncBadgeKey);

    /// <summary>Asking counts as showing it.</summary>
    public static bool IsValidReviewPopup() => new DailyGate("REVIEW_TIME", "REVIEW_COUNT", TOTAL_REVIEW).TryPass();

    /// <inheritdoc cref="IsValidReviewPopup"/>
    public static bool IsValidDataSyncPopup() => MultiPlatformUtility.IsDataSyncSupported()
        && new DailyGate("DATASYNC_POPUP_TIME", "DATASYNC_POPUP_COUNT", TOTAL_DATASYNC_COUNT).TryPass();

    public static void CheckDataSyncBadge()
    {
        if (TaloranHelper.IsSocialLoggedIn && !HasDataSyncBadge)
            Saved.Set(DataSyncBadgeKey, Clock.Now.ToString(CultureInfo.InvariantCulture));
    }
}
