using System.Numerics;

namespace Cellora;

/// <summary>Stretches the sprite or mesh that it sits on over all that the camera sees.</summary>
[Guarded(GuardFamily.Platform)]
sealed class BGStretch : Component
{
    /// <summary>The main camera, unless one is given.</summary>
    public Camera? cam { get; set; }

    public void StretchScale()
    {
        if (Owner is Graphic { Bounds: { Width: > 0, Height: > 0 } content } && (cam ?? Camera.Main) is { } camera)
            Owner.ScaleXY = camera.View.Size / content.Size / (Owner.Parent?.WorldScale ?? Vector2.One);
    }

    protected override void OnStarted()
    {
        StretchScale();
        Subscribe(Screen.Resized, _ => StretchScale(), order: 1); // after those who fit the camera
    }
}
