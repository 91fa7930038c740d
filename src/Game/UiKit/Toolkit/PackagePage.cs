using System.Numerics;

namespace Cellora;

/// <summary>One page of levels that stand in the world, in a grid.</summary>
sealed class PackagePage : Component
{
    readonly List<SceneObject> levels = [];

    public int packageWidth { get; private set; }
    public int packageHeight { get; private set; }

    /// <summary>Counted row by row from the upper left; nothing beyond the last.</summary>
    public SceneObject? Item(int index) => levels.ElementAtOrDefault(index);

    /// <summary>Makes the levels that it lacks and places them. Those that a smaller grid leaves over stay as they are.</summary>
    public void Reset(UIScrollPage scrollPage)
    {
        (packageWidth, packageHeight) = (scrollPage.packageWidth, scrollPage.packageHeight);
        while (levels.Count < packageWidth * packageHeight)
        {
            levels.Add(scrollPage.levelPrefab());
            Owner.Add(levels[^1]);
        }
        var step = scrollPage.levelSize + scrollPage.packageMargin;
        for (var i = 0; i < packageWidth * packageHeight; i++)
        {
            var (row, column) = Math.DivRem(i, packageWidth);
            var cell = new Vector2(column - (packageWidth - 1) / 2f, (packageHeight - 1) / 2f - row);
            levels[i].Position = new(scrollPage.packageOffset + cell * step, -1);
        }
    }
}
