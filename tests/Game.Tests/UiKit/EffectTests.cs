/*
 * Runs the tween effects of scene objects through time that the tests advance themselves. One
 * theory takes its courses from a table: it starts an effect on the sprite, reads a value on the
 * way and reads it again at the end. The other tests cover how effects meet: which of them end
 * each other, what they do to a destroyed object and which need a canvas. Width and Height measure
 * the size as seen from the front, and Twice and Then start a second effect on top of a finished
 * one.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class EffectTests : GameTest
{
    /// <summary>
    /// xUnit builds the class anew for each case, so a course starts from these values. An end
    /// value then tells whether an effect adds to them (Slide by 4 from X 1 ends at 5) or goes to a
    /// fixed place (Round(2, 1) ends at -720, not at -690).
    /// </summary>
    readonly Sprite picture = new() { Rotation = 30, Scale = 0.5f, Position = new(1, 2, 3) };

    public EffectTests() => Scenes.Add(picture);

    /// <summary>Each effect with what it changes, a moment on its way, the value then, and the value in the end.</summary>
    public static TheoryData<string, Func<SceneObject, Tween?>, Func<SceneObject, float>, float, float, float> Courses => new()
    {
        { "Round", go => go.Round(2, 1), go => go.Rotation, 0.5f, -345, -720 },
        { "Round again", go => Twice(() => go.Round(1, 1, clockwise: false)), go => go.Rotation, 0.5f, 180, 360 },
        { "Rotate", go => go.Rotate(400, 1), go => go.Rotation, 0.5f, 330, 430 },
        { "ShakeRot", go => go.ShakeRot(1, 375), go => go.Rotation, 0, 15, 30 },
        { "Shake", go => go.Shake(1, new(0, 60)), Width, 0, 0.25f, 0.5f },
        { "RoundX", go => go.RoundX(90, 1.5f), Height, 1, 0.25f, 0 },
        { "RoundY", go => go.RoundY(180, 1), Width, 0.5f, 0, 0.5f },
        { "RotateY and back", go => Then(go.RotateY(90, 1), () => go.RotateY(-90, 1)), Width, 0, 0, 0.5f },
        { "PopRotate's size", go => go.PopRotate(), Width, 1, 0.6f, 0.5f },
        { "PopRotate's turn", go => go.PopRotate(), go => go.Rotation, 0.7f, -165, -360 },
        { "ChangeColor", go => go.ChangeColor(1, new(0, 0, 0)), go => ((Graphic)go).Color.R, 0.5f, 0.25f, 0 },
        { "FadeOut", go => go.FadeOut(1), go => go.Opacity, 0.5f, 0.25f, 0 },
        { "FadeInRecursively", go => go.FadeInRecursively(1, 0.8f), go => go.Children[0].Opacity, 0.5f, 0.6f, 0.8f },
        { "FadeOutRecursively", go => go.FadeOutRecursively(1), go => go.Children[0].Opacity, 0.5f, 0.1f, 0 },
        { "PopupFadeIn's size", go => go.PopupFadeIn(), Width, 0.5f, 0.875f, 0.5f },
        { "PopupFadeIn's opacity", go => go.PopupFadeIn(), go => go.Opacity, 0.5f, 0.75f, 1 },
        { "PopupFadeOut's size", go => go.PopupFadeOut(1), Width, 0.5f, 1.625f, 2 },
        { "PopupFadeOut's opacity", go => go.PopupFadeOut(1), go => go.Opacity, 0.5f, 0.25f, 0 },
        { "Popup", go => go.Popup(1), Width, 0.5f, 1.044f, 1 },
        { "Popout", go => go.Popout(1, autoDestruct: true), Width, 0.5f, 0.375f, 0 },
        { "Bounce", go => go.Bounce(1, 2, 1), go => go.Y, 1.25f, 2.945f, 2 },
        { "Slide", go => go.Slide(new(4, 1, 1), 1), go => go.X, 0.5f, 4, 5 },
        { "SlideXYElastic", go => go.SlideXYElastic(1, -1, 1, 1, 0.4f), go => go.Y, 0.2f, 0.75f, 1 },
        { "SlideYAbs", go => go.SlideYAbs(6, 1), go => go.Y, 0.5f, 5, 6 },
    };

    /// <summary>
    /// The middle value pins the easing as well: Rotate(400, 1) from 30 is at 330 at half time,
    /// three quarters of the way, while Round is at -345, just halfway from 30 to -720.
    /// </summary>
    [Theory]
    [MemberData(nameof(Courses))]
    public void Effects_pass_and_end_where_they_should(
        string name, Func<SceneObject, Tween?> start, Func<SceneObject, float> read, float moment, float onTheWay, float end)
    {
        // Gives the recursive fades a child to reach: FadeOutRecursively has it at 0.1 by half
        // time, a quarter of 0.4.
        picture.Add(new SceneObject { Opacity = 0.4f });
        var tween = start(picture)!;
        Pass(moment);
        Assert.Equal(onTheWay, read(picture), 0.01f);
        Pass(3);
        // The value alone could be right while the tween still runs, so the 3 above must outlast
        // the rest of the longest course.
        Assert.True(tween.IsOver, name);
        Assert.Equal(end, read(picture), 0.01f);
    }

    [Fact]
    public void An_effect_ends_only_those_of_its_own_kind()
    {
        var element = new Image { Scale = 0 };
        Scenes.Add(new Canvas { element });
        var (pop, fade) = (element.Popup(1), element.FadeIn());
        var blink = element.Blink2(1)!;
        var colour = element.ChangeColor(1, Color.White)!;
        element.PopRotate().Kill();
        // PopRotate drives the size too and so ends Popup, and ChangeColor ends the Blink2 before
        // it; the fade and the colour run on.
        Assert.Equal((true, false, true, false), (pop.IsOver, fade.IsOver, blink.IsOver, colour.IsOver));

        pop = element.Popup(1);
        element.Blink2(1);
        element.ChangeColor(1, Color.White);
        element.FadeInRecursively();
        // The variable colour still holds the tween of the first round, ended by the new Blink2 or
        // ChangeColor, whereas pop is the new one.
        Assert.Equal((false, false, true), (pop.IsOver, fade.IsOver, colour.IsOver));
    }

    [Fact]
    public void Members_are_read_and_written_by_name()
    {
        SceneObjectExt2.SetPropValue(picture, "Rotation", 45f);
        SceneObjectExt2.SetPropValue(picture, "Nothing", 1);
        Assert.Equal(45, SceneObjectExt2.GetPropValue<float>(picture, "Rotation"));
        // Y of a Vector3 is a field and not a property, so the lookup has to cover both.
        Assert.Equal(2, SceneObjectExt2.GetPropValue<float>(picture.Position, "Y"));
        Assert.Equal(0, SceneObjectExt2.GetPropValue<int>(picture, "Nothing"));
    }

    [Fact]
    public void A_pop_in_ends_the_pop_out_before_it()
    {
        picture.Popout(1, autoDestruct: false);
        Step();
        picture.Popup(1);
        // Popup hides the picture until its first step, and then it grows from near zero instead
        // of from the size Popout had left.
        Assert.False(picture.Visible);
        Step();
        Assert.True(picture.Visible && picture.Scale < 0.2f);
    }

    [Fact]
    public void What_is_gone_neither_goes_to_sleep_nor_wakes()
    {
        // Comes before Destroy, so that Activate has something it could wrongly wake.
        picture.Active = false;
        picture.Destroy();
        picture.Activate();
        picture.Deactivate(onComplete: static () => Assert.Fail("called back"));
        Assert.Equal((false, true), (picture.Active, picture.Visible));
    }

    [Fact]
    public void Only_elements_of_a_canvas_blink()
    {
        Assert.Null(picture.Blink2(3));
        var element = new Image { Active = false };
        Scenes.Add(new Canvas { element });
        element.Blink2(1);
        Step();
        Step(0.3f);
        // Blink2 has woken the inactive element by itself.
        Assert.True(element.Active && element.Alpha > 0.9f);
        Step(0.31f);
        Assert.Equal(0, element.Alpha);
    }

    /// <summary>
    /// The distance leaves out depth and sign: at scale 0.5 a turn of 60 degrees about Y gives
    /// 0.25, 90 gives 0 and 180 gives 0.5 again.
    /// </summary>
    static float Width(SceneObject go) => Vector2.Distance(go.ToWorld(Vector2.Zero), go.ToWorld(Vector2.UnitX));

    static float Height(SceneObject go) => Vector2.Distance(go.ToWorld(Vector2.Zero), go.ToWorld(Vector2.UnitY));

    static Tween Twice(Func<Tween> start) => Then(start(), start);

    /// <summary>
    /// Jumps the first tween to its end, so that the next one starts from the state it leaves; next
    /// must therefore not be started by the caller.
    /// </summary>
    static Tween Then(Tween first, Func<Tween> next)
    {
        first.Complete();
        return next();
    }
}
