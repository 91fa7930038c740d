/*
 * Adds no members to IHandlerBase, so only the type tells directors apart.
 */
namespace Cellora;

public interface IDirector : IHandlerBase;
