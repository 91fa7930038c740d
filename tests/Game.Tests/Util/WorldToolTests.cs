using System.Numerics;
using SkiaSharp;

namespace Cellora.Game.Tests;

public class WorldToolTests : GameTest
{
    [Theory]
    [InlineData(-1.5f, 0, 1, -1.5f)]
    [InlineData(-1, 0, 0, -1)]
    [InlineData(-0.4f, 0, 0, 0)]
    [InlineData(3, 0, 0, 1.5f)]
    [InlineData(-1, 2.75f, 1, 0)]
    [InlineData(-5.5f, 0, 1, -5)]
    public void Pages_follow_a_drag_along_their_way_and_settle(float x, float y, int page, float held)
    {
        var view = OpenSample<UtilityScrollView>("WorldScrollView");
        var ends = 0;
        view.onScrollEnd += _ => ends++;

        Draw(
            () => Assert.Equal(held, view.itemRoot.X, 0.05f),
            Camera.Main!.WorldToScreen(default), Camera.Main.WorldToScreen(new(x, y)));
        Pass(3);

        Assert.Equal((page, -5f * page), (view.GetScrollIndex(), view.itemRoot.X));
        Assert.Equal(x < -5 ? 2 : 1, ends);
    }

    [Fact]
    public void The_last_page_is_the_limit_and_messages_reach_their_method()
    {
        var view = OpenSample<UtilityScrollView>("WorldScrollView");
        var receiver = new Receiver();
        (view.targetObject, view.messageScroll) = (Scenes.Add(new SceneObject { receiver }), nameof(Receiver.Turned));

        view.SetScrollIndex(99, 0);
        view.SetScrollIndex(4, 0);

        Assert.Equal(4, view.GetScrollIndex());
        Assert.Same(view.Owner, Assert.Single(receiver.Views));
    }

    [Theory]
    [InlineData("5", "5")]
    [InlineData("74123", "74123")]
    [InlineData("11221", "121")]
    [InlineData("12-", "")]
    [InlineData("-5", "")]
    public void A_pattern_counts_when_it_begins_and_ends_in_a_circle(string stroke, string heard)
    {
        StartSetups();
        Scenes.Add(new Camera { Tag = Camera.MainTag });
        var found = "";
        foreach (var pattern in new[] { "5", "74123", "121", "12" })
        {
            InputPatternManager.RegisterPattern(pattern, () => found += pattern);
            InputPatternManager.RegisterPattern(pattern, () => found += "second");
            InputPatternManager.UnRegisterPattern(pattern, () => { });
        }
        Step();

        Draw(() => { }, [.. stroke.Select(cell => Screen.Size / 3
            * (cell == '-' ? Vector2.One : new Vector2((cell - '1') % 3 + 0.5f, (cell - '1') / 3 + 0.5f)))]);

        Assert.Equal(heard, found);
    }

    [Theory]
    [InlineData(1500, 1000, 2, false, 0, 0)]
    [InlineData(2160, 1000, 2, false, 0, 0)]
    [InlineData(2160, 1000, 3, false, -6.6f, 0)]
    [InlineData(600, 1300, 2, false, 2.051f, 0)]
    [InlineData(600, 1300, 2, true, 0, 4.444f)]
    public void An_anchor_follows_its_edge(int width, int height, float widest, bool top, float x, float y)
    {
        Screen.Resize(width, height);
        Scenes.Add(new Camera { Tag = Camera.MainTag, Size = 10 });

        var thing = Scenes.Add(new SceneObject { new GUIAnchor2 { anchor = new(left: true, top: top), range = new(0, widest) } });

        Assert.Equal(x, thing.X, 0.01f);
        Assert.Equal(y, thing.Y, 0.01f);
    }

    [Fact]
    public void A_camera_that_is_off_takes_a_picture_which_a_mesh_shows_upright()
    {
        var photographer = OpenSample<RenderTextureCamera>("CameraPicture");
        using var picture = photographer.BuildTexture2D()!;
        using var screen = Photo.Take();
        var square = Camera.Main!.WorldToScreen(new(-2.5f + 5 / 3f, -3 + 5 / 3f));

        Assert.Equal((256, 256, false), (picture.Width, picture.Height, ((Camera)photographer.Owner).Enabled));
        Assert.Equal(SKColor.Parse(Palette.Honey.ToString()), picture.GetPixel(213, 43));
        Assert.Equal(Palette.Honey.G, screen[(int)square.X, (int)square.Y].G, 0.02f);

        ExpectError("has no room");
        using var small = new SKBitmap(8, 8);
        Assert.False(photographer.BuildTexture2D(small));
    }

    [Fact]
    public void Trimming_keeps_every_pixel_that_can_be_seen()
    {
        using var picture = Core.JxTool.CreateDummyTexture(4, 4, SKColors.Empty);
        ExpectError("clear all over");
        Assert.False(picture.Trim());
        picture.SetPixel(1, 1, SKColors.Red);
        picture.SetPixel(2, 3, new(0, 0, 0, 1));

        Assert.True(picture.Trim());

        Assert.Equal((2, 3, SKColors.Red, (byte)1),
            (picture.Width, picture.Height, picture.GetPixel(0, 0), picture.GetPixel(1, 2).Alpha));
    }

    [Fact]
    public void A_tree_is_named_and_moved_to_a_layer()
    {
        var leaf = new SceneObject("Leaf");
        Scenes.Add(new SceneObject("Root") { new SceneObject("Child") { leaf } }).ChangeLayersRecursively("UI");

        Assert.Equal(("Root/Child/Leaf", Layers.UI), (leaf.GetFullName(), leaf.Layer));
    }

