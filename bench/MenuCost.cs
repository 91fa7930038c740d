/*
 * Finds the longest frame while each of a few pages and a popup opens. Run starts the rounds
 * through Anew, with Visit as their entry; Visit boots the game onto a canvas that draws nothing,
 * tours the menus twice and hands back one array of figures, which Run reads by position. Each
 * folder serves two rounds: the first leaves a code profile there and the second starts with it.
 * LongestFrame keeps the worst frame within a round, Run the best round for each figure.
 */
using Cellora.Flow;
using Cellora.Play;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// The longest frame on the way into a page, for a player who has cleared everything. A first visit is cold, so every round is a
/// process of its own. The drawing library is called, but rasterises nothing.
/// </summary>
static class MenuCost
{
    const int Rounds = 5;

    /// <summary>Enough for a change of page with both halves of its transition.</summary>
    const int Frames = 180;

    const double OneFrame = 16.7;

    /// <summary>
    /// The order fixes the place of each figure: Visit measures in it and Run labels by it, in
    /// different processes. LongestFrame also looks for the name afterwards, so it must be the one
    /// that the opened page or popup reports.
    /// </summary>
    static readonly (string Name, Action<string> Open)[] menus =
    [
        (PackageSceneHandler.PageName, static page => SceneBridge.ChangeTo(page, false)),
        (LevelSceneHandler.PageName, static page => SceneBridge.ChangeTo(page)),
        (PlaySceneHandler.PageName, static page => SceneBridge.ChangeTo(page, new PlaySceneParameter())),
        (Director.TitlePage, static page => SceneBridge.ChangeTo(page)),
        ("SettingPopup", static popup => PopupManager.Show(popup)),
    ];

    public static void Run()
    {
        var folders = Enumerable.Range(0, Rounds).Select(static _ => Directory.CreateTempSubdirectory("cellora-")).ToList();
        List<double[]> VisitAll() =>
            folders.ConvertAll(static folder => Anew.Run(nameof(MenuCost), nameof(Visit), folder.FullName));
        // The left call ends before the right one begins, so the second pass finds in each folder
        // what the first has left. The folders may go only after both.
        var (installed, rounds) = (VisitAll(), VisitAll());
        folders.ForEach(static folder => folder.Delete(recursive: true));

        for (var i = 0; i < menus.Length; i++)
            Measure.Print($"{menus[i].Name}, first visit after the installation", installed.Min(round => round[i]), "ms");
        // Places 0 to 4 hold the first visits and 5 to 9 the second: place 7 is menu 7 % 5 = 2,
        // visited again. Each place has its own minimum, so two figures may come from different
        // rounds.
        for (var i = 0; i < 2 * menus.Length; i++)
        {
            var name = $"{menus[i % menus.Length].Name}, {(i < menus.Length ? "first" : "second")} visit";
            Measure.AtMost(OneFrame, name, rounds.Min(round => round[i]), "ms");
        }
        Measure.Print("title page, built behind the loading screen", rounds.Min(static round => round[^1]), "ms");
    }

    /// <summary>From the title page through all menus, twice.</summary>
    /// <param name="folder">Where a run leaves its code profile for the next.</param>
    public static void Visit(string folder)
    {
        CodeProfile.Start(folder);
        Log.ToConsole = false;
        Preferences.UseMemory();
        Screen.Resize(640, 1280);
        using var nowhere = new SKNoDrawCanvas(Screen.Width, Screen.Height);
        Renderer.Target = nowhere;
        App.Start(new EmptyGame());
        ClearEverything();
        var director = new Director { FirstPage = null };
        Scenes.Add(new SceneObject { director });
        while (!director.Booted.IsCompleted)
            App.Step(1 / 60f);
        // Measured first but told last, so that the menus keep places 0 to 9 and Run finds this
        // one at the end.
        var title = LongestFrame((Director.TitlePage, static page => PageManager.ChangeImmediate(page)));
        Anew.Tell([.. menus.Concat(menus).Select(LongestFrame), title]);
    }

    static void ClearEverything()
    {
        var catalogue = DataContainer.Data;
        catalogue.tutorialdata.record.isFirst = false;
        catalogue.options.record.currentVersion = Device.Version;
        foreach (var package in PackageShelves.Released)
        {
            (package.record.isLocked, package.record.isClear) = (false, true);
            foreach (var level in package.levels)
                (level.record.locked, level.record.isClear) = (false, true);
        }
        // The play page opens with this level. MaxBy gives null for an empty shelf, and a package
        // without levels fails at the index.
        catalogue.currentPackage = PackageShelves.Basic.MaxBy(static package => package.levels.Length);
        catalogue.currentLevel = catalogue.currentPackage!.levels[0];
    }

    static double LongestFrame((string Name, Action<string> Open) menu)
    {
        // A popup left open by the menu before would still be up in these frames and in the check
        // at the end.
        PopupManager.Clear();
        var longest = 0.0;
        for (var frame = 0; frame < Frames; frame++)
        {
            // Taken before the menu is opened, so that the opening call counts towards the first
            // frame.
            var start = ThreadTime.Milliseconds;
            if (frame == 0)
                menu.Open(menu.Name);
            App.Step(1 / 60f);
            longest = Math.Max(longest, ThreadTime.Milliseconds - start);
        }
        // A page and a popup are looked up in different places. A menu that stayed shut would give
        // a flatteringly short time, so it throws instead.
        var isOpen = SceneBridge.CurrentSceneName() == menu.Name || PopupManager.CurrentPopup?.GetName() == menu.Name;
        return isOpen ? longest : throw new InvalidOperationException($"{menu.Name} has not opened.");
    }
}
