/*
 * Tells a popup's handler when it opens, with an optional parameter, and closes.
 */
namespace Cellora;

public interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object? param);

    void OnLeavePopup();
}
