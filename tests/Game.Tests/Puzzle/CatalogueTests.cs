using CsCheck;

namespace Cellora.Game.Tests;

public sealed class CatalogueTests : GameTest
{
    readonly string folder = Directory.CreateTempSubdirectory("cellora").FullName;
    readonly string resources = Resources.Folder;

    public CatalogueTests() => (Resources.Folder, JsonFileSystem.Folder) = (folder, folder);

    [Fact]
    public void A_variant_counts_from_the_next_reload_on()
    {
        Ship(null, "plain");
        Ship("MASTER", "master");

        Assert.Equal("plain", Name);
        DataContainer.SetPostfix("MASTER");
        Assert.Equal("plain", Name);
        Assert.Equal(".MASTER", Profile.Prefix);
        DataContainer.Reload();
        Assert.Equal("master", Name);
    }

    [Fact]
    public void A_variant_that_is_missing_or_broken_leaves_the_game_with_levels()
    {
        ExpectError("Data.Root.B");
        Ship(null, "plain");
        File.WriteAllText(Path.Combine(folder, "data", "Data.Root.B.bin.bytes"), "no catalogue");

        DataContainer.SetPostfix("A");
        Assert.Equal("plain", Name);
        DataContainer.SetPostfix("B");
        DataContainer.Reload();
        Assert.Equal("plain", Name);
        Assert.Contains(Console, line => line.Kind == LogKind.Error && line.Text.StartsWith("Data.Root.B", StringComparison.Ordinal));
    }

    [Fact]
    public void Source_texts_give_every_entry_its_key()
    {
        DataContainer.Save(Sample("Basic"));
        var root = DataContainer.Load()!;

        Assert.Equal(
            ["options", "tutorialdata", "userdata", "packages.Basic", "packages.Basic.levels.0", "packages.Basic.levels.1", "quests.7"],
            root.Entries.Select(entry => entry.key));
        Assert.Equal([[1, 2], [3]], root.packages[0].levels[1].level);
        Assert.True(File.Exists(Path.Combine(folder, "Basic_package.txt")));
    }

    [Fact]
    public void A_damaged_catalogue_is_read_or_refused_but_never_fails_otherwise()
    {
        var bytes = DataBuilder.Serialize(Sample("Basic"));
        Gen.Select(Gen.Int[0, bytes.Length - 1], Gen.Byte).Sample((position, value) =>
        {
            var damaged = bytes.ToArray();
            damaged[position] = value;
            try { DataBuilder.Deserialize<Data.Root>(damaged); }
            catch (InvalidDataException) { }
        }, iter: 20000);
    }

    [Fact]
    public void Every_cleared_level_is_a_star_except_the_daily_ones()
    {
        var root = Sample("Basic");
        var daily = Sample("Daily").packages[0];
        root.packages = [root.packages[0], daily];
        daily.isDaily = true;
        daily.record.isClear = true;
        foreach (var level in root.packages.SelectMany(package => package.levels))
            level.record.isClear = true;

        Assert.Equal(2, root.StarCount());
        Assert.Equal(1, root.PackageClearCount());
        Assert.Equal(1, daily.ClearCount(1));
        Assert.Equal(0, daily.OpenCount());
    }

    public override void Dispose()
    {
        base.Dispose();
        Resources.Folder = resources;
        Directory.Delete(folder, true);
    }

    static string Name => DataContainer.Data.packages[0].name;

    static void Ship(string? variant, string name)
    {
        DataContainer.SetPostfix(variant);
        DataContainer.SaveBinary(Sample(name));
        DataContainer.SetPostfix(null);
    }

    static Data.Root Sample(string package) => new()
    {
        packages = [new() { name = package, levels = [new() { index = [0] }, new() { num = 1, level = [[1, 2], [3]], index = [1, 0] }] }],
        quests = [new() { num = 7, title = "Clear a level" }],
    };
}
