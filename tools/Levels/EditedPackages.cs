/*
 * Replaces levels in a built catalogue by those saved from the level editor. PutInto changes the
 * given root itself; when a later package throws, earlier ones have already been replaced.
 */
using Cellora.Data;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>What the level editor has saved. A package's file goes before its generated levels.</summary>
static class EditedPackages
{
    public static string Folder => Repository.Find("Assets/Data/text/MASTER");

    public static Root PutInto(Root root, string folder)
    {
        foreach (var name in PackageFiles.EditedIn(folder))
        {
            var package = root.packages.Concat(root.multipackages).FirstOrDefault(package => package.name == name)
                ?? throw new InvalidDataException(
                    $"The catalogue has no package {name}: give it a row in resources/levels/Info.csv and make all levels.");
            package.levels = PackageFiles.ReadFrom(folder, name);
            if (package.levels.Length == 0)
                throw new InvalidDataException($"The file of the package {name} has no levels.");
            // Numbers follow the place in the file, from 0 as in Catalogue.Build, whatever was
            // saved.
            foreach (var (number, level) in package.levels.Index())
                (level.num, level.author) = (number, level.author ?? package.author);
        }
        // The keys set before belonged to levels that may be gone now.
        root.SetKeys();
        return root;
    }
}
