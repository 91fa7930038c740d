namespace Cellora.Shop;

sealed class ShopSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<VideoAdsPopupHandler>();
    }

    public override void AssembliesLoaded()
    {
        IBanner.Link.Connect(new BannerFacts());
        StoreAvailability.Hook();
    }
}
