/*
 * Plays levels with scripted and random deeds, ends the game, starts it again on the same folder
 * and compares the board with the one that was left. Close() is the pivot: it ends the app and has
 * StartOnDisk() start the next one on Disk. BoardInView turns the board into text, which a test
 * takes before closing and compares once the level is open again. Open(), OpenDaily(), Do() and
 * End() bring the game into the state a test needs. Other tests check the reverse, that boards
 * which are finished, given up, outdated or damaged don't come back.
 */
using System.Text.RegularExpressions;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Play;
using Cellora.Store;
using static System.FormattableString;

namespace Cellora.Game.Tests;

/// <summary>Whoever closes the game in the middle of a level finds it again as it was.</summary>
public sealed class ReturnTests : PlayTest
{
    /// <summary>
    /// The game keeps its unfinished boards in Preferences under this key. The tests search and
    /// damage the text there, so the constant has to match what the game writes.
    /// </summary>
    const string Key = "UNFINISHED_LEVELS";
    const int Rounds = 12;
    const int MostDeeds = 10;

    /// <summary>
    /// Set only by the test of random moments, with a fixed seed so that a failing story can be
    /// played again. Do() draws from it, so a test that calls Do() has to set it first.
    /// </summary>
    Random random = null!;
    /// <summary>
    /// Counts the calls of OpenDaily() within one test case, as xUnit makes a new instance for each
    /// case.
    /// </summary>
    int starts;

    public ReturnTests() => StartOnDisk();

    static string Disk => Path.Combine(Device.DataFolder, "closed");

