/*
 * Asks for a store update and shows it in a native alert, whose callback is turned into a task
 * that can be awaited. An update that isn't optional is asked for in an endless loop, which holds
 * back the start steps behind it; an optional one opens the store or is noted as skipped.
 */
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>Tells the player of a newer version, before the game is loaded.</summary>
static class StoreUpdateNotice
{
    /// <summary>Never ends when the update is a must.</summary>
    public static async Task CheckAndShowStoreUpdatePopupAsync()
    {
        // Goes on only if the check says true and also brings an update; in all other cases the
        // start continues without a notice.
        if (await StoreUpdateHelper.CheckForStoreUpdateAsync(Profile.CurrentVersion) is not (true, { } update))
            return;
        while (!update.IsOptionalUpdate)
        {
            // The answer doesn't matter here: the store opens after it, and a second later the
            // alert is back for a player who returns without the update.
            await Ask(update, refusal: null);
            Ledgerwick.OpenStore(null, false);
            await Frames.Delay(1);
        }
        if (await Ask(update, "Later"))
            Ledgerwick.OpenStore(null, false);
        else
            StoreUpdateHelper.LastSkippedVersion = update.Version!;
    }

    static Task<bool> Ask(StoreUpdate update, string? refusal)
    {
        // Each alert needs a source of its own, since SetResult throws when it is called a second
        // time.
        var answer = new TaskCompletionSource<bool>();
        NativeInterface.ShowAlert(
            Or(update.Title, "Update Available!"),
            Or(update.Message, "A new version is ready!\nUpdate now for a better experience"),
            Or(update.Button, "Update"),
            refusal,
            answer.SetResult);
        return answer.Task;
    }

    static string Or(string? text, string usual) => string.IsNullOrEmpty(text) ? usual : text;
}
