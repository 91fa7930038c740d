/*
 * Lets time pass over the decorations of the scenes and checks where they stand at chosen moments.
 * Each test builds its own small scene, and most then hide, destroy or switch something half-way,
 * because a decoration must leave its object whole, stop, or live on as its kind requires.
 * Expected values follow from the durations and sizes set in the test, with a small tolerance
 * where a movement is caught on its way.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class DecorationTests : GameTest
{
    [Fact]
    public void Loops_start_from_rest_each_time_they_are_shown()
    {
        var thing = Scenes.Add(
            new SceneObject { Y = 2, With = { new AnimateScaleUpAndDown(), new AnimateUpAndDown(), new AnimateShine() } });
        Pass(0.45f);
        Assert.Equal(2.1f, thing.Y, 0.005f);
        Assert.Equal(1.1f, thing.Scale, 0.005f);

        thing.Active = false;
        thing.Active = true;
        // Read without a step in between: the values go back to rest on hiding and showing, not in
        // the next frame. If the loops began from 2.1 and 1.1, the object would drift further each
        // time.
        Assert.Equal((2, 1), (thing.Y, thing.Scale));
        Pass(7.55f);
        Assert.Equal(90, thing.Rotation, 1f); // one turning, not two

        // Losing the focus also brings the scale back to rest.
        Focus(false);
        Pass(0.2f);
        Assert.Equal(1, thing.Scale);
    }

    [Fact]
    public void A_logo_that_is_hidden_half_way_is_whole()
    {
        SceneObject title = new(), subtitle = new();
        var logo = Scenes.Add(
            new SceneObject { title, subtitle, new CelloraLogoAnimation { titleWord = title, subtitleWord = subtitle } });
        Pass(0.4f);
        Assert.InRange(title.Scale, 0.1f, 0.99f);
        // The subtitle still has full width and no height, as its turn has not come, so hiding the
        // logo now must repair both words.
        Assert.Equal(Vector2.UnitX, subtitle.ScaleXY);

        logo.Active = false;
        Assert.Equal((Vector2.One, Vector2.One), (title.ScaleXY, subtitle.ScaleXY));
    }

    [Fact]
    public void A_background_fills_the_view_and_obeys_the_switch_at_once()
    {
        var camera = Scenes.Add(new Camera { Size = 5 });
        var petals = new SceneObject { new ParticleAnimation { cam = camera } };
        var sky = new Sprite("bubble") { new BGStretch { cam = camera } };
        // The parent's scale of 2 must not show in the size of the sky, and the null among the
        // targets must be passed over.
        Scenes.Add(new SceneObject { Scale = 2, With = { sky, petals, new BgAnimationOption { hideTargets = [null, petals] } } });
        Step();
        Screen.Resize(500, 1000);
        Pass(3);
        // A camera size of 5 is half the height, so the view is 10 high, and a window of 500 by
        // 1000 makes it 5 wide.
        Assert.Equal(0, Vector2.Distance(new(5, 10), sky.WorldBounds.Size), 0.001f);
        Assert.Equal(10, petals.Children.Count(static petal => petal.Y is > -6.5f and < 0 && Math.Abs(petal.X) <= 2.5f));

        BgAnimationOption.IsOn = false;
        // The default asked for is 1, so 0 proves that the switch was stored.
        Assert.Equal((false, 0), (petals.Active, Preferences.GetInt("BG_ANIMATION_ON", 1)));
        Step();
        Assert.Empty(petals.Children);
    }

    [Fact]
    public void Bubbles_come_again_from_below_and_are_unseen_at_the_edges()
    {
        var area = new Element { Size = new(200), With = { new CanvasBubbles { bubbleSprite = "bubble" } } };
        Scenes.Add(new Canvas { area });
        for (var i = 0; i < 100; i++)
        {
            Step(0.25f);
            // The area reaches from -100 to 100. A bubble may go beyond that by its own height and
            // a little more, but must be fully transparent there.
            Assert.All(area.FindAllBelow<Image>(), static bubble => Assert.True(
                Math.Abs(bubble.Y) <= 101 + bubble.Height && (Math.Abs(bubble.Y) < 100 || bubble.Alpha == 0)));
        }
        // Still ten after 25 seconds.
        Assert.Equal(10, area.Children.Count);
    }

    [Fact]
    public void An_animator_plays_one_state_at_a_time_and_goes_on_to_the_next()
    {
        var walker = new SceneObject();
        var animator = new Animator()
            .With("idle", () => walker.MoveYTo(1, 1).Loop())
            .With("exact_walk", () => walker.MoveXTo(5, 0.2f), then: "idle");
        Scenes.Add(new SceneObject { walker, animator });
        Assert.Equal(AnimatorConstant.Idle, animator.Current);

        animator.Play(AnimatorConstant.ExactWalk);
        Pass(0.1f);
        // The idle loop would have raised Y by now, so it ended when the walk began.
        Assert.Equal(0, walker.Y);
        Pass(0.2f);
        // The walk takes 0.2 seconds and then hands over to the state named in "then".
        Assert.Equal((5, AnimatorConstant.Idle), (walker.X, animator.Current));
    }

    [Fact]
    public void A_trail_outlives_what_it_followed()
    {
        var trail = new Trail { new TrailRemainder() };
        var comet = Scenes.Add(new SceneObject { trail });
        Step();
        comet.X = 4;
        Step();
        comet.Destroy();
        Pass(2.9f);
        // The trail stays where the comet was destroyed, and goes between 2.9 and 3.2 seconds
        // later.
        Assert.Equal((new Vector3(4, 0, -1), true), (trail.WorldPosition, IsAlive(trail)));
        Pass(0.3f);
        Assert.False(IsAlive(trail));
    }

    [Fact]
    public void A_blink_comes_after_its_pause_and_never_wakes_what_was_hidden()
    {
        var star = new Element { new AnimateBlink { freq = 1, delayMin = 0.5f, delayMax = 0.5f } };
        Scenes.Add(new Canvas { star });
        // Each wait adds to the one before: full at 1 second, gone at 1.75 and full again at 2.55.
        foreach (var (seconds, alpha) in ((float, float)[])[(1, 1), (0.75f, 0), (0.8f, 1)])
        {
            Pass(seconds);
            Assert.Equal(alpha, star.Alpha, 0.05f);
        }

        // Waits for a pause and then for the next blink, so that the star is hidden in the middle
        // of one.
        StepUntil(() => !Tweens.IsRunning(star));
        StepUntil(() => Tweens.IsRunning(star));
        star.Active = false;
        Pass(3);
        Assert.False(star.Active || Tweens.IsRunning(star));
    }

    [Fact]
    public void A_part_of_a_background_that_starts_hidden_comes_with_its_theme_as_long_as_the_background_lives()
    {
        var snow = new JxThemeDefault
        {
            ThemeItems = [new() { ThemeName = "classic", Enabled = false }, new() { ThemeName = "christmas", Enabled = true }],
        };
        // The object is hidden from the start, so the theme can reach it only through the
        // background that lists it.
        Scenes.Add(new SceneObject { Active = false, With = { snow } });
        var background = Scenes.Add(new SceneObject { new BGTheme { themeObjects = [snow] } });
        Step();
        JxTheme.Instance.ThemeName = "christmas";
        Assert.True(snow.Owner.Active);

        background.DestroyNow();
        JxTheme.Instance.ThemeName = "classic";
        // Classic would hide the snow. It stays, because the destroyed background no longer passes
        // the change on.
        Assert.True(snow.Owner.Active);
    }

    [Fact]
    public void Each_painted_line_lies_in_front_of_the_one_before()
    {
        var painter = Scenes.Add(new SceneObject()).Add<LinePainter>();
        for (var i = 0; i < 4; i++)
            painter.DrawHorizontalLine(new(0, i), new(3, i), 1);

        var lines = painter.Owner.FindAllBelow<LineStrip>();
        Assert.Equal([0, -1, -2, -3], lines.Select(static line => line.Z));
        // Half the line's width is added on every side: from 0 to 3 with width 1 it covers -0.5 to
        // 3.5.
        Assert.Equal(new Rect(-0.5f, 2.5f, 4, 1), lines[^1].WorldBounds);
    }
}
