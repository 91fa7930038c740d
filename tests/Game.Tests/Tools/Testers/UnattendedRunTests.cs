/*
 * Starts the whole game with command-line words and checks how it ends by itself. Run parses the
 * words, boots the game and steps until it has quit; the exit code, the calls to the log address
 * and the file in the run's folder then tell the outcome. Other tests stop a run half-way, open
 * the level editor by a word, or only parse. The words must be parsed before the game starts,
 * since the start acts on them.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class UnattendedRunTests : GameTest
{
    /// <summary>The run's folder is made in the working directory.</summary>
    readonly string before = Environment.CurrentDirectory;

    /// <summary>
    /// The working directory belongs to the whole process. The field above has kept the old one by
    /// now, and Dispose puts it back.
    /// </summary>
    public UnattendedRunTests() => Environment.CurrentDirectory = Directory.CreateDirectory(Device.DataFolder).FullName;

    public override void Dispose()
    {
        Environment.CurrentDirectory = before;
        base.Dispose();
    }

    [Fact]
    public void A_newcomers_game_plays_the_levels_tells_the_log_and_quits()
    {
        var log = Listen(call => call.Answer("ok"));
        PlatformContext.ConfigurationTable.solverlog_address = log.Address;
        // Names are read without regard to case, and a second "=" with what follows it does not
        // spoil the list 19-20.
        Run("runGroup=Night #1", "LEVELS=19-20=x", "MoveMultiplier=1.5");

        Assert.Equal(0, App.ExitCode);
        Assert.True(PlayHarness.Package("Novice").record.isClear);
        var head = $@"^/log\.xlg\?AppId=cellora&AppVersion={Device.Version}&RunGroup=Night%20%231&LevelIndex=";
        var used = PlayHarness.Package("Novice").levels[18].blockcount;
        // Rounded up: 5 blocks times 1.5 is 7.5, which allows 8 moves.
        var allowed = (int)Math.Ceiling(used * 1.5);
        // A TimeSpan is written without its fraction when that is zero, hence the optional group.
        const string Time = @"&ExecutionTime=00:00:\d\d(\.\d{7})?";
        // One call for each level, then a total with level index 0 that carries no v fields.
        Assert.Collection(log.Calls.Select(static call => call.Target),
            first => Assert.Matches($"{head}19{Time}&EndResult=WIN&InitialMoveCount={allowed}&UsedMoveCount={used}"
                + $"&v1=19&v2=WIN&v3=0&v4={allowed}&v5={used}$", first),
            second => Assert.Matches($"{head}20{Time}&EndResult=WIN", second),
            total => Assert.Matches($"{head}0{Time}&EndResult=TOTAL&InitialMoveCount=0&UsedMoveCount=0$", total));
        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles("Night #1")));
        Assert.Contains("Parameter: rungroup: Night #1", lines);
        Assert.Equal(["StartApplication", "OnEndGame", "OnEndGame", "OnEndSolver"],
            lines.Select(static line => line.Split(':')[0]).Where(static kind => kind != "Parameter"));
    }

    /// <summary>
    /// A name close to a known one is refused, as the run would otherwise play something else than
    /// was asked. The message shows the name in lower case.
    /// </summary>
    [Theory]
    [InlineData("RunGroup=Night", "Level=1-3", "level=1-3 is none of RunGroup, Levels")]
    [InlineData("RunGroup=Night", "PlayCount=2", "needs both RunGroup and Levels")]
    public void A_misspelt_run_ends_at_once(string first, string second, string error)
    {
        ExpectError(error);
        Run(first, second);
        Assert.Equal(2, App.ExitCode);
    }

    /// <summary>
    /// Without a run's own parameters, foreign words are passed over. "Levels" without "=" is no
    /// parameter, and a link is let through beside a run although it contains "=".
    /// </summary>
    [Theory]
    [InlineData("channel=beta")]
    [InlineData("Levels")] // the name of a picture in the gallery
    [InlineData("RunGroup=Night", "Levels=1", "cellora-deeplink://open?level=3")]
    public void Words_of_others_do_no_harm(params string[] words)
    {
        EnvironmentArgumentHelper.ParseArguments(words);
        Assert.Null(EnvironmentArgumentHelper.Fault);
    }

    /// <summary>
    /// Code 0 means that the levels were won, 1 that one was lost, and 2 that the words were wrong
    /// or a level could not be played.
    /// </summary>
    [Theory]
    [InlineData("Levels=55,304", 0, null)] // each has a block that lies a short way from its place
    [InlineData("Levels=Novice", 2, "Levels=Novice names no level")]
    [InlineData("Levels=99999", 2, "99999")]
    [InlineData("MoveMultiplier=0.1", 1, null)]
    [InlineData("PlayCount=many", 2, "PlayCount=many is not a number")]
    [InlineData("RunGroup=../up", 2, "not the plain name of a folder")]
    [InlineData("RunGroup=..", 2, "not the plain name of a folder")]
    public void The_exit_code_tells_how_it_went(string argument, int exitCode, string? error)
    {
        if (error is not null)
            ExpectError(error);
        // The tested word comes last, and a later value replaces an earlier one: "Levels=55,304"
        // is played instead of level 1.
        Run("RunGroup=Night", "Levels=1", argument);
        Assert.Equal(exitCode, App.ExitCode);
    }

    [Fact]
    public void The_editor_opens_undimmed_in_a_game_that_has_booted()
    {
        EnvironmentArgumentHelper.ParseArguments(["LevelEditor"]);
        StartWholeGame();
        StepUntil(static () => Sight.Shows("Level editor"));
        Pass(2);
        Assert.All(Scenes.FindAll<Cover>().Where(static cover => cover.ActiveInTree), static cover => Assert.Equal(0, cover.Alpha));
    }

    [Fact]
    public void A_run_that_is_cut_short_is_no_success()
    {
        EnvironmentArgumentHelper.ParseArguments(["RunGroup=Night", "Levels=1-"]);
        StartWholeGame();
        // "1-" runs on to the last level, so the run is still busy when the game is told to quit.
        StepUntil(static () => SolverManager.Instance.IsActive);
        App.Quit();
        App.End();
        Assert.Equal(1, App.ExitCode);
    }

    [Fact]
    public void A_level_that_it_gives_up_is_named_and_not_kept_for_a_player()
    {
        Run("RunGroup=Night", "Levels=2", "MoveMultiplier=0.1");
        // A tenth of the moves, rounded up, still leaves one.
        Assert.Contains("Level 2 was not won: MOVE after 1 of 1 moves.", Warnings);
        var level = DataContainer.Data.currentLevel!;
        App.End();
        // Looked up after the game has ended, so that anything kept while quitting would be found
        // as well.
        Assert.Null(UnfinishedLevels.Find(level));
    }

    [Fact]
    public void Another_word_opens_the_editor()
    {
        EnvironmentArgumentHelper.ParseArguments(["leveleditor=1"]);
        StartWholeGame();
        Pass(3);
        Assert.Equal((EditSceneHandler.SceneName, null), (SceneBridge.CurrentSceneName(), PopupManager.CurrentPopup));
        Assert.False(ScreenLock.IsLock);

        // An unsaved drawing makes Escape ask first, so there is a "Leave" to click.
        Scenes.Find<EditSceneHandler>()!.editDrawCtrl.AddBoardCell(new(0, 0));
        PressEscape();
        Pass(0.3f);
        Click("Leave"); // without the drawing, which the title page has no way back to
        StepUntil(static () => PageManager.CurrentPage is not null);
        App.Close();
        Assert.False(App.IsRunning);
    }

    void Run(params string[] arguments)
    {
        EnvironmentArgumentHelper.ParseArguments(arguments);
        Screen.Resize(90, 160); // as the window would
        StartWholeGame();
        // Nothing here tells the game to stop: a run that does not quit by itself never gets past
        // this line.
        StepUntil(static () => !App.IsRunning);
    }
}
