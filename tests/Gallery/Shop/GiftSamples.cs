/*
 * Opens the push gift popup with different messages, after starting the store.
 */
using Cellora.Net;

namespace Cellora.Gallery;

static class GiftSamples
{
    [Sample] static void PushGiftCoins(SteppedGame game) => Open(game, "coin", "250");

    [Sample] static void PushGiftHints(SteppedGame game) => Open(game, "hint", "3");

    [Sample] static void PushGiftNoAds(SteppedGame game) => Open(game, "adfree", "1");

    /// <summary>
    /// The item is a package's name here. It is read before Open starts the store, so the catalogue
    /// must be readable by then.
    /// </summary>
    [Sample] static void PushGiftLevels(SteppedGame game) => Open(game, DataContainer.Data.packages[1].name, "5");

    [Sample] static void PushGiftNotice(SteppedGame game) => Open(game, null, null, "https://example.org/club");

    static void Open(SteppedGame game, string? item, string? amount, string? url = null)
    {
        game.StartStore();
        // The text is percent-encoded, as "%20" for a space shows.
        PopupManager.Show("PushGiftPopup", new ControlCenter.Msg
        {
            idx = "1", desc = "Thank%20you%20for%20playing%20with%20us!", item = item, amount = amount, url = url,
        });
    }
}
