using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>
/// The server's one file. Its transactions run one after the other, and statements only inside them. Values go in as $1, $2
/// and so on, never as part of a statement's text.
/// </summary>
sealed class Database : IAsyncDisposable
{
    const string FileName = "server.db";

    // A commit waits for the disk, because a game throws away what we have confirmed. Deleted rows are overwritten.
    const string Settings =
        "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON;";

    readonly SemaphoreSlim turn = new(1);
    readonly SqliteConnection connection;

    public Database(string? folder, IEnumerable<string> tables)
    {
        var source = folder == null ? ":memory:" : Path.Combine(MakePrivate(folder), FileName);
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
            using var transaction = connection.BeginTransaction();
            var result = work();
            transaction.Commit();
            return result;
        }
        finally
        {
            turn.Release();
        }
    }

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

    static string MakePrivate(string folder) => OperatingSystem.IsWindows()
        ? Directory.CreateDirectory(folder).FullName
        : Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute).FullName;
}
