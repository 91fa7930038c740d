using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Cellora.Engine;

/// <summary>An open preference file. It is a database so that a save writes only what changed, whole or not at all.</summary>
sealed class PreferenceTable : IDisposable
{
    const int HasMovedCode = 20; // SQLITE_FCNTL_HAS_MOVED

    readonly SqliteConnection connection;
    readonly SqliteCommand put;
    readonly SqliteCommand delete;

    public PreferenceTable(string path)
    {
        connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            connection.Open();
            // Pages that fall free are wiped, or a salvage would bring their old rows back.
            Execute($"PRAGMA page_size = {PreferenceSalvage.PageSize}; PRAGMA secure_delete = ON;");
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;");
            Execute("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
            put = Command("INSERT OR REPLACE INTO preferences VALUES ($key, $value)", "$key", "$value");
            delete = Command("DELETE FROM preferences WHERE key = $key", "$key");
        }
        catch
        {
            connection.Dispose(); // or the file could not be moved
            throw;
        }
    }

    /// <summary>The file at the path has another number than ours: it was replaced, or the drive has numbered it anew.</summary>
    public bool HasMoved
    {
        get
        {
            var hasMoved = 0; // stays so where SQLite can't tell, as on Windows, which lets nobody replace an open file
            _ = Control(connection.Handle!, name: 0, HasMovedCode, ref hasMoved);
            return hasMoved != 0;
        }
    }

    public void Read(Dictionary<string, object> values)
    {
        // A page that was written to the wrong place reads well, but others' rows stand where its own belong.
        using var check = Command("PRAGMA integrity_check(1)");
        if (check.ExecuteScalar() is not "ok")
            throw new InvalidDataException("The rows are out of order.");

        using var command = Command("SELECT key, value FROM preferences");
        using var reader = command.ExecuteReader();
        while (reader.Read())
            values[Key()] = reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                DBNull => float.NaN, // which the database keeps as nothing
                var text => text,
            };

        string Key() => reader.GetValue(0) as string ?? throw new InvalidDataException("A row has no key.");
    }

    public void Store(Dictionary<string, object> values, IEnumerable<string> changed)
    {
        using var transaction = connection.BeginTransaction();
        (put.Transaction, delete.Transaction) = (transaction, transaction);
        foreach (var key in changed)
        {
            var command = values.TryGetValue(key, out var value) ? put : delete;
            command.Parameters[0].Value = key;
            if (command == put)
                command.Parameters[1].Value = value is float.NaN ? DBNull.Value : value;
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    /// <summary>
    /// Waits until the disk has every save so far. False while another program still reads an older state of the file.
    /// </summary>
    public bool Settle()
    {
        // On a Mac the usual wait ends in the drive's own memory.
        using var command = Command("PRAGMA checkpoint_fullfsync = ON; PRAGMA wal_checkpoint");
        using var reader = command.ExecuteReader();
        var (isBusy, logged, settled) = (0, 1, 2); // of the answer's columns
        return reader.Read() && reader.GetInt32(isBusy) == 0 && reader.GetInt32(logged) == reader.GetInt32(settled);
    }

    /// <summary>Or after a crash the next start would play the journal onto whatever file lies there.</summary>
    public void EmptyJournal() => Execute("PRAGMA wal_checkpoint(TRUNCATE)");

    public void Dispose() => connection.Dispose();

    /// <summary>A command that waits for the garbage collector would keep the file open after the connection.</summary>
    void Execute(string text)
    {
        using var command = Command(text);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string text, params ReadOnlySpan<string> parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }

    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(SafeHandle connection, nint name, int operation, ref int answer);
}
