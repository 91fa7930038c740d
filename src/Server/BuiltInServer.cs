using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Cellora.Server;

/// <summary>
/// The server inside a game. It has its address at once and begins to answer later, so the first picture needn't wait.
/// </summary>
/// <param name="complain">Hears of failures, on any thread.</param>
/// <exception cref="System.Net.Sockets.SocketException">This computer lets nobody listen.</exception>
public sealed class BuiltInServer(TimeProvider time, Action<string> complain) : IDisposable
{
    /// <summary>Between two attempts, on top of the time that the database itself waits.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly CancellationTokenSource closing = new();
    readonly Door door = new();
    Task<IAsyncDisposable?>? host;

    public string Address => door.Address;

    public void Start(string folder) => host = Task.Run(() => TryStart(folder));

    public void Dispose()
    {
        closing.Cancel();
        if (host != null)
            Task.Run(Stop).GetAwaiter().GetResult();
        door.Dispose();
    }

    async Task<IAsyncDisposable?> TryStart(string folder)
    {
        for (var isFirst = true; !closing.IsCancellationRequested; isFirst = false)
            try
            {
                if (DamagedFile.PutAside(folder, time) is { } kept)
                    complain($"The data of the game's own server were damaged. They are kept as {kept}.");
                return await ServerHost.Start(door, new() { Folder = folder, Time = time, Complain = complain });
            }
            catch (SqliteException failure) when (failure.SqliteErrorCode == raw.SQLITE_BUSY)
            {
                if (isFirst)
                    complain("Another program, perhaps a backup, holds the data of the game's own server. It starts when they are free.");
                await Task.Delay(pause, closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            }
            catch (Exception failure)
            {
                door.Dispose(); // whoever waits there is refused at once, and plays on without us
                complain($"The game's own server does not start: {failure}");
                return null;
            }
        return null;
    }

    async Task Stop()
    {
        if (await host! is { } running)
            await running.DisposeAsync();
    }
}
