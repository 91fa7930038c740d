namespace Cellora;

interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object? param);

    void OnLeavePopup();
}
