using System.Numerics;

namespace Cellora.Consent;

/// <summary>Fits the dialogues that have a canvas of their own to the way the device is held.</summary>
[Guarded(GuardFamily.Platform)]
static class PopupUtility
{
    static readonly Vector2 upright = new(640, 1136);
    static readonly Vector2 sideways = new(1136, 640);

    /// <param name="context">A component on the dialogue's canvas.</param>
    /// <param name="orientation">Whatever is not landscape counts as portrait.</param>
    public static int UpdateUIWithOrientation(Component context, ScreenOrientation orientation)
    {
        if (context.Owner is not Canvas canvas)
        {
            R7NLogger.LogError($"{context.GetType().Name}.UpdateUIWithOrientation: scaler is null");
            return R7NConstants.Fail;
        }
        canvas.Reference = IsLandscape(orientation) ? sideways : upright;
        return R7NConstants.Success;
    }

    public static string ConvertOrientationToNoDirectionName(ScreenOrientation orientation)
    {
        if (IsLandscape(orientation))
            return "landscape";
        Assertion.Check(orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown,
            $"AccountDeletionBehaviour.ConvertOrientationToNoDirectionName invalid orientation: {orientation}");
        return "portrait";
    }

    public static bool IsLandscape(ScreenOrientation orientation) =>
        orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;
}
