using System.Numerics;

namespace Cellora;

// Turns and shakes. Angles are degrees.
partial class SceneObjectExt2
{
    const float ShakeAmplitude = 0.1f;
    const float ShakePeriod = 0.15f;

    /// <summary>Whole turns. A negative duration means without end, each turn taking so long.</summary>
    public static Tween Round(this SceneObject go, int count, float dur, bool clockwise = true)
    {
        Arrive(go);
        return Endless(Spin(go, MathF.Abs(dur), clockwise ? -count : count), dur);
    }

    /// <summary>Turns it about the line from left to right: one sees it become flat and high again.</summary>
    public static Tween RoundX(this SceneObject go, float angle, float dur) => Endless(Flip(go, new(angle, 0), dur, Ease.Linear), dur);

    /// <summary>Turns it about its upright line, like a coin on its edge.</summary>
    public static Tween RoundY(this SceneObject go, float angle, float dur) => Endless(Flip(go, new(0, angle), dur, Ease.Linear), dur);

    /// <summary>Turns it by an angle.</summary>
    public static Tween Rotate(this SceneObject go, float eulerZ, float dur)
    {
        Arrive(go);
        return go.RotateBy(eulerZ, dur);
    }

    public static Tween RotateY(this SceneObject go, float eulerY, float dur) => Flip(go, new(0, eulerY), dur, Ease.OutQuad);

    /// <summary>Jumps to an angle and swings back to where it was.</summary>
    public static Tween ShakeRot(this SceneObject go, float dur, float angle)
    {
        Arrive(go);
        var rest = go.Rotation;
        go.Rotation += MathF.IEEERemainder(angle - rest, 360); // the short way, also after whole turns
        return go.RotateBy(rest - go.Rotation, dur, Ease.OutElastic).Elastic(ShakeAmplitude, ShakePeriod);
    }

    /// <summary>The same about the lines through its middle: up and down by x, to the sides by y.</summary>
    public static Tween Shake(this SceneObject go, float dur, Vector2 offset)
    {
        Arrive(go);
        return go.TiltTo(go.Tilt, dur).From(go.Tilt + offset).Ease(Ease.OutElastic).Elastic(ShakeAmplitude, ShakePeriod);
    }

    /// <summary>Grows, turns once and shrinks back.</summary>
    public static Tween PopRotate(this SceneObject go)
    {
        Tweens.Complete(go.Name);
        Arrive(go);
        var size = go.ScaleXY;
        return new Sequence(go)
            .Append(go.ScaleTo(size * 1.2f, 0.2f))
            .Append(Spin(go, 1, -1))
            .Insert(1.3f, go.ScaleTo(size, 0.2f))
            .Key(go.Name);
    }

    /// <summary>Earlier whole turns don't count, or it would be at its end already the second time.</summary>
    static Tween Spin(SceneObject go, float dur, int turns)
    {
        go.Rotation = MathF.IEEERemainder(go.Rotation, 360);
        return go.RotateBy(360 * turns - go.Rotation, dur, Ease.Linear);
    }

    static Tween Endless(Tween turn, float duration) => duration < 0 ? turn.Loop() : turn;

    static ValueTween<Vector2> Flip(SceneObject go, Vector2 angles, float dur, Ease ease)
    {
        Arrive(go);
        return go.TiltTo(go.Tilt + angles, MathF.Abs(dur), ease);
    }
}
