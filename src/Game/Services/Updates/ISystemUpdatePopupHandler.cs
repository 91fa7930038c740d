namespace Cellora.Services;

/// <summary>The store's own way of updating the game.</summary>
interface ISystemUpdatePopupHandler
{
    bool IsAvailable();

    Task Show();
}
