namespace Cellora;

/// <summary>Lets its camera see the width of the game's column, however high the window is.</summary>
sealed class TutorialCamFit : Component
{
    protected override void OnEnabled()
    {
        Fit();
        SubscribeUntilDisabled(Screen.Resized, _ => Fit());
    }

    /// <summary>
    /// A wide window is fitted by its height, as the canvas is: by its width the board would outgrow the popup.
    /// </summary>
    void Fit() => (Owner as Camera)?.Size = Screen.Units.Y / Screen.UnitsPerWorld / 2;
}
