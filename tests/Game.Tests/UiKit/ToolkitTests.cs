using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class ToolkitTests : GameTest
{
    public ToolkitTests() => Sprites.AddSvg("frame", """<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192"/>""");

    [Theory]
    [InlineData(96, false, 4, 2, 0.25f)] // only the corners
    [InlineData(336, false, 10, 7, 0.25f)] // two tiles and a half
    [InlineData(336, true, 10, 8, 0.5f)]
    public void A_tiled_sprite_cuts_its_last_tile_or_grows_for_it(
        float width, bool isFit, int pieces, float shown, float lastPart)
    {
        var sprite = new SlicedSprite("frame")
        {
            Dimensions = new(width, 96), BorderBottomLeft = new(0.25f), BorderTopRight = new(0.25f), IsTiled = true, IsFit =
                isFit,
        };

        Assert.Equal((pieces, Rect.Around(default, new(shown, 2))), (sprite.Pieces!.Count, sprite.Bounds));
        Assert.Equal(lastPart, sprite.Pieces[^2].Part.Width);
    }

    [Fact]
    public void Committing_again_cuts_from_the_whole_picture()
    {
        var (expand, progress) = (new SpriteExpand { uvRate = new(0.5f, 0, 0.5f, 1) }, new SpriteProgress { value = 2 });
        Sprite frame = Scenes.Add(new Sprite("frame") { Scale = 2, With = { expand } }), bar =
            Scenes.Add(new Sprite("frame") { progress });
        Step();
        progress.value = 5;
        progress.Commit();
        expand.Commit();

        Assert.Equal(new(new(-2, -2, 2, 4), new(0, 0, 0.5f, 1)), Assert.Single(bar.Pieces!));
        Assert.Equal(0.2f, frame.Pieces![0].Place.Width, 0.001f);
        Assert.Equal(0.5f, frame.Pieces[0].Part.X);
    }

    [Fact]
    public void A_page_centres_its_levels()
    {
        var page = new SceneObject().Add<PackagePage>();
        page.Reset(new() { packageWidth = 3, packageHeight = 2, levelSize = new(100, 80), packageMargin = new(10, 20) });

        Assert.Equal(
            (new(-110, 50, -1), new(110, -50, -1), null), (page.Item(0)!.Position, page.Item(5)!.Position, page.Item(6)));
    }

    [Fact]
    public void A_value_is_written_when_it_changes_and_alike_in_every_country()
    {
        var label = new Label("", Fonts.Body);
        var wrap = new TextWrap<float>(label, -1.5f);
        Assert.Equal("-1.5", label.Text);

        wrap.SetCustomConverter(static _ => "changed");
        wrap.Value = -1.5f;
        Assert.Equal("-1.5", label.Text);
        wrap.Value = 2;
        Assert.Equal("changed", label.Text);
    }

    [Fact]
    public void A_picture_that_has_faded_out_comes_back_with_a_fade_in()
    {
        var sprite = Scenes.Add(new Sprite());
        JxCommonSceneObjectExt2.FadeOut(sprite, 0.1f);
        Pass(0.2f);
        Assert.False(sprite.Visible);

        JxCommonSceneObjectExt2.FadeIn(sprite, 0.1f, 0.5f);
        Pass(0.2f);
        Assert.Equal((true, 0.5f), (sprite.Visible, sprite.Alpha));
    }

    [Fact]
    public void A_fade_out_leaves_out_the_end_of_the_fade_before_it_and_does_not_touch_a_move()
    {
        var (sprite, ends) = (Scenes.Add(new Sprite()), new List<string>());
        sprite.MoveTo(Vector2.One, 0.3f).OnComplete(() => ends.Add("move"));
        JxCommonSceneObjectExt2.FadeIn(sprite, 0.3f, onComplete: () => ends.Add("in"));
        Pass(0.1f);
        JxCommonSceneObjectExt2.FadeOut(sprite, 0.1f, onComplete: () => ends.Add("out"));
        Pass(0.4f);
        Assert.Equal(["out", "move"], ends);
    }

    [Fact]
    public void A_turn_lets_the_move_before_it_jump_to_its_end_and_leaves_out_its_action()
    {
        var sprite = Scenes.Add(new Sprite());
        sprite.MoveTo(Vector2.One, 0.3f).OnComplete(static () => Assert.Fail("called back"));
        JxCommonSceneObjectExt2.Round(sprite, 1, 0.1f, clockwise: true);
        Assert.Equal(1, sprite.X);
        Pass(0.4f);
    }

    [Fact]
    public void Places_and_lengths_convert_through_the_camera()
    {
        Screen.Resize(640, 1920);
        var camera = Scenes.Add(new Camera { Tag = Camera.MainTag, Size = 9.6f });
        var canvas = Scenes.Add(new Canvas());

        Assert.Equal(
            0, Vector3.Distance(new(50, 100, 0), CanvasConvertUtils.ConvertToCanvasPosition(new(1, 2, 0), canvas)), 0.01f);
        Assert.Equal(
            1, JxDisplayTool.ConvertMillimeterToWorldLength(camera, JxDisplayTool.ConvertPixelToMillimeter(camera, 100)), 0.001f);
    }

    [Theory]
    [InlineData(40, 0.4f)]
    [InlineData(150, 1)]
    [InlineData(-5, 0)]
    [InlineData(float.NaN, 0)]
    public void A_percentage_reaches_all_its_pictures_and_stays_within_them(float percent, float part)
    {
        var progress = new CanvasPercentProgress { Fill = new Image(), Bar = new ProgressBar() };

        progress.Percent = percent;

        Assert.Equal((part, part), (progress.Fill.Fill, progress.Bar.Value));
        Assert.Equal(part * 100, progress.Percent, 0.001f);
    }
}
