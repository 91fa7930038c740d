/*
 * Runs the database class on a real SQLite file and disturbs it from outside: with faulty table
 * statements, a folder that is moved away, a second connection that reads or writes, and a close
 * in the middle of a call. Open builds a database whose complaints go into a shared list, and
 * Write is the probe that shows whether calls still get through. xUnit makes a new instance for
 * every test case, so folder and list start empty, and Dispose deletes the folder afterwards.
 */
using System.Diagnostics;
using Cellora.Server;
using Microsoft.Data.Sqlite;

namespace Cellora.Game.Tests;

/// <summary>The server's file, and what others do to it meanwhile.</summary>
public sealed class DatabaseTests : IDisposable
{
    const string Table = "CREATE TABLE IF NOT EXISTS lines (text TEXT NOT NULL);";

    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("cellora-");
    readonly List<string> complaints = [];

    string Folder => Path.Combine(home.FullName, "server");

    /// <summary>
    /// A new FileInfo for each use, because one that is kept would go on giving the length it has
    /// read first.
    /// </summary>
    FileInfo Log => new(Path.Combine(Folder, "server.db-wal"));

    [Theory]
    [InlineData("CREATE TABLE more (text TEXT")]
    [InlineData("CREATE INDEX IF NOT EXISTS best ON lines (score);")]
    [InlineData("PRAGMA user_version; CREATE INDEX IF NOT EXISTS best ON lines (score);")] // after a statement with an answer
    public async Task A_mistake_in_a_services_table_ends_the_start(string mistake)
    {
        // The mistake comes once after the good statement and once before it, so that neither
        // order can hide it.
        Assert.Throws<SqliteException>(() => Open(Table, mistake));
        Assert.Throws<SqliteException>(() => Open(mistake, Table));

        // The failed starts must not have spoilt the file for a correct one.
        await using var database = Open(Table);
        await Write(database);
    }

    [Theory]
    [InlineData("removed")]
    [InlineData("replaced")]
    [InlineData("without its log")]
    public async Task While_its_folder_is_gone_every_call_is_refused_and_the_reason_told_once(string fate)
    {
        if (OperatingSystem.IsWindows()) // keeps open files where they are
            return;
        await using var database = Open(Table);
        await Write(database);
        var elsewhere = Path.Combine(home.FullName, "elsewhere");

        if (fate == "without its log")
            Log.MoveTo(elsewhere);
        else
            Directory.Move(Folder, elsewhere);
        // The second database puts a new file at the same path. It has to stay open during the
        // calls, which must be refused although a file is there again.
        if (fate == "replaced")
            await using (var other = Open(Table))
                await Refused();
        else
            await Refused();

        // Refused makes two calls, yet only one complaint may have come in.
        Assert.Contains("was removed or replaced", Assert.Single(complaints));
        if (fate != "removed")
            return;
        Directory.Move(elsewhere, Folder);
        // Two lines are the one from the start and this one, so the refused calls have left
        // nothing behind, and the same object works again.
        Assert.Equal(2, await Write(database));

        async Task Refused()
        {
            await Assert.ThrowsAsync<Refusal>(() => Write(database));
            await Assert.ThrowsAsync<Refusal>(() => Write(database));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_was_deleted_leaves_the_log_when_another_program_has_read_it(bool isClosing)
    {
        // Without pooling, disposing the connection really closes the file.
        await using var reader = new SqliteConnection($"Data Source={Path.Combine(Folder, "server.db")};Pooling=False");
        await using (var database = Open(Table))
        {
            await Write(database);
            await reader.OpenAsync();
            await using (reader.BeginTransaction(deferred: true))
            {
                // A deferred transaction gets its snapshot with its first read, so this must come
                // before the deletion. From then on the snapshot keeps the log from being emptied.
                Read();
                await database.Transact(() =>
                {
                    database.Erase();
                    return database.Execute("DELETE FROM lines");
                });
                Assert.NotEqual(0, Log.Length);
            }

            // With the reader's transaction over, even an empty call clears the log. Without such
            // a call it stays filled until the database closes.
            if (!isClosing)
                await database.Transact(() => 0);
            Assert.Equal(isClosing, Log.Length > 0);
        }
        Assert.Equal(0, Log.Length); // it is still there: the reader hasn't closed the file

        void Read()
        {
            using var command = reader.CreateCommand();
            command.CommandText = "SELECT count(*) FROM lines";
            Assert.Equal(1L, command.ExecuteScalar());
        }
    }

    [Fact]
    public async Task Another_program_that_writes_holds_up_a_call_for_seconds_only()
    {
        await using var database = Open(Table);
        await using var other = Database.Connect(Path.Combine(Folder, "server.db"));
        await other.OpenAsync();
        // This takes the write lock at once, before anything is written.
        await using var writing = other.BeginTransaction();
        var watch = Stopwatch.StartNew();

        await Assert.ThrowsAsync<SqliteException>(() => Write(database));

        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 20); // a game that is closed waits for it
    }

    [Fact]
    public async Task Whoever_still_waits_when_it_closes_is_refused()
    {
        var database = Open(Table);
        using var begun = new ManualResetEventSlim();
        using var go = new ManualResetEventSlim();
        // The first call blocks inside its transaction until go is set, so the second one has to
        // queue behind it.
        var first = Task.Run(() => database.Transact(() =>
        {
            begun.Set();
            go.Wait();
            return database.Execute("INSERT INTO lines VALUES ('first')");
        }));
        Assert.True(begun.Wait(RealWait.Longest));
        var second = Write(database);

        var closed = database.DisposeAsync().AsTask();

        RealWait.Until("the refusal", () => second.IsCompleted);
        Assert.True(second.IsCanceled);
        // Closing refuses those who wait but itself waits for the call that has begun, which still
        // gets its one row in.
        Assert.False(closed.IsCompleted);
        go.Set();
        Assert.Equal(1, await first);
        await closed;
    }

    public void Dispose() => home.Delete(recursive: true);

    Database Open(params string[] tables) => new(new() { Folder = Folder, Complain = complaints.Add }, tables);

    /// <returns>How many lines there are now.</returns>
    static Task<long> Write(Database database) => database.Transact(() =>
    {
        database.Execute("INSERT INTO lines VALUES ('text')");
        return database.Value<long>("SELECT count(*) FROM lines");
    });
}
