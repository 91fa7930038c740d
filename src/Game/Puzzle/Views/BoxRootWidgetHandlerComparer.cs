namespace Cellora;

/// <summary>Takes blocks for equal that lie on the same points in the same order.</summary>
[Guarded]
sealed class BoxRootWidgetHandlerComparer : IEqualityComparer<BoxRootWidgetHandler>
{
    public bool Equals(BoxRootWidgetHandler? x, BoxRootWidgetHandler? y) =>
        x is not null && y is not null && x.points.SequenceEqual(y.points);

    public int GetHashCode(BoxRootWidgetHandler view)
    {
        var hash = new HashCode();
        foreach (var point in view.points)
            hash.Add(point);
        return hash.ToHashCode();
    }
}
