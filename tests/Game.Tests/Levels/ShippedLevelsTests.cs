using Cellora.Levels;

namespace Cellora.Game.Tests;

public sealed class ShippedLevelsTests
{
    static readonly CatalogueSheet sheet = new(Repository.Find("resources/levels"));

    [Fact]
    public void Every_level_can_be_played_and_no_player_is_locked_out() => Assert.Empty(CatalogueCheck.FindFaults(Shipped()));

    [Fact]
    public void A_level_is_made_again_alike_whatever_the_number_of_cores()
    {
        var novice = sheet.Packages[..1];
        var puzzles = new CatalogueMaker(novice, sheet.Boards).Make(cores: 3);

        var again = Catalogue.Build(sheet, [puzzles[0], .. sheet.Packages.Skip(1).Select(_ => Array.Empty<Puzzle>())]);

        Assert.Equal(DataBuilder.Serialize(Shipped().packages[0]), DataBuilder.Serialize(again.packages[0]));
    }

    [Theory]
    [InlineData("the solution covers cell")]
    [InlineData("the tray does not deal")]
    [InlineData("never opens")]
    [InlineData("can never be completed")]
    [InlineData("up to turning")]
    public void The_check_finds(string fault)
    {
        var root = Shipped();
        var levels = root.packages[4].levels;
        switch (fault)
        {
            case "the solution covers cell": levels[0].hinder = [levels[0].level[0][0]]; break;
            case "the tray does not deal": levels[0].index[0] = levels[0].index[1]; break;
            case "never opens": root.packages[1].unLockTarget = "9999"; break;
            case "can never be completed": root.quests[2].cleartarget = "Novice,21"; break;
            default: levels[1] = levels[0]; break;
        }
        Assert.Contains(CatalogueCheck.FindFaults(root), found => found.Contains(fault, StringComparison.Ordinal));
    }

    static Data.Root Shipped() =>
        DataBuilder.Deserialize<Data.Root>(File.ReadAllBytes(Path.Combine(Repository.Find("resources/data"), Catalogue.FileName)));
}
