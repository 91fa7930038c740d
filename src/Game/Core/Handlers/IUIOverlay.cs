namespace Cellora;

interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOverlay(object? param);

    void OnLeaveUIOverlay();
}
