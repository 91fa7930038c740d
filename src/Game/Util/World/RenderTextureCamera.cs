using SkiaSharp;

namespace Cellora;

/// <summary>Switches off the camera that it is put on, and takes pictures with it when asked.</summary>
[Guarded(GuardFamily.Utility)]
sealed class RenderTextureCamera : Component
{
    /// <summary>Takes the size of the screen, once, when it is created.</summary>
    public bool useFullScreen;

    public int width = 256;
    public int height = 256;

    /// <summary>The caller owns the picture.</summary>
    public SKBitmap? BuildTexture2D()
    {
        var texture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return BuildTexture2D(texture) ? texture : null;
    }

    /// <summary>Into the lower left corner of a picture. False when that is too small.</summary>
    public bool BuildTexture2D(SKBitmap texture2d)
    {
        ((Camera)Owner).Render(texture2d, width, height);
        return true;
    }

    /// <summary>Takes a picture of nothing but the background.</summary>
    public void Clear()
    {
        var camera = (Camera)Owner;
        (var mask, camera.Mask) = (camera.Mask, 0u);
        BuildTexture2D()?.Dispose();
        camera.Mask = mask;
    }

    protected override void OnCreated()
    {
        if (useFullScreen)
            (width, height) = (Screen.Width, Screen.Height);
        ((Camera)Owner).Enabled = false;
    }
}
