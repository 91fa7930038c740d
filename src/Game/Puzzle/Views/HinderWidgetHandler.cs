namespace Cellora;

/// <summary>A cell of the board that no block can cover.</summary>
sealed class HinderWidgetHandler : Component
{
    /// <summary>The template "widgets/HinderWidget".</summary>
    public static SceneObject Layout() => new()
    {
        new HinderWidgetHandler(),
        new Sprite { Image = SpriteCacheHelper.Get(TileArt.BlockedCell) },
    };
}
