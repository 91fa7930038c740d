/*
 * Runs the server from the command line until a signal ends it, and reports the outcome as an exit
 * code: 0 after an orderly end, 1 when a failure of network, files or database stops it, 2 for
 * options it can't read. Main passes the options to Serve, which keeps the server open while it
 * waits for one task that the signal handler completes.
 */
using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Cellora.Server;

/// <summary>The server as a program of its own, for several games.</summary>
static class StandAlone
{
    const ushort UsualPort = 7420;
    const string Usage = "Usage: Cellora.Server [--port NUMBER] [--data FOLDER]     port 0 takes any free one";

    /// <summary>
    /// Without DoNotVerify the path would come back empty where the system's folder doesn't exist
    /// yet, and the data would land in the working directory.
    /// </summary>
    static string UsualFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Cellora.Server");

    static async Task<int> Main(string[] args)
    {
        if (ReadOptions(args) is not var (port, folder))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        try
        {
            await Serve(port, folder);
            return 0;
        }
        catch (Exception failure)
            when (failure is SocketException or SqliteException or IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // SQLITE_ERROR is the general code, as for a faulty statement, where advice about disk
            // and rights would mislead.
            var advice = failure is SqliteException { SqliteErrorCode: not raw.SQLITE_ERROR }
                ? " Make sure that the disk has room, that you may write there, and that nothing else uses the file."
                : "";
            Console.Error.WriteLine(
                $"The server cannot run on port {port} with its data in {folder}: {failure.Message}{advice}");
            return 1;
        }
    }

    /// <summary>
    /// Takes the arguments in pairs, and a later pair overrides an earlier one. A lone last word
    /// makes a chunk of one, which fits neither pattern, so the answer is null; so does "--port
    /// 70000", which is beyond a ushort.
    /// </summary>
    static (ushort Port, string Folder)? ReadOptions(string[] args)
    {
        var (port, folder) = (UsualPort, UsualFolder);
        foreach (var option in args.Chunk(2))
        {
            if (option is ["--data", { Length: > 0 } path])
                folder = path;
            else if (option is not ["--port", var number] || !ushort.TryParse(number, CultureInfo.InvariantCulture, out port))
                return null;
        }
        return (port, folder);
    }

    static async Task Serve(ushort port, string folder)
    {
        if (DamagedFile.IsIn(folder))
            throw new InvalidDataException(
                $"{Database.FileName} is damaged. Move the whole folder away, and put a copy in its place or begin anew.");

        var ending = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // Disposal runs in reverse order, so the server stops first, then the door closes, and the
        // signals are let go last. A second signal during the shutdown still ends up in End.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End); // its terminal was closed
        using var door = new Door(port);
        await using var server = await ServerHost.Start(door, new() { Folder = folder });
        Console.WriteLine($"Start each game with CELLORA_SERVER={door.Address}");
        await ending.Task;

        void End(PosixSignalContext signal)
        {
            // Keeps the system from killing the process at once, so that Serve can dispose of the
            // server.
            signal.Cancel = true;
            ending.TrySetResult();
        }
    }
}
