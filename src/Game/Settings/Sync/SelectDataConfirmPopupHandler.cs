/*
 * Asks for a second yes before one copy of the progress replaces the other. OnWillEnter fills the
 * single wide panel from a SelectDataConfirmParam. The popup then closes with true from Confirm
 * alone, and with false from the close button or, through SyncPopup, the back key.
 */
using Cellora.CloudSave;

namespace Cellora.Settings;

/// <summary>Shows the chosen copy once more, and closes with whether the player is sure.</summary>
[Guarded]
sealed class SelectDataConfirmPopupHandler : SyncPopup
{
    readonly DataSyncDataInfo selectedDataInfo = new(isWide: true);

    public override void OnWillEnter(object? param)
    {
        var (selectedResult, selectedData) = (SelectDataConfirmParam)param!;
        selectedDataInfo.SetData(selectedData);
        // Any result other than SelectServer gets the device's title, so None would be shown as
        // the device's copy too.
        selectedDataInfo.SetTitle(selectedResult == ResolveDataConflictResult.SelectServer
            ? DataSyncDataInfo.ServerTitle
            : DataSyncDataInfo.DeviceTitle);
    }

    protected override SceneObject Layout() => new PopupFrame("Keep this progress?")
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 22,
            With =
            {
                selectedDataInfo,
                new Label("The other progress will be replaced.", Fonts.Body) { Color = Palette.CoralText },
                new HexButton(ButtonLook.Amber, "Confirm") { Size = new(360, 96), IsSerious = true, Clicked = OnClickConfirm },
            },
        },
    };

    protected override void OnClickClose() => Close(false);

    void OnClickConfirm() => Close(true);
}
