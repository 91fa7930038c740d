namespace Cellora;

/// <summary>Brings the items of a <see cref="VerticalAutoContent"/>.</summary>
interface IAutoContentGenerator
{
    void OnRelease(Element createdObject);

    Element? OnInstantiate();

    void OnUpdateItemInfo(int index, Element createdObject);

    /// <summary>The height of all items together. It also says how many there are.</summary>
    float GetTotalSize();

    float GetSize(int index);
}
