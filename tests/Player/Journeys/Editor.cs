using Cellora.Tools;

namespace Cellora.Playing;

/// <summary>A designer paints a level, has two generated, deletes one, and plays his own after the next start.</summary>
sealed class Editor : Journey
{
    static readonly Point[][] blocks = [[new(3, 2), new(3, 3), new(4, 4)], [new(4, 2), new(4, 3), new(5, 2), new(5, 3)]];

    public override string[] Arguments => [EditorStart.Argument];

    protected override void Arrange() => JsonFileSystem.Folder = Path.Combine(Device.DataFolder, "Assets", "Data", "text");

    protected override void Prepare() => SkipWelcome();

    protected override async Task Play()
    {
        await Open();
        var painter = Scenes.Find<EditDrawCtrl>()!;
        foreach (var (number, cells) in blocks.Index())
        {
            await Click($"{number},{number}");
            foreach (var cell in cells)
            {
                await Mouse.MoveTo(painter.ScreenPlaceOf(cell));
                await Mouse.Click();
            }
        }
        await WaitFor("Tile : 7");
        await Photograph("painted");
        await Click("Add");
        await WaitFor("of 1");
        for (var count = 2; count <= 3; count++)
        {
            await Click("Add generated");
            await WaitFor($"of {count}");
        }
        await Photograph("generated");
        await Click("Delete");
        await WaitFor("Package Workshop, level 3 will be deleted.");
        await Photograph("question");
        await Click("Delete");
        await WaitFor("of 2");
        RestartInto(PlayIt);
    }

    async Task PlayIt()
    {
        await Open();
        await WaitFor("of 2");
        await WaitFor("Level - 1");
        Check((await WaitForBoard()).BoardInfos.Count == 7);
        await SolveLevel();
        await WaitFor("-Solved in 2 moves-");
        await Photograph("solved");
        await PressEscape();
        await ReachTitle();
        await Photograph("title");
    }

    async Task Open()
    {
        await Click("Package field");
        await Type("Workshop\n");
    }
}