    [Fact]
    public void A_recycler_reuses_free_copies_before_it_makes_more()
    {
        var recycler = new ObjectRecycler(new SceneObject("shot"), 3);
        var reports = "";
        recycler.onObjectRecyclerChanged += (free, all) => reports += $"{free}/{all} ";

        var taken = Enumerable.Range(0, 4).Select(_ => recycler.nextFree).ToList();
        recycler.freeObject(taken[1]);
        Assert.Same(taken[1], recycler.nextFree);
        recycler.freeAll();

        Assert.True(recycler.nextFree.ActiveInTree);
        Assert.Equal("2/3 1/3 0/3 0/4 1/4 0/4 3/4 ", reports);
    }

    [Theory]
    [InlineData(GUIAnchor2.eScaleType.NONE, 2, 2)]
    [InlineData(GUIAnchor2.eScaleType.ALL, 1.125f, 1.125f)]
    [InlineData(GUIAnchor2.eScaleType.HORIZON, 1.5f, 2)]
    [InlineData(GUIAnchor2.eScaleType.ORTH_ALL, 3.556f, 3.556f)]
    [InlineData(GUIAnchor2.eScaleType.ORTH_HORIZON, 2, 2.667f)]
    internal void Laid_out_twice_an_anchor_scales_both_axes_twice_and_a_single_one_once(GUIAnchor2.eScaleType scale, float x, float y)
    {
        Screen.Resize(600, 1200);
        Scenes.Add(new Camera { Tag = Camera.MainTag });
        var anchor = new GUIAnchor2 { scale = scale };
        var thing = Scenes.Add(new SceneObject { ScaleXY = new(2) });
        thing.Add(anchor);

        anchor.RecalcLayout();

        Assert.Equal(0, Vector2.Distance(new(x, y), thing.ScaleXY), 0.01f);
    }

    [Fact]
    public void An_anchor_between_two_edges_is_squeezed_and_misses_its_camera()
    {
        Screen.Resize(600, 1200);
        Scenes.Add(new Camera { Tag = Camera.MainTag });
        var anchor = new GUIAnchor2 { anchor = new(left: true, right: true) };
        Scenes.Add(new SceneObject { X = 4 }).Add(anchor);

        Assert.Equal(3, anchor.Owner.X, 0.01f);
        Assert.Equal("min(0), max(2)", anchor.range.ToString());
        Assert.Contains("Invalid Camera !!!", Warnings);
    }

    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(2, false, 11)]
    [InlineData(2, true, 9)]
    public void Pages_that_are_stacked_downward_rest_higher_after_the_first(int page, bool hasSlot, float y)
    {
        var view = OpenSample<UtilityScrollView>("WorldScrollView");
        view.items.ForEach(item => (item.X, item.Y) = (0, -item.X));
        view.haveExpendSlot = hasSlot;

        view.SetScrollIndex(page, 0);

        Assert.Equal(y, view.itemRoot.Y, 0.001f);
    }

    [Fact]
    public void Past_the_margin_pages_keep_following_and_without_a_speed_they_settle_at_once()
    {
        var view = OpenSample<UtilityScrollView>("WorldScrollView");
        var heard = "";
        view.bounceBackSpeed = 0;
        view.onScrollBegin += _ => heard += "begin ";
        view.onScroll += _ => heard += "scroll ";
        view.onScrollEnd += _ => heard += "end ";
        static Vector2 At(float x, float y = 0) => Camera.Main!.WorldToScreen(new(x, y));

        Draw(() => Assert.Equal(-0.3f, view.itemRoot.X, 0.05f), At(0), At(-0.4f), At(-0.6f), At(-0.3f));
        Assert.Equal(("begin scroll end ", 0f), (heard, view.itemRoot.X));

        heard = "";
        Draw(() => Assert.Equal(0, view.itemRoot.X), At(0, 7), At(-3, 7)); // beside the view
        Assert.Equal("end ", heard);

        Draw(() => Assert.Equal(-0.643f, view.itemRoot.X, 0.05f), At(0), At(-0.643f, 0.766f)); // 50 degrees off
    }

    [Fact]
    public void A_camera_keeps_the_size_of_the_screen_that_it_began_on_and_its_mask_after_clearing()
    {
        Screen.Resize(60, 80);
        var (camera, photographer) = (Scenes.Add(new Camera { Mask = 5 }), new RenderTextureCamera { useFullScreen = true });
        camera.Add(photographer);
        Screen.Resize(100, 100);

        photographer.Clear();
        using var picture = photographer.BuildTexture2D()!;

        Assert.Equal((60, 80, 5u), (picture.Width, picture.Height, camera.Mask));
    }

    [Fact]
    public void An_object_is_put_back_to_no_place_turn_or_scale()
    {
        var thing = new SceneObject { Position = new(1, 2, 3), ScaleXY = new(2), Rotation = 30, Tilt = new(0, 90) };

        thing.SetDefault();

        Assert.Equal((Vector3.Zero, Vector2.One, 0f, Vector2.Zero), (thing.Position, thing.ScaleXY, thing.Rotation, thing.Tilt));
    }

    void Draw(Action whileHeld, params Vector2[] points)
    {
        Input.Press(points[0]);
        Step();
        foreach (var point in points)
        {
            Input.Move(point);
            Step();
        }
        whileHeld();
        Input.Release(points[^1]);
        Step();
    }

    sealed class Receiver : Component
    {
        public List<SceneObject> Views { get; } = [];

        public void Turned(SceneObject view) => Views.Add(view);
    }
}
