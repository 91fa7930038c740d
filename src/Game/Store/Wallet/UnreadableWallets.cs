namespace Cellora.Store;

/// <summary>
/// A stored wallet that can't be read may only lack its key, and the next save would write over it. So it is put aside, for good.
/// </summary>
static class UnreadableWallets
{
    const string AwaitsCloudCopyKey = "wallet_awaits_cloud_copy";

    /// <summary>
    /// The wallet in use began anew in the place of an unreadable one. The cloud save fetches its copy before it sends this one,
    /// and then takes the mark away.
    /// </summary>
    public static bool AwaitsCloudCopy
    {
        get => Preferences.GetInt(AwaitsCloudCopyKey) == 1;
        set => Saved.Set(AwaitsCloudCopyKey, value ? 1 : 0);
    }

    public static string KeyOf(int number) => FormattableString.Invariant($"{WalletInstance.StorageKey}_unreadable_{number}");

    public static void Keep(string stored)
    {
        var number = 1;
        while (Preferences.GetText(KeyOf(number), stored) != stored)
            number++;
        Preferences.Set(KeyOf(number), stored);
        AwaitsCloudCopy = true;
        Log.Warning($"The preference {WalletInstance.StorageKey} can't be read. Its text is kept as {KeyOf(number)}.");
        Alerts.Show("Saved game damaged",
            "Some of your coins, hints or removers can't be read any more. What was stored is kept in the game's folder.").Forget();
    }
}
