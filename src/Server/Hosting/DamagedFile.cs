using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>
/// Lets the server inside a game begin anew beside a damaged file: no player could mend that. A server for several games does not
/// start instead, and its owner decides.
/// </summary>
static class DamagedFile
{
    const int Corrupt = 11;
    const int NotADatabase = 26;

    /// <returns>What the damaged file is called from now on; nothing when there is none.</returns>
    public static string? PutAside(string folder, TimeProvider time)
    {
        var path = Path.Combine(folder, Database.FileName);
        if (!File.Exists(path) || IsSound(path))
            return null;

        var kept = $"{path}.damaged-{time.GetUtcNow().ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}";
        foreach (var part in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + part))
                File.Move(path + part, kept + part);
        return kept;
    }

    static bool IsSound(string path)
    {
        try
        {
            using var file = new SqliteConnection(
                new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
            file.Open();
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
