namespace Cellora;

interface IGameScene : IHandlerBase
{
    void OnEnterScene(object? param);

    void OnLeaveScene();
}
