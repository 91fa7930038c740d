/*
 * Tells an overlay's handler when it appears, with an optional parameter, and goes.
 */
namespace Cellora;

public interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOverlay(object? param);

    void OnLeaveUIOverlay();
}
