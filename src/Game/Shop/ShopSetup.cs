/*
 * Registers the shop's popups and widgets as templates, and hooks up its banner facts, store
 * availability, bought offers and reward notice once the assemblies are loaded.
 */
namespace Cellora.Shop;

sealed class ShopSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<StorePopupHandler>();
        ScreenTemplates.Add<SpecialSalePopupHandler>();
        ScreenTemplates.Add<IapUnLockPackagePopupHandler>();
        ScreenTemplates.Add<BundleBuyPopupHandler>();
        // Widgets are registered under a key with a factory, so each use of it makes a new one;
        // popups need only their type. The badge's key is a constant, while CoinHandler's is
        // derived from its type.
        Templates.Add(CoinBars.BundleBadgeTemplate, static () => new BundleBadgeUI());
        Templates.Add(Widget.TemplateOf(typeof(CoinHandler)), static () => new CoinHandler());
        ScreenTemplates.Add<CPPopupHandler>();
        ScreenTemplates.Add<BFConduitPopupHandler>();
        ScreenTemplates.Add<BFSerialPopupHandler>();
        ScreenTemplates.Add<BFBestDealPopupHandler>();
        ScreenTemplates.Add<VTConduitPopupHandler>();
        ScreenTemplates.Add<VTSerialPopupHandler>();
        ScreenTemplates.Add<VTBestDealPopupHandler>();
        ScreenTemplates.Add<VideoAdsPopupHandler>();
        ScreenTemplates.Add<PushGiftPopupHandler>();
    }

    public override void AssembliesLoaded()
    {
        IBanner.Link.Connect(new BannerFacts());
        StoreAvailability.Hook();
        BoughtOffers.Register();
        PlayGrantedRewardNotice.Register();
    }
}
