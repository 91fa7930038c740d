/*
 * Fits an object's position and scale to the aspect of the screen. OnCreated remembers the
 * placement and calls RecalcLayout, which finds the camera, checks the aspect and runs the step
 * across, then the one up and down. Both steps reckon a new position from the remembered one, so
 * repeated layouts don't add up their moves. They use viewCamera unchecked, so it has to be set
 * before either is called directly.
 */
using System.Globalization;
using System.Numerics;

namespace Cellora;

/// <summary>Moves an object that was placed for a screen of 3:2 or 2:3 toward its edges on a screen of another shape.</summary>
[Guarded(GuardFamily.Utility)]
sealed class GUIAnchor2 : Component
{
    public Camera? viewCamera;

    /// <summary>Screens of a shape outside of it are left alone.</summary>
    public Range range = new(0, 2);

    public Anchor anchor;
    public eScaleType scale;

    /// <summary>The strength of every adjustment.</summary>
    public float rate = 1;

    Vector3 position;
    Vector2 localScale;

    /// <summary>
    /// HORIZON stretches X and ORTH_HORIZON stretches Y. The ORTH_ values act only on screens
    /// narrower than the reference.
    /// </summary>
    public enum eScaleType { NONE, ALL, HORIZON, ORTH_ALL, ORTH_HORIZON }

    static float Reference => IsPortrait() ? 2f / 3 : 1.5f;

    public static bool IsPortrait() => Screen.IsPortrait;

    public void RecalcLayout()
    {
        // This has to come before the fallback fills viewCamera in. Only an object held at two
        // opposite edges is placed around the camera's middle.
        if (viewCamera is null && anchor is { left: true, right: true } or { top: true, bottom: true })
            Log.Warning("Invalid Camera !!!");
        viewCamera ??= Camera.Main ?? throw new InvalidOperationException($"{this} has no camera, and there is no main one.");

        var aspect = Camera.Aspect;
        // Both ends of the range are excluded: by default an aspect of exactly 2 already changes
        // nothing.
        if (aspect == Reference || aspect <= range.min || aspect >= range.max)
            return;
        RecalcLayoutNormal(aspect);
        RecalcLayoutOrthographic(aspect);
    }

    /// <summary>Across.</summary>
    public void RecalcLayoutNormal(float cameraAspect)
    {
        // With rate 1, size 4 and an aspect of 1.75 against 1.5, inward is -1: a left anchor moves
        // the object 1 to the left, a right one 1 to the right. Held at both, it ends about 1.17
        // times as far from the camera's middle.
        var (middle, stretch) = (viewCamera!.WorldPosition.X, rate * cameraAspect / Reference);
        var inward = rate * viewCamera.Size * (Reference - cameraAspect);
        if (anchor.left && anchor.right)
            Owner.WorldPosition = position with { X = middle + (position.X - middle) * stretch };
        else if (anchor.left || anchor.right)
            Owner.WorldPosition = position with { X = position.X + (anchor.left ? inward : -inward) };

        if (scale == eScaleType.ALL)
            Owner.ScaleXY *= stretch;
        else if (scale == eScaleType.HORIZON)
            Owner.ScaleXY = localScale * new Vector2(stretch, 1);
    }

    /// <summary>
    /// Up and down, for a narrow screen whose camera keeps its width: that is why it takes back the move across.
    /// </summary>
    public void RecalcLayoutOrthographic(float cameraAspect)
    {
        if (cameraAspect >= Reference)
            return;

        // With rate 1, size 4 and an aspect of 1.2 against 1.5, stretch is 1.25 and outward is 1,
        // so a top anchor raises the object by 1.
        var (middle, stretch) = (viewCamera!.WorldPosition.Y, rate * Reference / cameraAspect);
        var outward = rate * viewCamera.Size * (Reference / cameraAspect - 1);
        if (anchor.top && anchor.bottom)
            Owner.WorldPosition = position with { Y = middle + (position.Y - middle) * stretch };
        else if (anchor.top || anchor.bottom)
            Owner.WorldPosition = position with { Y = position.Y + (anchor.top ? outward : -outward) };

        if (scale == eScaleType.ORTH_ALL)
            Owner.ScaleXY *= stretch;
        else if (scale == eScaleType.ORTH_HORIZON)
            Owner.ScaleXY = localScale * new Vector2(1, stretch);
    }

    protected override void OnCreated()
    {
        (position, localScale) = (Owner.WorldPosition, Owner.ScaleXY);
        RecalcLayout();
    }

    public readonly record struct Anchor(bool left = false, bool right = false, bool top = false, bool bottom = false);

    public readonly record struct Range(float min, float max)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"min({min}), max({max})");
    }
}
