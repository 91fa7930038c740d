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
        Tweens.Complete(go);
        return Endless(Swing(go, MathF.Abs(dur), clockwise ? -360 * count : 360 * count).Ease(Ease.Linear), dur);
    }

    /// <summary>Turns it about the line from left to right: one sees it become flat and high again.</summary>
    public static Tween RoundX(this SceneObject go, float angle, float dur) => Endless(Flip(go, Vector2.UnitY, angle, dur), dur);

    /// <summary>Turns it about its upright line, like a coin on its edge.</summary>
    public static Tween RoundY(this SceneObject go, float angle, float dur) => Endless(Flip(go, Vector2.UnitX, angle, dur), dur);

    /// <summary>Turns it by an angle.</summary>
    public static Tween Rotate(this SceneObject go, float eulerZ, float dur)
    {
        Tweens.Complete(go);
        return go.RotateBy(eulerZ, dur);
    }

    public static Tween RotateY(this SceneObject go, float eulerY, float dur) => Flip(go, Vector2.UnitX, eulerY, dur).Ease(Ease.OutQuad);

    /// <summary>Jumps to an angle and swings back to where it was.</summary>
    public static Tween ShakeRot(this SceneObject go, float dur, float angle)
    {
        Tweens.Complete(go);
        return Swing(go, dur, go.Rotation).From(angle).Ease(Ease.OutElastic).Elastic(ShakeAmplitude, ShakePeriod);
    }

    /// <summary>The same about the lines through its middle: up and down by x, to the sides by y.</summary>
    public static Tween Shake(this SceneObject go, float dur, Vector2 offset)
    {
        Tweens.Complete(go);
        var size = go.ScaleXY;
        void Show(float part) => go.ScaleXY = size * Foreshortened(new Vector2(offset.Y, offset.X) * part);
        return new ValueTween<float>(go, dur, () => 0, Show, float.Lerp, 0).From(1)
            .Ease(Ease.OutElastic).Elastic(ShakeAmplitude, ShakePeriod);
    }

    /// <summary>Grows, turns once and shrinks back.</summary>
    public static Tween PopRotate(this SceneObject go)
    {
        Tweens.Complete(go);
        var size = go.ScaleXY;
        return new Sequence(go)
            .Append(go.ScaleTo(size * 1.2f, 0.2f))
            .Append(go.RotateBy(-360, 1, Ease.Linear))
            .Insert(1.3f, go.ScaleTo(size, 0.2f));
    }

    static ValueTween<float> Swing(SceneObject go, float dur, float angle) =>
        new(go, dur, () => go.Rotation, value => go.Rotation = value, float.Lerp, angle);

    static Tween Endless(Tween turn, float duration) => duration < 0 ? turn.Loop() : turn;

    static Tween Flip(SceneObject go, Vector2 axis, float angle, float dur)
    {
        Tweens.Complete(go);
        var size = go.ScaleXY;
        void Show(float turned) => go.ScaleXY = size * Foreshortened(axis * turned);
        return new ValueTween<float>(go, MathF.Abs(dur), () => 0, Show, float.Lerp, angle).Ease(Ease.Linear);
    }

    /// <summary>How wide and high something looks that was turned away from the player.</summary>
    static Vector2 Foreshortened(Vector2 angles) => new(MathF.Cos(angles.X * MathF.PI / 180), MathF.Cos(angles.Y * MathF.PI / 180));
}
