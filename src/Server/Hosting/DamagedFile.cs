using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Cellora.Server;

/// <summary>
/// Finds a file that SQLite would open, and only fail at some of the calls. The server inside a game begins anew beside it, because
/// no player could mend that. A server for several games does not start instead, and its owner decides.
/// </summary>
static class DamagedFile
{
    const int Corrupt = 11;
    const int NotADatabase = 26;

    /// <returns>What the damaged file is called from now on; nothing when there is none.</returns>
    public static string? PutAside(string folder, TimeProvider time)
    {
        if (!IsIn(folder))
            return null;

        var path = Path.Combine(folder, Database.FileName);
        var kept = $"{path}.damaged-{time.GetUtcNow().ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part))
                File.Move(path + part, kept + part);
        return kept;
    }

    public static bool IsIn(string folder)
    {
        var path = Path.Combine(folder, Database.FileName);
        return IsEmpty(path)
            ? !IsEmpty($"{path}-wal") // SQLite would delete it, and so the rest of a file that was lost or emptied
            : !IsSound(path);
    }

    static bool IsEmpty(string path) => new FileInfo(path) is not { Exists: true, Length: > 0 };

    static bool IsSound(string path)
    {
        try
        {
            using var file = Database.Connect(path);
            file.Open();

            // Closing must not write the log into the file: it may belong to another one, and spoil a copy that was put back.
            _ = raw.sqlite3_db_config(file.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
            using var check = file.CreateCommand();
            check.CommandText = "PRAGMA integrity_check(1)";
            return check.ExecuteScalar() is "ok";
        }
        catch (SqliteException damage) when (damage.SqliteErrorCode is Corrupt or NotADatabase)
        {
            return false;
        }
    }
}
