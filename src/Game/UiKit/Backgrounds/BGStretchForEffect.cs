using System.Numerics;

namespace Cellora;

/// <summary>Stretches a layer of effects, which has no bounds of its own, over all that the camera sees.</summary>
[Guarded]
sealed class BGStretchForEffect : Component
{
    /// <summary>The area that such layers are laid out for, in world units.</summary>
    static readonly Vector2 designed = new(6.9f, 11.5f);

    /// <summary>The main camera, unless one is given.</summary>
    public Camera? cam { get; set; }

    public void StretchScale()
    {
        if ((cam ?? Camera.Main) is { } camera)
            Owner.ScaleXY = camera.View.Size / designed;
    }

    protected override void OnEnabled()
    {
        StretchScale();
        SubscribeUntilDisabled(Screen.Resized, _ => StretchScale(), order: 1); // after those who fit the camera
    }
}
