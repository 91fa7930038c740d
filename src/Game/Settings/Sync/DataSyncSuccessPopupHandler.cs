using Cellora.Flow;
using Cellora.Play;

namespace Cellora.Settings;

/// <summary>Tells that the sync is done. However it is closed, a page is built anew from the progress as it is now.</summary>
[Guarded]
sealed class DataSyncSuccessPopupHandler : SyncPopup
{
    protected override SceneObject Layout() => new PopupFrame("Connected", 544)
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon("icon_cloud", 120, Palette.Lagoon),
                Centred("Your progress is on the server. You can look up your sync code in the settings."),
                new LocalServerNote(),
                new HexButton(ButtonLook.Amber, "OK") { Clicked = OnClickOK },
            },
        },
    };

    protected override void OnClickClose() => OnClickOK();

    void OnClickOK()
    {
        Close();
        PlaySceneHandler.PutBoardAside();
        if (SceneBridge.CurrentSceneName() == Director.TitlePage)
            SceneBridge.ChangeTo(Director.TitlePage);
        else
            SceneBridge.ChangeTo("PackageScene", DataContainer.Data.currentPackage is { isRotateMode: true });
    }
}
