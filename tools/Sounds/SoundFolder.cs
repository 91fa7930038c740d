/*
 * Climbs from the program's base directory to the nearest folder holding Cellora.slnx and returns
 * resources/sounds beneath it, without checking that this exists; running out of parents throws.
 */
namespace Cellora.Synthesis;

/// <summary>Where the repository keeps the sounds that ship.</summary>
static class SoundFolder
{
    public static string Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder is not null && !File.Exists(Path.Combine(folder.FullName, "Cellora.slnx")))
            folder = folder.Parent;
        return folder is not null
            ? Path.Combine(folder.FullName, "resources", "sounds")
            : throw new DirectoryNotFoundException("No Cellora.slnx above the program: run it from the repository");
    }
}
