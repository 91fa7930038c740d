/*
 * Starts the real server as a separate process on a temporary folder and checks what its data file
 * is worth after a sudden end or after damage. A server process picks a free port and tells its
 * address in its first line of output; one that refuses to start ends without that line and
 * explains itself on the error stream. The tests also write the database file and its -wal log
 * directly, once the database that filled them is closed. The folder goes with the test.
 */
using Cellora.Server;

namespace Cellora.Game.Tests;

/// <summary>The server as a program of its own.</summary>
public sealed class StandAloneTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cellora-");

    string FilePath => Path.Combine(folder.FullName, "server.db");

    string LogPath => $"{FilePath}-wal";

    [Theory]
    [InlineData("KILL")]
    [InlineData("HUP")] // its terminal was closed
    public void What_the_server_has_confirmed_survives_its_end(string signal)
    {
        Assert.SkipUnless(Arrives(signal), $"These tests ignore {signal}, as nohup wants it, and so does the server.");
        BareClient player;
        using (var first = new ServerProcess(folder))
        {
            player = new BareClient(first.Address).CreateAccount();
            if (!OperatingSystem.IsWindows())
            {
                first.End(signal);
                Assert.Equal(signal == "KILL", File.Exists(LogPath)); // otherwise it has closed its file
            }
        }

        using var second = new ServerProcess(folder);
        // The second process has a port of its own, so only the id and the password are carried
        // over from the first client.
        Assert.True(new BareClient(second.Address) { UserId = player.UserId, Password = player.Password }.Login().IsSuccess);
    }

    [Theory]
    [InlineData("a page is lost")]
    [InlineData("with another's log")]
    [InlineData("emptied beside its log")]
    public async Task A_damaged_file_is_refused_with_a_way_out_and_left_as_it_is(string damage)
    {
        await Fill("first");
        var copy = File.ReadAllBytes(FilePath);
        byte[]? log = null;
        if (damage == "a page is lost")
            copy.AsSpan(2 * 4096, 4096).Clear();
        else
        {
            await Fill("second");
            // Only the third run's log is kept: beside the copy from after the first run it
            // belongs to another state of the file.
            log = await Fill("third");
            File.WriteAllBytes(LogPath, log);
        }
        if (damage == "emptied beside its log")
            copy = [];
        File.WriteAllBytes(FilePath, copy);

        using var server = new ServerProcess(folder);

        Assert.Equal("", server.Address);
        Assert.Contains("server.db is damaged. Move the whole folder away", server.Complaints);
        Assert.Equal(copy, File.ReadAllBytes(FilePath));
        if (log != null)
            Assert.Equal(log, File.ReadAllBytes(LogPath));

        // Returns what has not reached the file itself before the end.
        async Task<byte[]> Fill(string text)
        {
            await using var database = new Database(
                new() { Folder = folder.FullName }, ["CREATE TABLE IF NOT EXISTS lines (text TEXT PRIMARY KEY);"]);
            // 7919 and 1000 share no factor, so i * 7919 % 1000 gives each number from 0 to 999
            // once, in mixed order: 0, 919, 838. The text in front keeps the runs' primary keys
            // apart.
            await database.Transact(() => database.Execute("""
                DELETE FROM lines WHERE rowid % 3 = 0;
                WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < 999)
                INSERT INTO lines SELECT $1 || (i * 7919 % 1000) FROM n
                """, text));
            // The log is read while the database is still open, since closing it moves the log
            // into the file. Sharing for writing is needed because the database holds it open.
            using var log = File.Open(LogPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using var bytes = new MemoryStream();
            await log.CopyToAsync(bytes);
            return bytes.ToArray();
        }
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>A program can be started so that it ignores a signal, and then all that it starts ignore it too.</summary>
    static bool Arrives(string signal)
    {
        if (OperatingSystem.IsWindows())
            return true; // there the server is only killed
        // The shell sends the signal to itself: if it arrives, the shell dies with a code other
        // than 0, and if it is ignored, the shell ends normally with 0.
        using var shell = new StartedProgram(new("sh", ["-c", $"kill -{signal} $$"]));
        return shell.WaitForEnd().Code != 0;
    }

    sealed class ServerProcess(DirectoryInfo folder) : IDisposable
    {
        readonly StartedProgram program = new(
            new("dotnet", [typeof(BuiltInServer).Assembly.Location, "--port", "0", "--data", folder.FullName])
            {
                RedirectStandardError = true,
            });

        /// <summary>Empty when it has ended instead.</summary>
        public string Address => field ??= (program.ReadLine() ?? "").Split('=')[^1];

        /// <summary>When it has ended.</summary>
        public string Complaints => program.WaitForEnd().Errors;

        /// <summary>
        /// Waits until the process is gone, so that the caller finds the log in its final state.
        /// </summary>
        public void End(string signal)
        {
            using var kill = new StartedProgram(new("kill", [$"-{signal}", $"{program.Id}"]));
            program.WaitForEnd();
        }

        public void Dispose() => program.Dispose();
    }
}
