/*
 * Drives the cross promotion through a running game: a sample scene supplies the apps, and the
 * tests read back which of them are on screen and in which order the manager holds them. The title
 * shows one app per visit and moves on at the next visit, while the line-up after a clear shows
 * several in place of the banner. Manager, Order and Shown read live state, so a promotion has to
 * be set up before they are used; only the test of the plain game expects no manager at all.
 */
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class CrossPromotionTests : TitleTest
{
    static CrossPromotionManager Manager => CrossPromotionManager.Instance!;

    static string Order => string.Concat(Manager.Apps.Select(static app => app.App_id));

    /// <summary>
    /// Joins the ids of the frames found in the scene, so "" means that no app is visible, whereas
    /// Order reads the whole list.
    /// </summary>
    static string Shown => string.Concat(Scenes.FindAll<CrossPromotionFrame>().Select(static frame => frame.CurCP!.App_id));

    [Fact]
    public void The_game_as_it_ships_promotes_nothing()
    {
        OpenSample("FreeCoinsBubble");
        Assert.Null(CrossPromotionManager.Instance);
        Assert.DoesNotContain("Ad", Scenes.FindAll<Pill>().Select(static pill => pill.Text));
    }

    [Fact]
    public void Each_visit_of_the_title_shows_the_next_app_also_after_the_list_has_shrunk()
    {
        // A stored index of 5 may lie beyond the list. The expected C, A, B fits three apps
        // counted round: 5 % 3 = 2 gives C, then 0 and 1.
        Preferences.Set("nextAnimatorIdx", 5);
        OpenSample("PromotionOnTitle");
        Assert.Equal("C", Shown);
        ComeBack();
        Assert.Equal("A", Shown);
        // A refresh alone must not use up a turn: A stays until the title is visited again.
        Manager.Refresh();
        Assert.Equal("A", Shown);
        ComeBack();
        Assert.Equal("B", Shown);
    }

    [Fact]
    public void It_hides_behind_a_popup_and_goes_with_the_ads()
    {
        OpenSample("PromotionOnTitle");
        PopupManager.Show("InstantMessagePopup", "Hello");
        Step();
        Assert.Equal("", Shown);
        CloseTop();
        Assert.Equal("A", Shown);

        Director.RemoveBanner();
        ComeBack();
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_tap_opens_the_store_a_moment_later_and_reports_its_zone()
    {
        OpenSample("PromotionOnTitle");
        PlatformContext.ConfigurationTable.store_address = "https://store.test/{0}";
        PlatformContext.ConfigurationTable.promotion_click_address = "https://clicks.test";
        Web.Answer("https://clicks.test", "");
        Click("promotion");
        // The click only starts a delay, so nothing is open yet. Afterwards {0} has been replaced
        // by the id of the app shown.
        Assert.Empty(Device.OpenedAddress);
        Pass(0.4f);
        Assert.Equal("https://store.test/A", Device.OpenedAddress);
        Assert.Contains(Web.Sent, static request => request.Url == "https://clicks.test/A?&af_siteid=com.corvane.cellora"
            + "&af_ad=gameA-icon&pid=corvane&af_cost_model=CPI&af_cost_currency=USD&af_cost_value=0.0&c=IntroScene");
    }

    [Fact]
    public void After_a_clear_the_line_up_takes_the_place_of_the_banner_and_moves_on_by_two()
    {
        OpenSample("PromotionAfterClear");
        Assert.Equal("ABCDEF", Shown);
        Assert.True(AdManager.Instance!.BannerInst!.IsHidden);
        // An app counts as impressed once it has been in view: the first is at once, the sixth
        // only after the drag brings it in.
        Assert.Equal((true, false), (Manager.Apps[0].IsImpressed, Manager.Apps[5].IsImpressed));
        Drag(Sight.PointOf("avatar_4"), Sight.PointOf("avatar_1"));
        Pass(1);
        Assert.True(Manager.Apps[5].IsImpressed);

        Click("Next");
        Pass(0.5f);
        Assert.Equal(("", "CDEFAB"), (Shown, Order));
        Assert.False(AdManager.Instance.BannerInst.IsHidden);
    }

    [Fact]
    public void Only_the_head_of_the_list_takes_turns_when_that_is_set()
    {
        CrossPromotionSamples.Promote(5);
        // With three rotating, one step turns ABC into BCA and leaves D and E in place.
        CrossPromotionSettings.Instance.RotatingCount = 3;
        Manager.RotateOrder(1);
        Assert.Equal("BCADE", Order);
    }

    [Theory]
    [InlineData(4, 1000)]
    [InlineData(6, 1408.75f)]
    public void From_five_apps_on_the_strip_is_wider_than_its_view(int apps, float width) =>
        Assert.Equal(width, new LineupStrip(1000, 1700, apps).Width, 0.01f);
}
