namespace Cellora;

/// <summary>A part of a screen that shows data of its own, such as the coins.</summary>
interface IWidget : IHandlerBase;
