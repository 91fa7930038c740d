/*
 * Opens the store for an update and decides whether the player may close the popup. The frame's
 * own close button calls Close directly, so OnWillEnter hides it when the update is mandatory. The
 * escape key and the update button go through CloseUnlessMandatory instead.
 */
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Settings;

/// <summary>Sends the player to a newer version. When that is a must, there is no way past this popup.</summary>
[Guarded]
sealed class StoreUpdatePopupHandler : PopupHandler
{
    const string APP_NAME = "Cellora";

    readonly Label description = QuestionCard.Text("");
    /// <summary>
    /// Set by Layout, which must have run before OnWillEnter reaches for the close button.
    /// </summary>
    PopupFrame frame = null!;

    /// <summary>
    /// Without a suggestion the comparison is with null and gives false, so the popup can be
    /// closed.
    /// </summary>
    static bool IsMandatory => StoreUpdateChecker.GetVersionSuggestion()?.UpdatePriority == UpdatePriority.MustImmediately;

    static string StoreName => PlatformContext.StoreType switch
    {
        StoreType.AppleStore or StoreType.MacAppStore => "App Store",
        StoreType.GoogleStore => "Google Play",
        StoreType.AmazonStore => "Amazon Appstore",
        StoreType.WindowsStore => "Microsoft Store",
        _ => "the download page",
    };

    public override void OnWillEnter(object? param)
    {
        frame.CloseButton.Active = !IsMandatory;
        description.Text = $"New version is now available!\nUpdate from {StoreName}\n& enjoy {APP_NAME} more!";
    }

    public override void OnEscape() => CloseUnlessMandatory();

    protected override SceneObject Layout() => frame = QuestionCard.Of("Update", Close,
        description,
        new HexButton(ButtonLook.Amber, "Update now") { Clicked = OnClickUpdateNow });

    void OnClickUpdateNow()
    {
        Ledgerwick.OpenStore(null, false);
        // A mandatory popup stays after the store was opened, so a player who returns without the
        // update finds it again.
        CloseUnlessMandatory();
    }

    void CloseUnlessMandatory()
    {
        if (!IsMandatory)
            Close();
    }
}
