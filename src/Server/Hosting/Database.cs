using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>
/// The server's one file. Its transactions run one after the other, and statements only inside them. Values go in as $1, $2
/// and so on, never as part of a statement's text.
/// </summary>
sealed class Database : IAsyncDisposable
{
    public const string FileName = "server.db";

    // A commit waits for the disk, because a game throws away what we have confirmed. Deleted rows are overwritten.
    const string Settings = "PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON;";

    /// <summary>Says whose file it is. Written at every start, so that a full disk is noticed before anybody comes.</summary>
    const string Mark = "PRAGMA application_id = 0x43656C6C;";

    /// <summary>Seconds for another program that is writing to the file. A game is closed only after them, too.</summary>
    const int Patience = 2;

    readonly SemaphoreSlim turn = new(1);
    readonly CancellationTokenSource closing = new();
    readonly SqliteConnection connection;
    readonly Footing footing;

    /// <summary>The log beside the file keeps what was written until it is written over, also rows that are deleted by now.</summary>
    bool isLogToEmpty = true;

    public Database(ServerOptions options, IEnumerable<string> tables)
    {
        connection = Connect(options.Folder == null ? ":memory:" : MakePrivate(options.Folder));
        try
        {
            connection.Open();
            footing = new(connection, hasLog: Value<string>("PRAGMA journal_mode = WAL") == "wal", options.Complain);
            Execute(Settings);
            EmptyLog();
            Commit(() => Execute(string.Join('\n', [.. tables, Mark])));
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public static SqliteConnection Connect(string path) => new(
        new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = Patience }.ToString());

    /// <summary>All of it happens, or after an exception nothing.</summary>
    public async Task<T> Transact<T>(Func<T> work)
    {
        await turn.WaitAsync(closing.Token);
        try
        {
            var result = Commit(work);
            EmptyLog();
            return result;
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>What this transaction deletes can soon be read nowhere: at once, unless another program is reading.</summary>
    public void Erase() => isLogToEmpty = true;

    /// <returns>How many rows it has changed.</returns>
    public int Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        while (reader.NextResult()) { } // closing the reader does it too, but swallows what fails after the first answer
        return reader.RecordsAffected;
    }

    /// <summary>The first column of the first row: a string or a long. The default without a row.</summary>
    public T? Value<T>(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar() is { } value and not DBNull ? (T)value : default;
    }

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params object?[] values)
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>Whoever still waits for their turn is refused.</summary>
    public async ValueTask DisposeAsync()
    {
        await closing.CancelAsync();
        await turn.WaitAsync();
        EmptyLog();
        connection.Dispose();
    }

    SqliteCommand Command(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }

    T Commit<T>(Func<T> work)
    {
        using var transaction = connection.BeginTransaction();
        footing.Check();
        var result = work();
        transaction.Commit();
        return result;
    }

    /// <summary>When it fails, or another program is reading, the next call tries again: this one has been committed.</summary>
    void EmptyLog()
    {
        if (!isLogToEmpty)
            return;
        try
        {
            isLogToEmpty = Value<long>("PRAGMA wal_checkpoint(TRUNCATE)") != 0;
        }
        catch (SqliteException) { }
    }

    /// <summary>Only its owner reads the database, also in a folder that was there before. SQLite's other files follow it.</summary>
    static string MakePrivate(string folder)
    {
        var path = Path.Combine(folder, FileName);
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(folder);
            return path;
        }

        const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(folder, owner | UnixFileMode.UserExecute);
        File.Open(path, new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, UnixCreateMode = owner })
            .Dispose();
        foreach (var file in Directory.GetFiles(folder, $"{FileName}*"))
            try
            {
                File.SetUnixFileMode(file, owner);
            }
            catch (UnauthorizedAccessException) { } // a disk that knows no owners
        return path;
    }
}
