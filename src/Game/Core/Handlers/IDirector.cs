namespace Cellora;

/// <summary>Marks the handler that opens and closes the other screens.</summary>
interface IDirector : IHandlerBase;
