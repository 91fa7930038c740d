/*
 * Tells a page's handler when it is entered, with an optional parameter, and left.
 */
namespace Cellora;

public interface IGameScene : IHandlerBase
{
    void OnEnterScene(object? param);

    void OnLeaveScene();
}
