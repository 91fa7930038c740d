namespace Cellora.Store;

sealed class StoreSetup : FolderSetup
{
    public override void BeforeFirstScene() => IAPHelper.InitIsRich();
}
