namespace Cellora;

/// <summary>Marks an area by two of its corners.</summary>
sealed class PivotContainer : Component
{
    public SceneObject? tfmTopRightPivot { get; init; }
    public SceneObject? tfmBottomLeftPivot { get; init; }
}
