/*
 * Checks that the scene graph is read from SceneGraph.txt in the resource folder, and that a
 * missing or broken file gives null and an error that was announced beforehand.
 */
namespace Cellora.Game.Tests;

public sealed class SceneGraphTests : GameTest
{
    readonly string shipped = Resources.Folder;
    readonly DirectoryInfo own = Directory.CreateTempSubdirectory();

    public override void Dispose()
    {
        Resources.Folder = shipped;
        own.Delete(recursive: true);
        base.Dispose();
    }

    [Fact]
    public void It_is_read_where_it_ships_and_a_broken_one_is_named_by_the_line_that_an_editor_shows()
    {
        ExpectError("SceneGraph.txt is not exist");
        ExpectError("on Line:2  Col:3");
        Assert.Null(SceneGraph.Get);

        Ship("""{ "uScenes": [{ "name": "play", "popups": ["A"] }] }""");
        Assert.Equal(["A"], Assert.Single(SceneGraph.Get!.uScenes).popups);

        // The stray ? stands on the second line behind two spaces, hence Line:2 Col:3 above.
        Ship("{\n  ? }");
        Assert.Null(SceneGraph.Get);
    }

    void Ship(string text)
    {
        File.WriteAllText(Path.Combine(own.FullName, "SceneGraph.txt"), text);
        Resources.Folder = own.FullName;
    }
}
