using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Cellora.Engine;

/// <summary>
/// The preferences on disk: a small database, because a save writes only what changed and is whole or not there at all.
/// A file that cannot be used is kept, never overwritten, and the game goes on with a fresh one beside it.
/// </summary>
sealed class PreferenceFile : IDisposable
{
    const string FileName = "preferences.db";
    const string SpareName = "preferences-spare.db";

    readonly string path;
    SqliteConnection connection;
    SqliteCommand put = null!;
    SqliteCommand delete = null!;
    bool hasComplained;

    PreferenceFile(string path, Dictionary<string, object> values)
    {
        this.path = path;
        connection = Connect(values);
    }

    /// <summary>Fills in what the folder remembers; none when nothing can be stored there.</summary>
    public static PreferenceFile? Open(string folder, Dictionary<string, object> values)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            return OpenOrReplace(path, values);
        }
        catch (SqliteException exception) when (IsLocked(exception))
        {
            Log.Error($"Another program locks the preferences {path}: this run uses {SpareName} beside them.");
            return OpenSpare(Path.Combine(folder, SpareName), values);
        }
        catch (Exception exception)
        {
            Log.Error($"No preferences can be kept in {folder}, this run forgets its own: {exception.Message}");
            return null;
        }
    }

    /// <summary>Stores the changed keys together. False when that has to wait for the next save.</summary>
    public bool Write(Dictionary<string, object> values, HashSet<string> changed)
    {
        try
        {
            Store(values, changed);
            return !(hasComplained = false);
        }
        catch (SqliteException exception) when (IsDamaged(exception))
        {
            return Rewrite(values);
        }
        catch (Exception exception)
        {
            return Complain(exception);
        }
    }

    public void Dispose() => connection.Dispose();

    static PreferenceFile OpenOrReplace(string path, Dictionary<string, object> values)
    {
        try
        {
            return new PreferenceFile(path, values);
        }
        catch (SqliteException exception) when (IsDamaged(exception))
        {
            SetAside(path, exception);
            values.Clear();
            return new PreferenceFile(path, values);
        }
    }

    static PreferenceFile? OpenSpare(string path, Dictionary<string, object> values)
    {
        try
        {
            return OpenOrReplace(path, values);
        }
        catch (Exception exception)
        {
            Log.Error($"{path} cannot be used either, this run forgets its preferences: {exception.Message}");
            return null;
        }
    }

    SqliteConnection Connect(Dictionary<string, object> values)
    {
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 };
        var opened = new SqliteConnection(settings.ToString());
        try
        {
            opened.Open();
            Execute(opened, "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;");
            Execute(opened, "CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
            Read(opened, values);
            put = Command(opened, "INSERT OR REPLACE INTO preferences VALUES ($key, $value)", "$key", "$value");
            delete = Command(opened, "DELETE FROM preferences WHERE key = $key", "$key");
            return opened;
        }
        catch
        {
            opened.Dispose(); // or the file could not be moved
            throw;
        }
    }

    static void Read(SqliteConnection from, Dictionary<string, object> values)
    {
        using var command = Command(from, "SELECT key, value FROM preferences");
        using var reader = command.ExecuteReader();
        while (reader.Read())
            values[reader.GetString(0)] = reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                DBNull => float.NaN, // which the database keeps as nothing
                var text => text,
            };
    }

    /// <summary>Leaves nothing to the garbage collector: a command that still waits for it keeps the file open after the connection.</summary>
    static void Execute(SqliteConnection on, string text)
    {
        using var command = Command(on, text);
        command.ExecuteNonQuery();
    }

    static SqliteCommand Command(SqliteConnection on, string text, params ReadOnlySpan<string> parameters)
    {
        var command = on.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }

    void Store(Dictionary<string, object> values, HashSet<string> changed)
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

    /// <summary>The file broke while the game ran. All values are in memory, so nothing is lost.</summary>
    bool Rewrite(Dictionary<string, object> values)
    {
        try
        {
            connection.Dispose();
            SetAside(path, null);
            connection = Connect([]);
            Store(values, [.. values.Keys]);
            return true;
        }
        catch (Exception exception)
        {
            return Complain(exception);
        }
    }

    bool Complain(Exception exception)
    {
        if (!hasComplained)
            Log.Error($"The preferences {path} cannot be saved now, the next save tries again: {exception.Message}");
        hasComplained = true;
        return false;
    }

    static void SetAside(string path, Exception? reason)
    {
        var kept = $"{path}.damaged-{Clock.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}";
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part))
                File.Move(path + part, kept + part);
        Log.Error($"The preferences are damaged. They are kept as {kept}, the game starts with fresh ones. {reason?.Message}");
    }

    static bool IsLocked(SqliteException exception) => exception.SqliteErrorCode is 5 or 6;

    /// <summary>Not a database, a broken one, or one with other tables.</summary>
    static bool IsDamaged(SqliteException exception) => exception.SqliteErrorCode is 1 or 11 or 26;
}
