using System.Numerics;

namespace Cellora;

/// <summary>What all pages of one package look like.</summary>
sealed class UIScrollPage : Component
{
    public int packageWidth { get; set; }
    public int packageHeight { get; set; }

    /// <summary>Between two levels.</summary>
    public Vector2 packageMargin { get; set; }

    /// <summary>The middle of the grid.</summary>
    public Vector2 packageOffset { get; set; }

    public Vector2 levelSize { get; set; }
    public Func<SceneObject> levelPrefab { get; set; } = static () => new();
}
