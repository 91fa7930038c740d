namespace Cellora;

interface IPopupHandler : IHandler, IEscapeListener
{
    void Show();

    void Hide();

    string GetName();

    bool IsActivePopup();

    /// <summary>The highest order that it draws with at present, at least 0.</summary>
    int GetSortingOrder();

    /// <summary>Lifts all of it by so much above the orders of its layout. A second call replaces the first.</summary>
    void AddSortingOrder(int order);

    void ResetSortingOrder();

    IPopupAnimation? GetAnimation();
}
