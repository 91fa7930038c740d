/*
 * Turns a SYNC_MESSAGE into the title and text of a one-button card. Layout builds the card with
 * placeholder texts and keeps its frame; OnWillEnter then overwrites both, so it relies on Layout
 * having run.
 */
using Cellora.Account;

namespace Cellora.Settings;

/// <summary>Tells what went wrong online. Its parameter is a <see cref="SYNC_MESSAGE"/>.</summary>
[Guarded]
sealed class DataSyncFailPopupHandler : SyncPopup
{
    public const string PopupName = "DataSyncFailPopup";

    readonly Label message = Centred("");
    PopupFrame frame = null!;

    /// <summary>
    /// A needed restart outranks the rest, and the hint to write an email appears only if a support
    /// address is configured.
    /// </summary>
    static string Advice =>
        TaloranHelper.NeedsRestart ? ServiceUnavailableUiHelper.RestartText
        : PlatformContext.ConfigurationTable.support_email == "" ? "Please try again later."
        : "If this happens again,\nPlease contact us by email.";

    public override void OnWillEnter(object? param)
    {
        // A missing parameter, or one of another type, is treated as CONNECTION_FAIL.
        var reason = param as SYNC_MESSAGE? ?? SYNC_MESSAGE.CONNECTION_FAIL;
        frame.Title = reason == SYNC_MESSAGE.RECONNECT ? "Notice" : "Fail";
        // The first arm must stay on top: its condition covers both reasons, so with no server
        // even NO_NETWORK gives NoServerText instead of advice to check the connection. An
        // unlisted reason leaves the text as it was.
        message.Text = reason switch
        {
            SYNC_MESSAGE.CONNECTION_FAIL or SYNC_MESSAGE.NO_NETWORK when TaloranHelper.HasNoServer =>
                ServiceUnavailableUiHelper.NoServerText,
            SYNC_MESSAGE.CONNECTION_FAIL => "Connection Failed.\n" + Advice,
            SYNC_MESSAGE.NO_NETWORK =>
                $"Connection failed.\nPlease check your\nconnection and {(TaloranHelper.NeedsRestart ? "start the game again" : "try again")}.",
            SYNC_MESSAGE.SAVE_FAIL => "Saving failed.",
            SYNC_MESSAGE.LOAD_FAIL => "Loading failed.",
            SYNC_MESSAGE.RECONNECT => "Sorry for inconvenience.\nData-sync connection is\ndisconnected due to this update.\n"
                + "Please Reconnect to save your data.",
            _ => message.Text,
        };
    }

    protected override SceneObject Layout() => frame = OfflineCard.Of("Fail", OnClickClose, message, OnClickClose);
}