    /// <summary>All that the player sees of it.</summary>
    static string BoardInView
    {
        // Names indices, cells and shapes but no pixels, so that the text stays comparable after
        // the window has changed its size.
        get
        {
            var hints = Board.boxHintRootWidgets.Where(static outline => outline.Owner.Active)
                .Select(static outline => outline.rootIndex);
            var blocks = Board.boxRootWidgets.ConvertAll(Describe);
            return Invariant($"{Board.MoveCount} moves, hints [{string.Join(' ', hints)}], {string.Join(", ", blocks)}");
        }
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_board_comes_back_as_it_was_at_any_moment(bool isHard, bool isRotate)
    {
        random = new(1);
        for (var round = 0; round < Rounds; round++)
        {
            // Hints cost coins, and one round may ask for several.
            Wallet.Gain(ItemIds.Coin, 200, "test");
            this.OpenLevel(isHard, isRotate);
            AwaitBoard();
            if (Board.IsCleared())
                Click("reset"); // it has its star from the round before
            // Next(MostDeeds) gives 0 to 9 deeds, each of them a number from 0 to 8. ToList() is
            // needed for its effect: Select is lazy, and without it the deeds would be done only
            // when the message below joins the story, after the game was closed.
            var story = Enumerable.Range(0, random.Next(MostDeeds)).Select(_ => Do(random.Next(9))).ToList();
            Step(random.NextSingle() / 4); // and some block may still be on its way
            // A cleared board is no unfinished one, so the round ends without a restart and the
            // next round resets the level.
            if (Board.IsCleared())
                continue;
            // In about one round of three the game is closed while the player holds block 0.
            if (random.Next(3) == 0)
                this.Take(Board, 0);
            var left = BoardInView;

            Close();
            // The next start finds another window size, so blocks must return to their cells and
            // not to their old pixels.
            Screen.Resize(random.Next(400, 1500), random.Next(700, 1500));
            this.OpenLevel(isHard, isRotate);
            Assert.True(left == BoardInView, $"After {string.Join(", ", story)}\n{left}\nhas become\n{BoardInView}");

            Click("reset"); // blocks that lie wrong would be in the way
            Pass(0.5f);
            // Equal looks are not enough: with the hints and removed decoys that came back, the
            // level must still have its solution within reach.
            this.Solve(Board);
            Assert.True(Board.IsCleared(), $"After {string.Join(", ", story)}\n{left}\ncan't be solved any more");
            Close();
        }
    }

    [Fact]
    public void Moves_time_and_paid_help_go_on_where_they_were()
    {
        this.OpenLevel(isHard: true, isRotate: false);
        AwaitBoard();
        Click("remover");
        // These sixty seconds lie before the restart, so the lower bound of playTime at the end
        // holds only if they are carried over.
        Pass(60);
        this.WasteMove(Board);
        Close();

        this.OpenLevel(isHard: true, isRotate: false);
        AwaitBoard();
        Assert.True(Sight.Shows("15"));
        // After paid help the back button asks before it leaves, so this popup shows that the
        // restarted game still knows of the remover.
        Click("back");
        Await("PlayExitPopup");
        Click("Stay");
        AwaitBoard();
        this.Solve(Board);
        // One move wasted before the restart and one for each block of the solution: a level with
        // 5 blocks must show 6.
        Assert.Equal(1 + Catalogue.currentLevel!.blockcount, Catalogue.currentLevel.record.moveCount);
        Assert.InRange(Catalogue.currentLevel.record.playTime, 60, 90);
    }

    /// <summary>Each start of the game draws other puzzles for the day.</summary>
    [Theory]
    [InlineData("Easy")]
    [InlineData("Hard")]
    [InlineData("Brain")]
    public void A_daily_puzzle_comes_back_on_its_day_alone(string mode)
    {
        // At 23:00 one hour of the day is left, so the two hours added further down lead to 01:00
        // of the next day.
        Time.Set(new(2027, 5, 12, 23, 0, 0, TimeSpan.Zero));
        OpenDaily(mode);
        this.Solve(Board);
        AwaitBoard();
        this.Lay(Board, 0);
        Click("hint");
        var (left, level) = (BoardInView, Catalogue.currentLevel!.key);
        Close();

        OpenDaily(mode);
        Assert.Equal((level, left), (Catalogue.currentLevel!.key, BoardInView));
        // One puzzle of the run is solved, so the bar of the brain run must stand at 1. For the
        // other modes 0 also covers a bar that isn't found.
        Assert.Equal(mode == "Brain" ? 1 : 0, Scenes.Find<BrainProgressBarControl>()?.Destination ?? 0);
        Assert.True(Sight.Shows("Puzzle 2 of 3"));
        Click("back");
        Click("Stay");
        AwaitBoard();
        this.Solve(Board);
        AwaitBoard();
        Assert.True(Sight.Shows("Puzzle 3 of 3"));
        Assert.NotEqual(level, Catalogue.currentLevel.key);
        // The second puzzle is solved and the third still untouched, so nothing may be kept at
        // this moment.
        Assert.False(Preferences.Has(Key));
        this.Lay(Board, 0);
        Time.Advance(2 * TimeSpan.SecondsPerHour); // the run is still yesterday's, but it is left today
        left = BoardInView;
        Close();

        OpenDaily(mode);
        Assert.Equal(left, BoardInView);
        Close();
        Time.Advance(TimeSpan.SecondsPerDay);
        // Leaving a plain level gives the game something to keep under Key, and the text must then
        // be without the puzzle of the day gone by.
        Open();
        this.Lay(Board, 0);
        Close();
        Assert.DoesNotContain(mode == "Brain" ? mode : "Daily", Preferences.GetText(Key));
        OpenDaily(mode);
        Assert.Equal((0, 0), (Board.RestCount(), Board.MoveCount));
    }

    /// <summary>Or its clock would begin anew on a board that is nearly full.</summary>
    [Fact]
    public void A_time_attack_does_not_come_back()
    {
        OpenDaily("Time attack");
        this.Lay(Board, 0);
        Close();
        OpenDaily("Time attack");
        Assert.Equal(0, Board.RestCount());
    }

    [Fact]
    public void The_moves_count_for_their_quests()
    {
        Open();
        // The level is left unfinished, yet its one move must be in the player's total after the
        // restart.
        this.WasteMove(Board);
        Close();
        Assert.Equal(1, Catalogue.userdata.record.allMoveCount);
    }

    [Fact]
    public void A_removed_decoy_stays_away_when_the_level_is_solved()
    {
        this.OpenLevel(isHard: true, isRotate: false);
        AwaitBoard();
        Click("remover");
        Close();

        this.OpenLevel(isHard: true, isRotate: false);
        AwaitBoard();
        this.Solve(Board);
        // Cells of the removed decoy are inactive and not in this number. If the decoy took part
        // in the clear, more cells than these would be marked isClear.
        var tiles = Board.boxRootWidgets.SelectMany(static block => block.boxWidgets).Count(static cell => cell.Owner.ActiveInTree);
        Pass(1);
        Assert.Equal(tiles, Scenes.FindAll<BoxWidgetHandler>().Count(static cell => cell.isClear));
    }

    [Theory]
    [InlineData("tutorial")]
    [InlineData("failed choice")]
    [InlineData("new connection")]
    [InlineData("sync while the cloud save is open")]
    [InlineData("another copy before a hint")]
    [InlineData("another copy before a move")]
    public void A_level_that_was_only_interrupted_comes_back(string interruption)
    {
        Open();
        this.Lay(Board, 0);
        this.Lay(Board, 1);
        var left = BoardInView;
        switch (interruption)
        {
            case "tutorial":
                this.OpenTutorial(); // its board has another width
                break;
            case "failed choice":
                // The sync has failed, so choosing the server replaces nothing and the board
                // stays. With SyncResult.Success the same choice ends the level, as End() shows.
                ImprintaHelper.TellOfSync(SyncResult.Fail, ResolveDataConflictResult.SelectServer);
                break;
            case "new connection":
                PopupManager.Show("DataSyncConnectPopup");
                Await("DataSyncConnectPopup");
                ImprintaHelper.TellOfSync(SyncResult.Success, ResolveDataConflictResult.SelectClient);
                PopupManager.CloseAllImmediate();
                PopupManager.Show("DataSyncSuccessPopup");
                Click("OK");
                AwaitPage(PackageSceneHandler.PageName);
                break;
            // Here the player returns to the open board after the sync and goes on with a hint or
            // a move. That makes the level theirs again, even after the server's copy was chosen.
            case "sync while the cloud save is open" or "another copy before a hint" or "another copy before a move":
                PopupManager.Show("DataSyncConnectPopup");
                Await("DataSyncConnectPopup");
                ImprintaHelper.TellOfSync(SyncResult.Success, interruption.StartsWith("another copy", StringComparison.Ordinal)
                    ? ResolveDataConflictResult.SelectServer
                    : ResolveDataConflictResult.SelectClient);
                PressEscape();
                AwaitBoard();
                if (interruption == "another copy before a move")
                    this.WasteMove(Board);
                else
                    Click("hint");
                // The hint or the move has changed the board, so the text from before the
                // interruption no longer fits.
                left = BoardInView;
                break;
        }
        Close();

        Open();
        Assert.Equal(left, BoardInView);
    }

    /// <summary>The player goes on in another game for a while, and takes its progress along when they come back.</summary>
    [Theory]
    [InlineData("the next level", 3, true)]
    [InlineData("the next level, on its page", 3, true)]
    [InlineData("a level that is solved again", 4, true)]
    [InlineData("a daily puzzle", 3, true)]
    [InlineData("a level that was solved over there", 4, false)]
    [InlineData("a level that is not open over there", 2, false)]
    public void Paid_help_in_an_open_level_outlasts_another_copy(string level, int clearedThere, bool comesBack)
    {
        // Open() uses the level with index 3. With 3 levels cleared it is the next one to solve;
        // with 4 it has been solved already and is played again.
        Progress(clearedHere: level == "a level that is solved again" ? 4 : 3);
        OpenIt();
        if (Board.IsCleared())
            Click("reset");
        this.Lay(Board, 0);
        Click("hint");
        var left = BoardInView;
        if (!level.EndsWith("page", StringComparison.Ordinal))
            Close();

        // Plays the other game: takes the data of this one, changes only how far Basic7 has been
        // cleared, and puts it back as the copy from the server. A count of 4 means that index 3
        // was solved there, 2 that it isn't open there yet.
        var copy = ImprintaHelper.GetAllClientDataObjects()!;
        copy.Values.OfType<PackageLevelData>().Single(static one => Catalogue.packages[one.Index].name == "Basic7").clearCount =
            clearedThere;
        Assert.True(ImprintaHelper.SaveToClient(copy));
        ImprintaHelper.TellOfSync(SyncResult.Success, ResolveDataConflictResult.SelectServer);
        Close();

        OpenIt();
        Assert.Equal(comesBack, left == BoardInView);

        void OpenIt()
        {
            if (level == "a daily puzzle")
                OpenDaily("Easy");
            else
                Open();
        }
    }

    [Theory]
    [InlineData("solved")]
    [InlineData("left")]
    [InlineData("left despite a hint")]
    [InlineData("left for the title")]
    [InlineData("given up for another copy")]
    [InlineData("replaced by another copy later")]
    [InlineData("marked to be played again")]
    public void A_level_whose_player_has_done_with_it_starts_anew(string end)
    {
        Open();
        this.Lay(Board, 0);
        End(end);
        Close(); // in the middle of a celebration or a change of page

        Open();
        // RestCount() is 0 on a board where no block has been laid, so it can serve as the sign of
        // a fresh start.
        Assert.Equal((end == "solved", 0), (Board.IsCleared(), Board.MoveCount));
        Assert.True(Board.IsCleared() || Board.RestCount() == 0);
    }

    /// <summary>
    /// Each pair is a pattern and its replacement in the kept text. The dot after a name takes the
    /// opening bracket: on "Places":[4,7,9] the third Places row drops the 4 by writing only the
    /// bracket, the next puts -7 in its stead, and the one with $1 makes it [4,4,9].
    /// </summary>
    [Theory]
    [InlineData("^.*$", "[]")]
    [InlineData("^.*$", "{\"packages.Basic7.levels.3\":null}")]
    [InlineData("}$", "")]
    [InlineData("\"Board\":{.*?}", "\"Board\":null")]
    [InlineData("\"Print\":\"..", "\"Print\":\"??")] // the catalogue has another level there
    [InlineData("\"Moves\":1", "\"Moves\":-1")]
    [InlineData("\"Seconds\":[^,]*", "\"Seconds\":\"NaN\"")]
    [InlineData("\"Places\":.[^,]*,", "\"Places\":[")]
    [InlineData("\"Places\":.[^,]*,", "\"Places\":[-7,")]
    [InlineData("\"Places\":.([^,]*),[^,]*", "\"Places\":[$1,$1")] // two blocks in one place
    [InlineData("\"Turns\":.0", "\"Turns\":[1")]
    [InlineData("\"Hints\":..", "\"Hints\":null")]
    [InlineData("\"Places\":.*?]", "\"Places\":[SOLUTION]")] // no move could clear it any more
    public void What_was_kept_and_makes_no_sense_is_dropped(string part, string harm)
    {
        Open();
        this.Lay(Board, 0);
        Close();
        // The first number of each piece is its place in the solution, so the kept board would be
        // a solved one that has not been cleared.
        var solution = string.Join(',', PlayHarness.Package("Basic7").levels[3].level.Select(static piece => piece[0]));
        var harmed = Regex.Replace(Preferences.GetText(Key), part, harm.Replace("SOLUTION", solution));
        // A pattern that no longer fits the format would leave the text as it was. This check
        // tells that apart from a harmed board that wrongly came back.
        Assert.NotEqual(harmed, Preferences.GetText(Key));
        Preferences.Set(Key, harmed);

        Open();
        Assert.Equal((0, 0), (Board.RestCount(), Board.MoveCount));
        // Dropping the bad text must not stop the keeping: a block laid now has to survive the
        // next restart.
        this.Lay(Board, 0);
        Close();
        Open();
        Assert.True(Board.boxRootWidgets[0].isSet);
    }

    /// <summary>
    /// Tells three states apart: "gone" for a block whose first cell is inactive, as after a
    /// remover, "at" with its cell when it is laid, and "waits" otherwise. The signature of its
    /// points is added so that a lost turn shows as well.
    /// </summary>
    static string Describe(BoxRootWidgetHandler block)
    {
        var place = !block.boxWidgets[0].Owner.ActiveInTree ? "gone" : block.place is { } cell ? $"at {cell}" : "waits";
        return Invariant($"{block.rootIndex} {place} as {BlockShape.Signature(block.points)}");
    }

    /// <summary>
    /// Marks the levels below the given number as solved and unlocked: 3 covers the indices 0, 1
    /// and 2.
    /// </summary>
    static void Progress(int clearedHere)
    {
        var package = PlayHarness.Package("Basic7");
        PlayHarness.SetLast(package, clearedHere);
        foreach (var level in package.levels[..clearedHere])
            level.SaveMarked("test", static record => (record.isClear, record.locked) = (true, false));
    }

    void Open()
    {
        this.OpenLevel("Basic7", 3);
        AwaitBoard();
    }

    void OpenDaily(string mode)
    {
        // Halving gives two calls in a row the same seed: 0, 0, 1, 1. The second start therefore
        // draws as the first did, while the third draws anew and must still find the board that
        // was left.
        Chance.Source = new Random(starts++ / 2); // some of them draw the one that was left, too
        DailySamples.WinStars(100);
        PopupManager.Show("DailyPuzzlePopup");
        Click(mode);
        AwaitBoard();
    }

    /// <summary>
    /// The cases that return leave the closing to the test at once, so "solved" is cut off within
    /// its celebration. Those that break first wait for the change of page.
    /// </summary>
    void End(string how)
    {
        switch (how)
        {
            case "solved":
                this.Solve(Board);
                return;
            case "given up for another copy":
                ImprintaHelper.TellOfSync(SyncResult.Success, ResolveDataConflictResult.SelectServer);
                return;
            case "replaced by another copy later":
                // Closing first puts the unfinished board on the disk, so the copy arrives when
                // the level is no longer open.
                Close();
                Assert.True(ImprintaHelper.SaveExternalDataToClient(ImprintaHelper.SerializeAllClientData()));
                return;
            case "marked to be played again":
                Close();
                LevelProgress.MarkForReplay(PlayHarness.Package("Basic7"));
                return;
            case "left":
                Click("back");
                break;
            case "left despite a hint":
                Click("hint");
                Click("back");
                Click("Leave");
                break;
            case "left for the title":
                PressEscape();
                Click("Leave");
                break;
        }
        StepUntil(static () => SceneBridge.IsChanging);
    }

    /// <summary>
    /// Does one deed and gives back its name for the message of a failing test. A deed that isn't
    /// possible now falls through to the pause: 6 without a decoy left, for example, or 7 in two of
    /// three cases.
    /// </summary>
    string Do(int deed)
    {
        // The block is drawn for every deed, also for those that don't use it, so removing this
        // draw would change all stories of the seed.
        var piece = random.Next(Board.boxRootWidgets.Count);
        var isThere = Board.boxRootWidgets[piece] is { isPermitClick: true } block && block.boxWidgets[0].Owner.ActiveInTree;
        switch (deed)
        {
            case < 3 when isThere:
                this.LayOn(Board, piece, Board.boardWidgets[random.Next(Board.boardWidgets.Count)].Owner);
                return $"laying {piece}";
            case 3 when piece < Board.boxHintRootWidgets.Count:
                this.Lay(Board, piece);
                return $"solving {piece}";
            case 4 when isThere:
                Click(PlayHarness.Grip(Board, Board.boxRootWidgets[piece]));
                return $"clicking {piece}";
            case 5:
                Click("hint");
                return "a hint";
            case 6 when Board.IsFakeBlockLeft():
                Click("remover");
                return "a remover";
            case 7 when random.Next(3) == 0:
                Click("reset");
                return "a reset";
            default:
                App.SetPaused(true);
                Step();
                App.SetPaused(false);
                return "a pause";
        }
    }

    /// <summary>
    /// An orderly end: App.End() has to come before the restart, as it is the game's last chance to
    /// keep the open board.
    /// </summary>
    void Close()
    {
        App.End();
        StartOnDisk();
    }

    void StartOnDisk()
    {
        // The folder is the same at each start, so a new game finds what the last one kept.
        Kill(Disk);
        this.StartForPlay();
    }
}
