using Cellora.Account;
using Cellora.Store;

namespace Cellora.Services;

// The plain way from the inbox to the wallet. It keeps no record on the way, so a game that is stopped between the server's
// answer and the save loses those gifts: the director goes a way of its own.
partial class FrostkinHelper
{
    const int TimeOutForPlatformInit = 15;

    [Guarded(Failure = DefaultReceiveItemsResult.ReceiveItemFail)]
    public static async Task<DefaultReceiveItemsResult> ShowDefaultReceiveItemsPopup()
    {
        using var wait = ScreenLock.IfFree(enableCurtain: true);
        if (!await TaloranHelper.WaitReady() || await LoadItems() is not { } items)
            return DefaultReceiveItemsResult.LoadItemFail;
        if (items.Length == 0)
            return DefaultReceiveItemsResult.Empty;
        if (!await WaitUntilPlatformInit())
            return DefaultReceiveItemsResult.PlatformInitFail;
        if (!await Announce(GetTitle(items), GetDescription(items)))
            return DefaultReceiveItemsResult.UserCancelled;
        if (!await ReceiveMultipleItems(items))
            return DefaultReceiveItemsResult.ReceiveItemFail;

        Array.ForEach(items, static item => item.Gain());
        Wallet.Save();
        return DefaultReceiveItemsResult.Success;
    }

    static async Task<bool> WaitUntilPlatformInit()
    {
        R7NLogger.Log("Frostkin :: WaitUntilPlatformInit");
        for (var waits = 0; waits < TimeOutForPlatformInit; waits++)
        {
            if (Platform.IsInitialized)
            {
                R7NLogger.Log("Frostkin :: WaitUntilPlatformInit : wait complete");
                return true;
            }
            R7NLogger.Log("Frostkin :: WaitUntilPlatformInit : wait ..");
            await Frames.Delay(1);
        }
        R7NLogger.Log("--------------------- Frostkin :: WaitUntilPlatformInit : timeout !!");
        return false;
    }
}
