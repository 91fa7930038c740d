namespace Cellora;

/// <summary>Lengths between pixels, millimetres on the display and units of the world. Without a camera they are -1.</summary>
static class JxDisplayTool
{
    const float DefaultDpi = 160;
    const float MillimetersPerInch = 25.4f;

    static float PixelsPerMillimeter => GetScreenDPI() / MillimetersPerInch;

    public static float GetScreenDPI()
    {
        if (Device.Dpi is > 0 and var dpi)
            return dpi;
        Log.Info("This device is not supported. Default DPI Return.");
        return DefaultDpi;
    }

    public static float ConvertPixelToMillimeter(Camera? camera, float pixel) => Has(camera) ? pixel / PixelsPerMillimeter : -1;

    public static float ConvertPixelToWorldLength(Camera? camera, float pixel) =>
        Has(camera) ? 2 * camera!.Size / Screen.Height * pixel : -1;

    public static float ConvertMillimeterToWorldLength(Camera? camera, float millimeter) =>
        ConvertPixelToWorldLength(camera, millimeter * PixelsPerMillimeter);

    /// <summary>How much longer the screen's long side is than the canvas's reference on that side.</summary>
    public static float GetRateCanvasPixel(Canvas scaler) =>
        Screen.IsPortrait ? Screen.Height / scaler.Reference.Y : Screen.Width / scaler.Reference.X;

    static bool Has(Camera? camera)
    {
        Debugger.Assert(IsAlive(camera), "Camera is null");
        return IsAlive(camera);
    }
}
