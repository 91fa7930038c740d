// Lets our chat client and our chat server each talk with the Socket.IO of npm, so that they cannot agree on a mistake.
// It needs Node, and "npm ci" in this folder; .ci/run sees to both.
using System.ComponentModel;
using Cellora.Peers;

try
{
    OurClient.Meet();
    Console.WriteLine("our client and socket.io: held");
    OurServer.Meet();
    Console.WriteLine("socket.io-client and our server: held");
    return 0;
}
catch (Exception failure) when (failure is TimeoutException or InvalidDataException or Win32Exception)
{
    Console.Error.WriteLine($"FAILED: {failure.Message}");
    return 1;
}
