namespace Cellora.Teams;

/// <summary>The first digit of a frame: its kind in Engine.IO.</summary>
enum TransportEventType { Unknown = -1, Open, Close, Ping, Pong, Message, Upgrade, Noop }
