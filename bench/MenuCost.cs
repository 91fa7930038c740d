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
    const int Rounds = 5;

    /// <summary>Enough for a change of page with both halves of its transition.</summary>
    const int Frames = 180;

    const double OneFrame = 16.7;

    static readonly (string Name, Action<string> Open)[] menus =
    [
        (PackageSceneHandler.PageName, static page => SceneBridge.ChangeTo(page, false)),
        (LevelSceneHandler.PageName, static page => SceneBridge.ChangeTo(page)),
        ("SettingPopup", static popup => PopupManager.Show(popup)),
    ];

    public static void Run()
    {
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => Anew.Run(nameof(MenuCost), nameof(Visit))).ToList();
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
        for (var frame = 0; frame < Frames; frame++)
            App.Step(1 / 60f);

        var times = menus.Concat(menus).Select(static menu => LongestFrame(menu).ToString(CultureInfo.InvariantCulture));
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

    static double LongestFrame((string Name, Action<string> Open) menu)
    {
        PopupManager.Clear();
        var longest = 0.0;
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == 0)
                menu.Open(menu.Name);
            App.Step(1 / 60f);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        var shown = PopupManager.CurrentPopup?.GetName() ?? SceneBridge.CurrentSceneName();
        return shown == menu.Name ? longest : throw new InvalidOperationException($"{shown} is open in place of {menu.Name}.");
    }
}
