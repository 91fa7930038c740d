/*
 * Writes the given files into a fresh temporary folder and points the static Resources.Folder at
 * it. Dispose restores the former path and deletes the folder, so nested instances must be
 * disposed in reverse order.
 */
namespace Cellora.Game.Tests;

/// <summary>Ships other files than the game's own, for as long as it lives.</summary>
sealed class ResourceFolder : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cellora-");
    readonly string shipped = Resources.Folder;

    public ResourceFolder(params (string Name, string Text)[] files)
    {
        foreach (var (name, text) in files)
        {
            var path = Path.Combine(folder.FullName, name);
            // A name may hold subfolders, as in "a/b.txt", which WriteAllText would not create.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        Resources.Folder = folder.FullName;
    }

    public void Dispose()
    {
        Resources.Folder = shipped;
        folder.Delete(recursive: true);
    }
}
