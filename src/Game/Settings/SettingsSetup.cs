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
    }
}
