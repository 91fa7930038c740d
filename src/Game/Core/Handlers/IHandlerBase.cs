namespace Cellora;

/// <summary>What runs a screen, a popup, an overlay or a widget: one component on its scene object.</summary>
interface IHandlerBase
{
    /// <summary>Shows the present data.</summary>
    void DoDataExchange();
}
