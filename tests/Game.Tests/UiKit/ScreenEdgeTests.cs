/*
 * Checks everything that keeps clear of screen edges, notches and banners, or follows the camera
 * and the order of a canvas. The tests set a window size and insets, put the component into a
 * scene and compare the anchors, offsets or scales it sets. Several change the window again
 * afterwards, since a component must follow from the new values and not add to its earlier move.
 * The second value of Screen.Insets is the bottom and the fourth the top.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class ScreenEdgeTests : GameTest
{
    [Fact]
    public void A_panel_clears_the_banner_as_long_as_that_shows()
    {
        var banner = new Banner { CurrentBannerHeightPx = 150 };
        IBanner.Link.Replace(banner);
        Screen.Resize(750, 1500);
        Screen.Insets = new(0, 0, 0, 60);
        var panel = new Element { Anchor = Anchor.Fill, With = { new MinMaxSafeArea() } };
        Scenes.Add(new Canvas { panel });
        // The banner takes 150 / 1500 = 0.1 at the bottom; the top gives way by half the inset, 30
        // / 1500 = 0.02.
        Assert.Equal(new Anchor(new(0, 0.1f), new(1, 0.98f)), panel.Anchor);

        banner.CurrentBannerHeightPx = 0;
        // A new banner height alone doesn't move the panel here; the refresh has it measured
        // again.
        ScreenEdges.Refresh();
        Assert.Equal(new Anchor(Vector2.Zero, new(1, 0.98f)), panel.Anchor);
    }

    [Fact]
    public void A_team_panel_goes_part_of_the_way_and_stays_there()
    {
        Screen.Insets = new(0, 34, 0, 44);
        var panel = new Element { Anchor = Anchor.Fill, With = { new Teams.MinMaxSafeArea() } };
        Scenes.Add(new Canvas { panel });
        Screen.Insets = default;
        Screen.Resize(750, 1500);
        // Two fifths of the insets: 0.4 * 34 = 13.6 and 0.4 * 44 = 17.6. They stay although the
        // insets are gone by now.
        Assert.Equal((13.6f, -17.6f), (panel.OffsetMin.Y, panel.OffsetMax.Y));
    }

    [Fact]
    public void Things_move_by_the_inset_once_however_often_they_are_shown_or_the_window_changes()
    {
        Screen.Resize(1280, 1920);
        Screen.Insets = new(0, 48, 0, 96);
        var bar = new Element { new SafeAreaControlCanvas() };
        var logo = new SceneObject { new SafeAreaControl() };
        var corner =
            new SceneObject { new BridgeWorldAnchor { corner = BridgeWorldAnchor.Corner.LowerLeft, offsetUnit = new(1, 0) } };
        var root =
            Scenes.Add(new SceneObject { new Camera { Tag = Camera.MainTag, Size = 5 }, new Canvas { bar }, logo, corner });
        root.Active = false;
        root.Active = true;
        // In a window of 1280 the canvas counts two pixels as one unit, so 96 pixels are 48.
        // Sleeping and waking must not move the bar a second time.
        Assert.Equal(-48, bar.Y);
        Assert.Equal(0, Vector2.Distance(new(-5.667f, -9.5f), corner.Position.AsVector2()), 0.001f);

        Screen.Resize(640, 960);
        // At 640 a pixel is a unit. A move added to the first one would give -144.
        Assert.Equal(-96, bar.Y);
        Assert.Equal(-0.95f, logo.Y, 0.001f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sprites_in_a_popup_stay_above_its_canvas(bool isOnCanvas)
    {
        var (canvas, sprite) = (new Canvas { Order = 30 }, new Sprite { Order = 2 });
        var layer = isOnCanvas ? canvas : new SceneObject();
        layer.Add(new PopupWorldLayerSync());
        layer.Add(sprite);
        // Here the sync sits one level below the canvas and has to find the order of its parent.
        if (!isOnCanvas)
            canvas.Add(layer);
        Scenes.Add(canvas);
        Step();
        // The canvas order, the sprite's own order and a gap of 5: 30 + 2 + 5. The sprite's own 2
        // is kept apart, so a new canvas order gives 47 and doesn't pile up.
        Assert.Equal(37, sprite.Order);
        canvas.Order = 40;
        Step();
        Assert.Equal(47, sprite.Order);
    }

    /// <summary>
    /// An inset of 60 in 2340 is 0.02564. The notch adds 0.01 at the bottom and takes 0.02 off the
    /// top. In the wide window 0.21875 goes on either side, which leaves 1152 of 2048 pixels.
    /// </summary>
    [Theory]
    [InlineData(1080, 2340, false, 0, 0.02564f, 0.97436f)]
    [InlineData(1080, 2340, true, 0, 0.03564f, 0.95436f)]
    [InlineData(2048, 1536, false, 0.21875f, 0.03906f, 0.96094f)]
    public void A_safe_panel_follows_the_window_and_its_extensions(
        int width, int height, bool hasNotch, float left, float bottom, float top)
    {
        var notch =
            new IosNotchOffsetSafeAreaExtension { bottomRatioOffset = 0.01f, topRatioOffset = -0.02f, fakeDevice = hasNotch };
        var panel = new Element { new ExtensibleSafeArea(), notch, new PortraitSafeArea() };
        Scenes.Add(new Canvas { panel });
        Step();
        Screen.Insets = new(0, 60, 0, 60);
        Screen.Resize(width, height);

        Assert.Equal(0, Vector2.Distance(new(left, bottom), panel.Anchor.Min) + Vector2.Distance(
            new(1 - left, top), panel.Anchor.Max), 0.0001f);
    }

    /// <summary>
    /// In the tall windows size times width / height stays 6.667, so the same width is seen: 11.852
    /// * 0.5625 and 14.815 * 0.45. The wide window has size 10. The layer's stretch is the seen
    /// width divided by 6.9, as in 40 / 6.9 = 5.797.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 11.852f, 1.932f)]
    [InlineData(1080, 2400, 14.815f, 1.932f)]
    [InlineData(1920, 960, 10, 5.797f)]
    public void A_fitted_camera_follows_the_window_and_a_layer_of_effects_follows_the_camera(
        int width, int height, float size, float stretch)
    {
        var camera = new Camera { new TutorialCamFit() };
        var layer = new SceneObject { new BGStretchForEffect { cam = camera } };
        Scenes.Add(new SceneObject { layer, camera });

        Screen.Resize(width, height);

        Assert.Equal(size, camera.Size, 0.001f);
        Assert.Equal(0, Vector2.Distance(new(stretch, 2 * size / 11.5f), layer.ScaleXY), 0.001f);
    }

    sealed class Banner : IBanner
    {
        public int CurrentBannerHeightPx { get; set; }
    }
}
