namespace Cellora.Game.Tests;

/// <summary>A folder of the game uses its own floor and those below. The ground floor has steps of its own.</summary>
public sealed class FloorTests
{
    static readonly string[][] floors =
    [
        ["Core"], ["Util"], ["Platform"],
        ["Net", "Screens", "UiKit", "Puzzle"],
        ["Analytics", "Store", "Ads", "Account", "CloudSave", "Consent", "Services", "Teams"],
        ["Play", "Flow", "Quests", "Shop", "Settings", "Leaderboard", "Teams/Screens"],
        ["Tools"],
        [""], // the composition root
    ];

    static readonly GameCode code = new();

    [Fact]
    public void No_file_reaches_up()
    {
        var upward = code.Uses.Where(static use => FloorOf(use.DeclaredIn) > FloorOf(use.File))
            .Select(static use => $"{use.File} uses {use.Name} ({use.DeclaredIn})").Distinct().ToList();
        Assert.True(code.Uses.Count > 1000);
        Assert.True(upward.Count == 0, $"Raise an event or ask through a Link instead:\n{string.Join('\n', upward)}");
    }

    /// <summary>The namespace would hide the type from everybody outside.</summary>
    [Fact]
    public void No_namespace_is_named_like_a_type()
    {
        var types = typeof(CelloraGame).Assembly.GetTypes().Concat(typeof(App).Assembly.GetExportedTypes())
            .Where(static type => !type.IsNested);
        var namespaces = types.SelectMany(static type => type.Namespace?.Split('.') ?? []).ToHashSet();
        Assert.DoesNotContain(types, type => namespaces.Contains(type.Name));
    }

    static int FloorOf(string file)
    {
        var folder = file.StartsWith("Teams/Screens/", StringComparison.Ordinal)
            ? "Teams/Screens"
            : file[..Math.Max(file.IndexOf('/'), 0)];
        var floor = Array.FindIndex(floors, folders => folders.Contains(folder));
        return floor >= 0 ? floor : throw new InvalidOperationException($"The folder {folder} stands on no floor.");
    }
}
