using System.Text.RegularExpressions;
using Cellora.Levels;

namespace Cellora.Game.Tests;

public sealed partial class ScreenNameTests : GameTest
{
    /// <summary>For ads and logs: they only sound like a screen.</summary>
    static readonly string[] otherNames = ["PushPopup", "StorePopupExitPopup", "TimeattackRetryPopup"];

    static readonly string olderDirector = Path.Combine("Screens", "Director"); // its hooks sound like that too

    /// <summary>Screens are opened by the names of their classes, typed as text. Renaming a class would leave its buttons dead.</summary>
    [Fact]
    public void Each_name_of_a_screen_in_code_and_data_opens_one()
    {
        StartSetups();
        string[] files =
        [
            .. Directory.GetFiles(Repository.Find("src/Game"), "*.cs", SearchOption.AllDirectories).Where(static file => !file.Contains(olderDirector)),
            .. Directory.GetFiles(Repository.Find("resources"), "*.json", SearchOption.AllDirectories),
        ];
        var written = files.SelectMany(static file => ScreenName().Matches(File.ReadAllText(file))).Select(static match => match.Groups[1].Value);
        Assert.Empty(written.Except(ScreenTemplates.Names).Except(otherNames));
    }

    /// <summary>In quotes, and neither a comment's reference nor the key of a setting.</summary>
    [GeneratedRegex("""(?<!cref=)"([A-Z]\w+(?:Popup|Scene|Overlay))"(?!:)""")]
    private static partial Regex ScreenName();
}
