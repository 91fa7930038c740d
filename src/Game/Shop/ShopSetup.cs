namespace Cellora.Shop;

sealed class ShopSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<StorePopupHandler>();
        ScreenTemplates.Add<SpecialSalePopupHandler>();
        ScreenTemplates.Add<IapUnLockPackagePopupHandler>();
        ScreenTemplates.Add<BundleBuyPopupHandler>();
        Templates.Add(CoinBars.BundleBadgeTemplate, static () => new BundleBadgeUI());
        ScreenTemplates.Add<CPPopupHandler>();
        ScreenTemplates.Add<VideoAdsPopupHandler>();
        ScreenTemplates.Add<PushGiftPopupHandler>();
    }

    public override void AssembliesLoaded()
    {
        IBanner.Link.Connect(new BannerFacts());
        StoreAvailability.Hook();
        PlayGrantedRewardNotice.Register();
    }
}
