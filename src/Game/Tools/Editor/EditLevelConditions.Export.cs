/*
 * Exports the loaded catalogue as a coroutine that goes through the packages in order and writes
 * compact JSON, one file to a level. Package folders count from 0 and level files from 1: the
 * third level of the first package, A_B, lands in 000_AB/3.txt. The author is set on the loaded
 * levels too, not just in the files.
 */
using System.Collections;
using System.Text;

namespace Cellora.Tools;

partial class EditLevelConditions
{
    const int FilesInAFrame = 20;

    /// <summary>Writes each level of the loaded catalogue, with its author, into a file of its own.</summary>
    public void AuthorAllLevel() => scene.RunJob(CoAuthorAllLevel());

    IEnumerator CoAuthorAllLevel()
    {
        var dataSet = Preferences.GetText("DataSet") is { Length: > 0 } chosen ? chosen : Flow.LevelSetRoot.Master;
        var target = Path.Combine(JsonFileSystem.Folder, dataSet, "000_NORMAL");
        foreach (var (i, package) in DataContainer.Data.packages.Index())
        {
            Log.Info("on pack name : " + package.name);
            scene.SetPrompt(package.name);
            var name = package.name.Replace("_", "");
            if (name.Contains("daily", StringComparison.OrdinalIgnoreCase))
                Log.Info("on change daily");
            if (string.IsNullOrEmpty(package.author))
                package.author = "unknown";
            foreach (var (j, level) in package.levels.Index())
            {
                level.author = package.author;
                level.SaveContext();
                WholeFile.Write(Path.Combine(target, $"{i:D3}_{name}", $"{j + 1}.txt"),
                    Encoding.UTF8.GetBytes(RecordJsonWriter.Write(level, pretty: false)));
                // Gives up the frame after files 1, 21, 41 and so on of a package, so that a long
                // export does not freeze the editor.
                if (j % FilesInAFrame == 0)
                    yield return null;
            }
        }
    }
}
