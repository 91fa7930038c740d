/*
 * Checks where the ad banner puts the lower edge of the page, of popups and of objects in the
 * world. BlockBannerAnchor notices a change in Poll and tells its listeners there, so tests poll
 * by hand after a change they want to measure at once. The constructor's poll sets the starting
 * point at 640 by 960, before a test adds its listeners.
 */
using Cellora.Ads;
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class BannerAnchorTests : StoreTest
{
    public BannerAnchorTests()
    {
        this.StartShop(Store);
        Screen.Resize(640, 960);
        BlockBannerAnchor.Poll();
    }

    [Fact]
    public void Each_change_is_told_once_though_a_listener_fails()
    {
        var told = 0;
        // The broken listener is added first, so the second hears of a change only if the
        // exception is caught between them.
        BlockBannerAnchor.OnBannerChanged += () => throw new IOException("broken listener");
        BlockBannerAnchor.OnBannerChanged += () => told++;
        BlockBannerAnchor.Poll();
        Assert.Equal((0, -10), (told, BlockBannerAnchor.GetBannerPositionY()));

        ShowBanner();
        BlockBannerAnchor.Poll();
        Assert.Equal(1, told);
        Assert.InRange(BlockBannerAnchor.CurrentBannerHeightPx, 100, 101);

        Screen.Resize(1280, 1920);
        BlockBannerAnchor.Poll();
        Assert.Equal(2, told);
        Assert.InRange(BlockBannerAnchor.CurrentBannerHeightPx, 200, 201);
        // The view is 20 units high, from -10 to 10, so 100 of 960 pixels are 100 / 48 = 2.08
        // units. Twice the screen with twice the banner gives the same -7.92.
        Assert.Equal(-10 + 100 / 48f, BlockBannerAnchor.GetBannerPositionY(), 0.03f);
    }

    [Fact]
    public void A_purchase_gives_the_page_the_banners_room()
    {
        var page = new PageFrame();
        Scenes.Keep(new Canvas { page });
        ShowBanner();
        Assert.Equal(860, page.Stage.Height);

        Finish(StoreHelper.Purchase("coin120"));
        BlockBannerAnchor.Poll();
        Assert.Equal((960, 0), (page.Stage.Height, BlockBannerAnchor.CurrentBannerHeightPx));
    }

    [Theory]
    [InlineData("QuestPopup")]
    [InlineData("StorePopup")]
    public void A_networks_banner_lies_below_the_lowest_bar_of_a_popup_and_a_practice_banner_takes_no_room(string popup)
    {
        ShowBanner();
        Assert.Equal((0, 960), Room());

        // Until here the practice banner shows, and the popup reaches from 0 to 960. From here the
        // scripted network's banner pushes the foot up by its height.
        IAdSdk.Current = new ScriptedAds();
        Screen.Resize(1280, 1920);
        var room = Room();
        Assert.Equal((BlockBannerAnchor.CurrentBannerHeightPx, 1920), room);
        Assert.True(room.Below > 0);

        (float Below, float Above) Room() // the banner comes while the popup still does
        {
            AdManager.Instance!.HideBanner();
            BlockBannerAnchor.Poll();
            PopupManager.Show(popup);
            Pass(0.1f);
            AdManager.Instance.ShowBanner();
            BlockBannerAnchor.Poll();
            Pass(1);
            var (foot, stage) = (Find("foot"), Find("stage"));
            PopupManager.CloseAllImmediate();
            return (MathF.Round(foot.ToScreen(foot.Rect.Min).Y), MathF.Round(stage.ToScreen(stage.Rect.Max).Y));
        }

        static Element Find(string name) => Scenes.FindAll<Element>().Last(element => element.Name == name);
    }

    [Fact]
    public void A_bridge_follows_the_banner_also_after_another_was_destroyed()
    {
        PopupManager.Show("InstantMessagePopup", "");
        var screen = (PopupHandler)PopupManager.CurrentPopup!;
        var (kept, gone) = (new SceneObject { new BannerAnchorBridge() }, new SceneObject { new BannerAnchorBridge() });
        screen.Owner.Add(new SceneObject { new Camera { Size = 10 }, kept, gone });
        // The move takes 0.5 seconds, so the position is read after 0.6.
        BannerAnchorBridge.CheckChangingAnchor(screen, 0.5f);
        Pass(0.6f);
        Assert.Equal(-10, kept.WorldPosition.Y, 3);

        gone.Destroy();
        ShowBanner();
        Pass(1.2f);
        Assert.Equal(-10 + 100 / 48f, kept.WorldPosition.Y, 0.03f);

        Finish(StoreHelper.Purchase("coin120"));
        Pass(0.6f);
        Assert.Equal(-10, kept.WorldPosition.Y, 3);
    }

    void ShowBanner()
    {
        AdManager.Instance!.Run(AdManagerMode.All);
        StepUntil(() => BlockBannerAnchor.IsBannerActive);
        // Polling here makes the banner's height known before the caller measures; a further poll
        // without a change tells nobody.
        BlockBannerAnchor.Poll();
    }
}
