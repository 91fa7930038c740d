namespace Cellora;

/// <summary>
/// A world inside a popup, such as the board of the tutorial. It stands far from that of the page, so that neither camera sees
/// the other's things and no ray meets them.
/// </summary>
sealed class PopupStage : SceneObject
{
    const float Aside = 200;

    public PopupStage() : base("stage")
    {
        X = Aside;
        Add(Camera);
    }

    /// <summary>Draws above the popup's canvas; what shall lie above the stage takes an order of 2 or more.</summary>
    public Camera Camera { get; } = new("cam") { Order = 1 };
}
