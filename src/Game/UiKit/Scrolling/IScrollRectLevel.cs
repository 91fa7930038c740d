namespace Cellora;

/// <summary>Fills in what a <see cref="ScrollRectLevel"/> has built.</summary>
interface IScrollRectLevel
{
    void OnUpdatePage(int pageIndex, Element target);

    /// <summary>Levels are counted on each page anew, row by row.</summary>
    void OnUpdateLevel(int pageIndex, int levelIndex, Element target);
}
