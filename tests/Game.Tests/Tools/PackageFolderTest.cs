/*
 * Points the JSON folder at a new temporary directory for each test and deletes that directory
 * afterwards, so package files written by one test are never seen by another.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>Gives the level tools a project folder of their own.</summary>
public abstract class PackageFolderTest : GameTest
{
    readonly DirectoryInfo project = Directory.CreateTempSubdirectory("cellora-");

    protected PackageFolderTest()
    {
        JsonFileSystem.Folder = Path.Combine(project.FullName, "Data", "text");
        DataContainer.SetPostfix("MASTER");
    }

    /// <summary>
    /// Takes a path relative to the asset folder and returns the full one.
    /// </summary>
    protected static string Write(string path, string text)
    {
        var full = Path.Combine(PackageReader.AssetFolder, path);
        WholeFile.Write(full, System.Text.Encoding.UTF8.GetBytes(text));
        return full;
    }

    public override void Dispose()
    {
        project.Delete(recursive: true);
        base.Dispose();
    }
}
