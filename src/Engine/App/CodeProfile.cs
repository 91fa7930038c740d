using System.Runtime;

namespace Cellora.Engine;

/// <summary>
/// Even a precompiled program has to compile some code when it first gets there, which makes the first visit of a page stutter. So
/// the runtime notes what one run has compiled, and in the next it does that ahead, on another thread.
/// </summary>
static class CodeProfile
{
    public const string FileName = "code.profile";

    /// <summary>The new profile is written when the program ends, if the folder exists by then.</summary>
    public static void Start(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(FileName);
        try
        {
            File.Delete(Path.Combine(folder, FileName)); // it has been read, and a damaged one shall spoil no second start
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Info($"No former profile was removed: {failure.Message}");
        }
    }
}
