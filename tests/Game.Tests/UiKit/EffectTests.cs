using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class EffectTests : GameTest
{
    readonly Sprite picture = new() { Rotation = 30, Scale = 0.5f, Position = new(1, 2, 3) };

    public EffectTests() => Scenes.Add(picture);

    /// <summary>Each effect with where it leaves the picture: place, size, turn and opacity.</summary>
    public static TheoryData<string, Func<SceneObject, Tween?>, Vector3, Vector2, float, float> Ends => new()
    {
        { "Round", go => go.Round(2, 1), new(1, 2, 3), new(0.5f), -720, 1 },
        { "Rotate", go => go.Rotate(400, 1), new(1, 2, 3), new(0.5f), 430, 1 },
        { "ShakeRot", go => go.ShakeRot(1, 15), new(1, 2, 3), new(0.5f), 30, 1 },
        { "Shake", go => go.Shake(1, new(20, 10)), new(1, 2, 3), new(0.5f), 30, 1 },
        { "RoundY", go => go.RoundY(180, 1), new(1, 2, 3), new(-0.5f, 0.5f), 30, 1 },
        { "PopRotate", go => go.PopRotate(), new(1, 2, 3), new(0.5f), -330, 1 },
        { "FadeOut", go => go.FadeOut(), new(1, 2, 3), new(0.5f), 30, 0 },
        { "FadeInRecursively", go => go.FadeInRecursively(1, 0.7f), new(1, 2, 3), new(0.5f), 30, 0.7f },
        { "PopupFadeIn", go => go.PopupFadeIn(), new(1, 2, 3), new(0.5f), 30, 1 },
        { "PopupFadeOut", go => go.PopupFadeOut(1), new(1, 2, 3), new(2), 30, 0 },
        { "Popup", go => go.Popup(1), new(1, 2, 3), new(1), 30, 1 },
        { "Bounce", go => go.Bounce(0.3f, 2), new(1, 2, 3), new(0.5f), 30, 1 },
        { "Slide", go => go.Slide(new(1, 1, 1), 1, Ease.OutBack), new(2, 3, 4), new(0.5f), 30, 1 },
        { "SlideXYElastic", go => go.SlideXYElastic(1, -1, 1, 1, 0.3f), new(2, 1, 3), new(0.5f), 30, 1 },
        { "SlideYAbs", go => go.SlideYAbs(9, 1), new(1, 9, 3), new(0.5f), 30, 1 },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void Effects_end_where_they_should(
        string name, Func<SceneObject, Tween?> start, Vector3 place, Vector2 size, float turn, float opacity)
    {
        var tween = start(picture)!;
        Pass(3);
        Assert.True(tween.IsOver, name);
        Assert.Equal(place, picture.Position);
        Assert.True(Vector2.Distance(size, picture.ScaleXY) < 0.001f, $"{name} leaves the size {picture.ScaleXY}");
        Assert.Equal(turn, picture.Rotation, 0.01f);
        Assert.Equal(opacity, picture.Opacity);
    }

    [Fact]
    public void A_pop_in_ends_the_pop_out_before_it()
    {
        picture.Popout(1, autoDestruct: false);
        Step();
        picture.Popup(1);
        Assert.False(picture.Visible);
        Step();
        Assert.True(picture.Visible && picture.Scale < 0.2f);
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
        Assert.True(element.Active && element.Alpha > 0.9f);
        Step(0.31f);
        Assert.Equal(0, element.Alpha);
    }
}
