namespace Cellora.Services;

/// <summary>What a link hands over to the log stream, by way of the preferences.</summary>
enum RemoteLogKey { IP, Port, ClientID }
