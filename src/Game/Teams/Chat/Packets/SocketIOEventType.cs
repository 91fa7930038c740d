namespace Cellora.Teams;

/// <summary>The second digit of a frame: its kind in Socket.IO. Frames of Engine.IO alone have none.</summary>
enum SocketIOEventType { Unknown = -1, Connect, Disconnect, Event, Ack, ConnectError, BinaryEvent, BinaryAck }
