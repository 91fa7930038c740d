namespace Cellora;

/// <summary>A window above the page, which waits until it has closed.</summary>
interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object? param);

    void OnLeavePopup();
}
