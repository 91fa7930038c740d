/*
 * Checks that a resource is found by its path below Resources.Folder without the extension, and
 * that no name leads out of that folder. The constructor builds a small tree in a temporary folder
 * and points the static Resources.Folder at it. Dispose puts the former folder back, because the
 * setting outlives the test.
 */
namespace Cellora.Engine.Tests;

public sealed class ResourcesTests : EngineTest
{
    readonly string home = Directory.CreateTempSubdirectory("cellora-").FullName;
    /// <summary>
    /// Read before the constructor's body replaces the folder, since field initializers run first.
    /// </summary>
    readonly string shipped = Resources.Folder;

    public ResourcesTests()
    {
        Directory.CreateDirectory(Path.Combine(home, "resources/texts"));
        // Lies beside the resources folder, where "../secret" would find it if names could climb.
        File.WriteAllText(Path.Combine(home, "secret.txt"), "not yours");
        File.WriteAllText(Path.Combine(home, "resources/game.configuration.json"), "{}");
        File.WriteAllText(Path.Combine(home, "resources/texts/en.csv"), "hello,Hëllo");
        Resources.Folder = Path.Combine(home, "resources");
    }

    /// <summary>
    /// Only the last extension is left off, so "game" doesn't find game.configuration.json, and
    /// "en" lacks its subfolder.
    /// </summary>
    [Theory]
    [InlineData("texts/en", "hello,Hëllo")]
    [InlineData("game.configuration", "{}")]
    [InlineData("game", null)]
    [InlineData("en", null)]
    [InlineData("../secret", null)]
    [InlineData("texts/../../secret", null)]
    public void Finds_what_lies_in_the_folder_and_nothing_else(string name, string? text)
    {
        Assert.Equal(text, Resources.Text(name));
        Assert.Equal(text != null, Resources.Has(name));
        Assert.Equal(text != null, Resources.Bytes(name) != null);
    }

    /// <summary>
    /// Two different methods miss the same name, yet together they may write only one line.
    /// </summary>
    [Fact]
    public void A_missing_file_is_named_once()
    {
        var lines = new List<string>();
        Log.Written += (_, line) => lines.Add(line);

        Resources.Text("sounds/nothing");
        Resources.Open("sounds/nothing");

        var line = Assert.Single(lines);
        Assert.Contains("sounds/nothing", line, StringComparison.Ordinal);
        Assert.Contains(Resources.Folder, line, StringComparison.Ordinal);
    }

    public override void Dispose()
    {
        Resources.Folder = shipped;
        Directory.Delete(home, true);
        base.Dispose();
    }
}
