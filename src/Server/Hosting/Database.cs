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
    const string Settings =
        $"PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON; {EmptyLog}";

    /// <summary>The log beside the file keeps what was written until it is written over, also rows that are deleted by now.</summary>
    const string EmptyLog = "PRAGMA wal_checkpoint(TRUNCATE);";

    readonly SemaphoreSlim turn = new(1);
    readonly SqliteConnection connection;
    bool isErasing;

    public Database(string? folder, IEnumerable<string> tables)
    {
        var source = folder == null ? ":memory:" : MakePrivate(folder);
        connection = new(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        connection.Open();
        Execute($"{Settings} BEGIN IMMEDIATE; {string.Join('\n', tables)} COMMIT;");
    }

    /// <summary>All of it happens, or after an exception nothing.</summary>
    public async Task<T> Transact<T>(Func<T> work)
    {
        await turn.WaitAsync();
        try
        {
            isErasing = false;
            var result = Commit(work);
            if (isErasing)
                Execute(EmptyLog);
            return result;
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>What this transaction deletes can be read nowhere when it has ended.</summary>
    public void Erase() => isErasing = true;

    /// <returns>How many rows it has changed.</returns>
    public int Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteNonQuery();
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

    public async ValueTask DisposeAsync()
    {
        await turn.WaitAsync();
        connection.Dispose();
        turn.Release();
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
        var result = work();
        transaction.Commit();
        return result;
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
