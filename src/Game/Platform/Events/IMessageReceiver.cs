namespace Cellora;

/// <summary>
/// Scene objects and components that hear what is said to everybody, see <see cref="Platform.BroadcastMessage"/>.
/// </summary>
interface IMessageReceiver
{
    void OnMessage(string message, object? param);
}
