namespace Cellora;

/// <summary>Lets its camera see the width of the game's column, however high the window is.</summary>
sealed class TutorialCamFit : Component
{
    /// <summary>Canvas units for one of the world.</summary>
    public float Zoom { get; init; } = Screen.UnitsPerWorld;

    protected override void OnEnabled()
    {
        Fit();
        SubscribeUntilDisabled(Screen.Resized, _ => Fit());
    }

    /// <summary>
    /// A wide window is fitted by its height, as the canvas is: by its width the board would outgrow the popup.
    /// </summary>
    void Fit() => (Owner as Camera)?.Size = Screen.Units.Y / Zoom / 2;
}
