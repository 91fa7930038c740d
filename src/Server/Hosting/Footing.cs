using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace Cellora.Server;

/// <summary>
/// Sees whether the open database still lies in its folder. Everywhere but on Windows that can be removed or replaced under a
/// running server, and whatever is written then counts as written, but is gone.
/// </summary>
/// <param name="hasLog">Whether the log beside the file belongs to it.</param>
/// <param name="complain">Hears of it once, not at each call.</param>
sealed class Footing(SqliteConnection database, bool hasLog, Action<string> complain)
{
    const int HasMoved = 20; // SQLITE_FCNTL_HAS_MOVED

    bool isLost;

    /// <summary>Refuses a call whose changes would end up in no folder.</summary>
    public void Check()
    {
        var wasLost = isLost;
        isLost = IsLost();
        if (isLost && !wasLost)
            complain($"{database.DataSource} was removed or replaced while the server was using it. Until it is back, all calls are "
                + "refused. To go on with what lies there now, start anew.");
        if (isLost)
            throw new Refusal("the server's data are gone", StatusCodes.Status500InternalServerError);
    }

    bool IsLost()
    {
        var hasMoved = 0; // stays so where SQLite can't tell, because it can't happen
        _ = Control(database.Handle!, name: 0, HasMoved, ref hasMoved);
        return hasMoved != 0 || (hasLog && !File.Exists($"{database.DataSource}-wal"));
    }

    [DllImport("e_sqlite3", EntryPoint = "sqlite3_file_control")]
    static extern int Control(SafeHandle connection, nint name, int operation, ref int answer);
}
