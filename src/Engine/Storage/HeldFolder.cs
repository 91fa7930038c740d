using System.Diagnostics;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>
/// Keeps a second game off the player's folder: each would write back its own copy of what it has read at its start. The system
/// itself lets go when the process ends, so a killed game is in nobody's way.
/// </summary>
[OutlivesReset]
static class HeldFolder
{
    public const string FileName = "running.lock";

    /// <summary>Milliseconds between two attempts.</summary>
    const uint Pause = 50;

    /// <summary>Up to the end of the process: the server beside the game still writes when the window is closed.</summary>
    static FileStream? hold;

    /// <summary>Seconds for a game that was closed a moment ago and is not quite gone. Tests have none.</summary>
    public static float Patience { get; set; } = 3;

    /// <summary>False while another game runs on it. A folder that takes no file is nobody's: there is nothing to spoil.</summary>
    public static bool TryTake(string folder)
    {
        var access = FileAccess.ReadWrite;
        for (var start = Stopwatch.GetTimestamp(); ; SDL_Delay(Pause))
            try
            {
                Directory.CreateDirectory(folder);
                hold = new(Path.Combine(folder, FileName), FileMode.OpenOrCreate, access, FileShare.None);
                return true;
            }
            catch (IOException failure) when (IsHeld(failure))
            {
                if (Stopwatch.GetElapsedTime(start).TotalSeconds > Patience)
                    return false;
            }
            catch (UnauthorizedAccessException) when (access == FileAccess.ReadWrite)
            {
                access = FileAccess.Read; // the file of another user, who may be playing
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Info($"The folder {folder} can't be held: {failure.Message}");
                return true;
            }
    }

    /// <summary>.NET has no exception of its own for it, only the number that Windows, Linux or macOS gives.</summary>
    static bool IsHeld(IOException failure) => failure.HResult is unchecked((int)0x80070020) or 11 or 35;
}
