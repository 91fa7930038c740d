using System.Net.Sockets;
using Cellora.Engine;
using Cellora.Server;

namespace Cellora.Desktop;

/// <summary>The game with a server of its own beside it, unless the player has chosen another one, or none.</summary>
sealed class ServedGame : IDisposable
{
    readonly BuiltInServer? server = CelloraGame.ChosenServer == null ? TryOpen() : null;

    public ServedGame(params string[] arguments) => Game = new()
    {
        Server = server?.Address ?? CelloraGame.ChosenServer,
        StartBuiltInServer = server == null ? null : server.Start,
        Arguments = arguments,
    };

    public CelloraGame Game { get; }

    /// <summary>After the game has ended: its last requests still need the server.</summary>
    public void Dispose() => server?.Dispose();

    static BuiltInServer? TryOpen()
    {
        try
        {
            return new(Clock.Wall, static failure => Log.Error(failure));
        }
        catch (SocketException refusal)
        {
            Log.Warning($"The game plays without a server, because it may not listen on this computer: {refusal.Message}");
            return null;
        }
    }
}
