using System.Globalization;
using SkiaSharp;

namespace Cellora;

// Tells developers what is running.
partial class PlatformContext
{
    const float LabelSize = 12;

    public static bool HidePlatformContextMenu { get; set; }

    /// <summary>Which state of the sources this is, for builds that note it.</summary>
    public string Revision { get; set; } = "";

    /// <summary>The same for the sources that several games share.</summary>
    public string SharedRevision { get; set; } = "";

    /// <summary>A tool that wants to see the labels adds this context to the listeners; players never do.</summary>
    public void OnGUI(Painter painter) => DrawGUI(painter);

    public void DrawGUI(Painter painter)
    {
        if (HidePlatformContextMenu)
            return;
        using var font = new SKFont(SKTypeface.Default, LabelSize);
        DrawLabel(painter, font, 0, $"In development : R{Revision} SR{SharedRevision}");
        DrawLabel(painter, font, 15, string.Create(CultureInfo.InvariantCulture, $"TimeScale : {Clock.Scale:F1}"));
    }

    static void DrawLabel(Painter painter, SKFont font, float top, string text)
    {
        using var label = SKTextBlob.Create(text, font)!;
        painter.Text(label, new(10, -top - LabelSize), painter.Fill(Color.White));
    }

    void LogBanner()
    {
        var line = new string('=', 60);
        var vid = R7NLogger.EnableLocalLog ? $"\n\tVID: {Profile.VID}" : "";
        R7NLogger.Log(
            $"{line}\n    {AppID} ({NativeInterface.GetBundleIdentifier()}) Version: {NativeInterface.GetBundleVersion()}" +
            $"[r{Revision}/{SharedRevision}]{vid}\n\tScreen - Width: {Screen.Width}, Height: {Screen.Height}\n{line}");
    }
}
