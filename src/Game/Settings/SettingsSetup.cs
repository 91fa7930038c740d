/*
 * Registers the popup classes of the settings and of the cloud save with ScreenTemplates. Several
 * of them are opened elsewhere by a text name, such as "DataSyncDisconnectPopup", so the compiler
 * does not notice when an entry is missing here.
 */
namespace Cellora.Settings;

sealed class SettingsSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<SettingPopupHandler>();
        ScreenTemplates.Add<ExitPopupHandler>();
        ScreenTemplates.Add<NoticePopupHandler>();
        ScreenTemplates.Add<StoreUpdatePopupHandler>();
        ScreenTemplates.Add<ReviewPopupHandler>();
        ScreenTemplates.Add<ReviewCompletePopupHandler>();
        ScreenTemplates.Add<MigratePopupHandler>();
        ScreenTemplates.Add<MigrateCompletePopupHandler>();
        ScreenTemplates.Add<RotateUnLockPackagePopupHandler>();

        ScreenTemplates.Add<DataSyncConnectPopupHandler>();
        ScreenTemplates.Add<DataSyncDisconnectPopupHandler>();
        ScreenTemplates.Add<DataSyncSuccessPopupHandler>();
        ScreenTemplates.Add<DataSyncFailPopupHandler>();
        ScreenTemplates.Add<SelectDataPopupHandler>();
        ScreenTemplates.Add<SelectDataConfirmPopupHandler>();
        ScreenTemplates.Add<DataSyncSaveLoadPopupHandler>();
        ScreenTemplates.Add<DataSyncSaveLoad2PopupHandler>();
        ScreenTemplates.Add<ConnectFailPopupHandler>();
        // Needs its own entry although it inherits everything but its message from
        // ConnectFailPopupHandler, since each entry stands for one concrete type.
        ScreenTemplates.Add<ConnectFailGDPRPopupHandler>();
    }
}
