namespace Cellora;

interface IDirector : IHandlerBase;
