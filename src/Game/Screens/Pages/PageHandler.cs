namespace Cellora;

/// <summary>A screen that fills the window. It is built at its first visit and kept, hidden, until its scene goes.</summary>
abstract class PageHandler : ScreenHandler, IPageHandler
{
    /// <summary>The back key, while no popup is open.</summary>
    public virtual void OnEscape() { }
}
