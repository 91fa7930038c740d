namespace Cellora;

sealed class UiKitSetup : FolderSetup
{
    public override void AddTemplates() => ScreenTemplates.Add<InstantMessagePopupHandler>();
}
