using System.Collections.Concurrent;
using Cellora.Server;

namespace Cellora.Gallery;

/// <summary>The real server on a free port, empty at first. When it fails at anything, so does the test.</summary>
sealed class TestServer : IDisposable
{
    readonly ConcurrentQueue<string> complaints = [];
    readonly ServerOptions options;
    Door door = new();
    ServerHost? host;

    /// <param name="folder">Without one the database is in memory, and gone after <see cref="Stop"/>.</param>
    public TestServer(TimeProvider time, string? folder = null, TimeSpan? chatPing = null, TimeSpan? patience = null)
    {
        options = new() { Time = time, Folder = folder, Complain = complaints.Enqueue };
        if (chatPing is { } interval)
            options = options with { ChatPingInterval = interval };
        if (patience is { } longest)
            options = options with { Patience = longest };
        host = Await(() => ServerHost.Start(door, options));
    }

    public string Address => door.Address;

    /// <summary>Somebody with an account of their own, who speaks the protocol without the game.</summary>
    public BareClient NewPlayer() => new BareClient(Address).CreateAccount();

    /// <summary>Looks into the database, or arranges something there.</summary>
    public T Ask<T>(Func<Database, T> question) => Await(() => host!.Database.Transact(() => question(host.Database)));

    /// <summary>Every row of every table: to see that nothing has changed, or that something is nowhere.</summary>
    public string Dump() => Ask(database => string.Join('\n',
        from table in database.Rows("SELECT name FROM sqlite_schema WHERE type = 'table'", static row => row.GetString(0))
        from row in database.Rows(
            $"SELECT * FROM \"{table}\"", static row => Enumerable.Range(0, row.FieldCount).Select(row.GetValue).ToArray())
        select $"{table}: {string.Join(" | ", row)}"));

    /// <summary>From now on the port refuses everybody.</summary>
    public void Stop()
    {
        if (host is { } running)
            Task.Run(() => running.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        door.Dispose();
        host = null;
    }

    /// <summary>On the same port.</summary>
    public void Restart()
    {
        Stop();
        door = new(door.EndPoint.Port);
        host = Await(() => ServerHost.Start(door, options));
    }

    public void Dispose()
    {
        Stop();
        if (!complaints.IsEmpty)
            throw new InvalidOperationException(string.Join('\n', complaints.Take(3)));
    }

    /// <summary>On another thread: on the game's own a task would wait for the next frame.</summary>
    static T Await<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();
}
