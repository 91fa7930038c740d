using System.Diagnostics;
using System.Globalization;
using Cellora.Flow;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// The longest frame on the way into a menu, for a player who has cleared everything. A first visit is cold, so every round is a
/// process of its own. The drawing library is called, but rasterises nothing.
/// </summary>
static class MenuCost
{
    public const string OneGame = "game";

    const int Rounds = 5;
    const int Frames = 60;
    const double OneFrame = 16.7;

    static readonly (string Name, Action Open)[] menus =
    [
        ("package page", static () => SceneBridge.ChangeTo(PackageSceneHandler.PageName, false)),
        ("level page", static () => SceneBridge.ChangeTo(LevelSceneHandler.PageName)),
        ("settings", static () => PopupManager.Show("SettingPopup")),
    ];

    public static void Run()
    {
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => Anew.Run(nameof(MenuCost), OneGame)).ToList();
        for (var i = 0; i < 2 * menus.Length; i++)
        {
            var name = $"{menus[i % menus.Length].Name}, {(i < menus.Length ? "first" : "second")} visit";
            Measure.AtMost(OneFrame, name, rounds.Min(round => round[i]), "ms");
        }
    }

    /// <summary>From the title page through all menus, twice.</summary>
    public static void Visit()
    {
        Log.ToConsole = false;
        Preferences.UseMemory();
        Screen.Resize(640, 1280);
        using var nowhere = new SKNoDrawCanvas(Screen.Width, Screen.Height);
        Renderer.Target = nowhere;
        App.Start(new EmptyGame());
        ClearEverything();
        var director = new Director { FirstPage = Director.TitlePage };
        Scenes.Add(new SceneObject { director });
        while (!director.Booted.IsCompleted)
            App.Step(1 / 60f);
        LongestFrame(static () => { });

        var times = menus.Concat(menus).Select(static menu => LongestFrame(menu.Open).ToString(CultureInfo.InvariantCulture));
        Console.WriteLine(string.Join(' ', times));
    }

    static void ClearEverything()
    {
        var catalogue = DataContainer.Data;
        catalogue.tutorialdata.record.isFirst = false;
        foreach (var package in PackageShelves.Released)
        {
            (package.record.isLocked, package.record.isClear) = (false, true);
            foreach (var level in package.levels)
                (level.record.locked, level.record.isClear) = (false, true);
        }
        catalogue.currentPackage = PackageShelves.Basic.MaxBy(static package => package.levels.Length);
    }

    static double LongestFrame(Action open)
    {
        var longest = 0.0;
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == 0)
                open();
            App.Step(1 / 60f);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        PopupManager.Clear();
        return longest;
    }
}
