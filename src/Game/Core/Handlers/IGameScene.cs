namespace Cellora;

/// <summary>A page: it fills the window until the next one takes its place.</summary>
interface IGameScene : IHandlerBase
{
    void OnEnterScene(object? param);

    void OnLeaveScene();
}
