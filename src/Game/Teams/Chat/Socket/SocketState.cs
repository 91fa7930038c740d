namespace Cellora.Teams;

/// <summary>Between two tries a manager is reconnecting. Only its owner closes it.</summary>
enum SocketState { Closed, Opening, Open, Reconnecting }
