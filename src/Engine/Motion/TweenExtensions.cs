/*
 * Turns a wish such as a move, a fade or a turn into a tween that reads and writes one property of
 * its target. Nearly all go through Of or Turn, which set the ease and the kind of change by which
 * Tween.IsOf finds it; PunchScale builds its tween itself. Making the tween already enters it in
 * Tweens, so no call has to start it. The start value is read only when the tween begins, after
 * any delay, and settings chained in the same statement still come in time.
 */
using System.Numerics;

namespace Cellora.Engine;

/// <summary>Motion reads as a sentence on the thing that moves: <c>await box.ScaleTo(1, 0.35f, Ease.OutBack)</c>.</summary>
public static class TweenExtensions
{
    /// <summary>Moves within the parent; depth stays.</summary>
    public static ValueTween<Vector2> MoveTo(this SceneObject thing, Vector2 place, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => new(thing.Position.X, thing.Position.Y), value => thing.Position = new(value, thing.Z), Vector2.Lerp, place);

    /// <summary>
    /// Mixes the depth too, while the overload for two axes writes back whatever Z the thing has at
    /// that moment.
    /// </summary>
    public static ValueTween<Vector3> MoveTo(this SceneObject thing, Vector3 place, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Position, value => thing.Position = value, Vector3.Lerp, place);

    /// <summary>
    /// Start and goal are both world places, so the mixing happens in world space, whatever the
    /// parent's own placement.
    /// </summary>
    public static ValueTween<Vector3> MoveWorldTo(this SceneObject thing, Vector3 place, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.WorldPosition, value => thing.WorldPosition = value, Vector3.Lerp, place);

    /// <summary>
    /// Writes X alone, so it can run beside MoveYTo with another ease or length, which bends the
    /// way.
    /// </summary>
    public static ValueTween<float> MoveXTo(this SceneObject thing, float x, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.X, value => thing.X = value, float.Lerp, x);

    public static ValueTween<float> MoveYTo(this SceneObject thing, float y, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Y, value => thing.Y = value, float.Lerp, y);

    /// <summary>Moves through points of the parent's space, on straight lines or on a smooth curve.</summary>
    public static Tween MoveAlong(this SceneObject thing, IReadOnlyList<Vector2> points, float seconds, Ease ease = Ease.OutQuad, bool smooth = true)
    {
        // The path is built once, at the call, not when the tween begins.
        var path = new TweenPath(points, smooth);
        // What is tweened is the part of the path, from 0 to 1. The thing's own place is never
        // read, so the path alone decides where the motion starts.
        return Of(thing, seconds, ease, () => 0f, part => thing.Position = new(path.At(part), thing.Z), float.Lerp, 1f);
    }

    public static ValueTween<float> ScaleTo(this SceneObject thing, float scale, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Scale, value => thing.Scale = value, float.Lerp, scale);

    public static ValueTween<Vector2> ScaleTo(this SceneObject thing, Vector2 scale, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.ScaleXY, value => thing.ScaleXY = value, Vector2.Lerp, scale);

    /// <summary>Swells by so much and goes back to the scale that it had.</summary>
    public static Tween PunchScale(this SceneObject thing, float by, float seconds) =>
        new ValueTween<Vector2>(thing, seconds, () => thing.ScaleXY, value => thing.ScaleXY = value,
            (start, _, part) => start + new Vector2(by * MathF.Sin(part * MathF.PI)), default)
        { EndFromStart = static start => start };

    /// <summary>Turns to an angle the short way.</summary>
    public static Tween RotateTo(this SceneObject thing, float degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Turn(thing, seconds, ease, start => start + MathF.IEEERemainder(degrees - start, 360));

    /// <summary>Turns by an angle, which may be several whole turns.</summary>
    public static Tween RotateBy(this SceneObject thing, float degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Turn(thing, seconds, ease, start => start + degrees);

    /// <summary>
    /// Mixes the plain numbers and looks for no short way, unlike RotateTo: from 350 to 10 it
    /// passes 180.
    /// </summary>
    public static ValueTween<Vector2> TiltTo(this SceneObject thing, Vector2 degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Tilt, value => thing.Tilt = value, Vector2.Lerp, degrees);

    /// <summary>
    /// Shares its kind with FadeTo, so a search for colour changes finds both.
    /// </summary>
    public static ValueTween<Color> ColorTo(this Graphic thing, Color color, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Color, value => thing.Color = value, Color.Lerp, color, TweenKinds.Color);

    /// <summary>Changes the opacity of one picture; see <see cref="OpacityTo"/> for all below it too.</summary>
    public static ValueTween<float> FadeTo(this Graphic thing, float alpha, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Alpha, value => thing.Alpha = value, float.Lerp, alpha, TweenKinds.Color);

    public static ValueTween<float> OpacityTo(this SceneObject thing, float opacity, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Opacity, value => thing.Opacity = value, float.Lerp, opacity, TweenKinds.Opacity);

    /// <summary>Moves relative to the anchor.</summary>
    public static ValueTween<Vector2> OffsetTo(this Element thing, Vector2 offset, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Offset, value => thing.Offset = value, Vector2.Lerp, offset);

    public static ValueTween<Vector2> SizeTo(this Element thing, Vector2 size, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Size, value => thing.Size = value, Vector2.Lerp, size);

    /// <summary>
    /// With no kind, it is never found by what it changes; HasKey still finds it by its target.
    /// </summary>
    public static ValueTween<float> FillTo(this Image thing, float fill, float seconds, Ease ease = Ease.OutQuad) =>
        Of(thing, seconds, ease, () => thing.Fill, value => thing.Fill = value, float.Lerp, fill, TweenKinds.None);

    /// <summary>
    /// The end depends on the start, so EndFromStart works it out and the 0 is only a filler. For
    /// RotateTo from 350 to 10, the remainder of -340 by 360 is 20, so it turns to 370 and not back
    /// through 180.
    /// </summary>
    static Tween Turn(SceneObject thing, float seconds, Ease ease, Func<float, float> end) =>
        new ValueTween<float>(thing, seconds, () => thing.Rotation, value => thing.Rotation = value, float.Lerp, 0) { EndFromStart = end }
            .Ease(ease).Changes(TweenKinds.Placement);

    /// <summary>
    /// Takes read as a function so that a delayed tween starts from the value of that later moment,
    /// not of the call. With zero seconds, the first step after any delay shows the end at once.
    /// </summary>
    static ValueTween<T> Of<T>(
        SceneObject thing, float seconds, Ease ease, Func<T> read, Action<T> write, Func<T, T, float, T> mix, T end,
        TweenKinds kind = TweenKinds.Placement)
    {
        var tween = new ValueTween<T>(thing, seconds, read, write, mix, end);
        // Both calls change this tween and return it as a plain Tween; the variable keeps the
        // exact type for the caller.
        tween.Ease(ease).Changes(kind);
        return tween;
    }
}
