namespace Cellora.Teams;

/// <summary>What has just happened to the chat connection.</summary>
enum SocketStatusEvent { Connected, Disconnected, Reconnected }
