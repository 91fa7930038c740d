namespace Cellora;

/// <summary>The two halves of a page change. Neither leaves anything on the screen, so each can be left out.</summary>
interface IPageTransition
{
    /// <summary>Uncovers the page that has just been shown.</summary>
    Task TransitionIn(IPageHandler? page);

    /// <summary>Covers what is leaving.</summary>
    Task TransitionOut(IPageHandler? outPage);
}
