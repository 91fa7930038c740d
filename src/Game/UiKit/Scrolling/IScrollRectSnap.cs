namespace Cellora;

interface IScrollRectSnap
{
    /// <summary>Another item is the current one.</summary>
    void OnChangeItem(int itemIndex, Element item);

    /// <summary>A refresh has found this item.</summary>
    void OnUpdateItem(int itemIndex, Element item);
}
