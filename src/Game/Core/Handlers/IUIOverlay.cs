namespace Cellora;

/// <summary>A layer that is shown together with a page.</summary>
interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOverlay(object? param);

    void OnLeaveUIOverlay();
}
