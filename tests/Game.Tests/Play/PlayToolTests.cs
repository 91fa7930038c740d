/*
 * Checks the tools around the board, what they cost and what they leave behind: hint, remover,
 * reset, back, the video button and the free offer. The constructor puts blank screens in place of
 * the neighbours, so a test can tell where the game went without running them. Tests click tools
 * by name and read the wallet, the used outlines and the popup in front. Bring prepares the states
 * for the exit question, while AssertInTray and Units compare the board with the table layout.
 */
using System.Numerics;
using Cellora.Analytics;
using Cellora.Play;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class PlayToolTests : PlayTest
{
    public PlayToolTests() => UseBlankNeighbours();

    /// <summary>
    /// Counts the outlines already revealed on the present board, not the hint items in the wallet.
    /// </summary>
    static int Hints => Board.boxHintRootWidgets.Count(static outline => outline.usedHint);

    /// <summary>
    /// Searched again at each call, because opening a level may bring new buttons. It throws if
    /// there is none of that name.
    /// </summary>
    static HexButton Tool(string name) => Scenes.FindAll<HexButton>().First(button => button.Name == name);

    /// <summary>
    /// The price is 25: with exactly that the hint is given and 0 remain, while with 24 nothing is
    /// taken and the shop opens.
    /// </summary>
    [Theory]
    [InlineData(25, 0, 1, null)]
    [InlineData(24, 24, 0, "StorePopup")]
    public void A_hint_costs_coins_and_without_them_the_shop_opens(int before, int after, int hints, string? popup)
    {
        this.OpenLevel();
        Coins = before;
        Click("hint");

        Assert.Equal((after, hints, popup), (Coins, Hints, Popup));
    }

    [Fact]
    public void A_pupil_is_never_sent_to_the_shop()
    {
        Profile.AuthorizeEduUser("school");
        this.OpenLevel();
        Coins = 0;
        Click("hint");

        Assert.Equal((0, null), (Hints, Popup));
    }

    [Fact]
    public void Nothing_is_paid_for_a_hint_that_has_nothing_to_show()
    {
        var level = this.OpenLevel().Board.boxHintRootWidgets.Count;
        // Starts at 1, so only piece 0 is left to hint at. The first click pays 25 of 100, and the
        // second finds nothing more to show and costs nothing.
        for (var piece = 1; piece < level; piece++)
            this.Lay(Board, piece);
        Click("hint");
        Click("hint");

        Assert.Equal((75, 1), (Coins, Hints));
    }

    [Fact]
    public void Removers_get_cheaper_within_a_level_and_their_button_keeps_its_place()
    {
        // Looks for a level with exactly two blocks more than it needs, that is, two decoys.
        var (package, level) = Catalogue.packages
            .SelectMany(static package => package.levels, static (package, level) => (package, level))
            .First(static entry => entry.level.level.Length - entry.level.blockcount == 2);
        this.OpenLevel(package.name, level.num);
        // Measured once and used for all three clicks, so a button that moved as its price changed
        // would be missed.
        var place = Sight.PointOf("remover");
        Pass(1);

        for (var click = 0; click < 3; click++)
        {
            Click(place);
            Pass(0.5f);
        }
        // Two decoys cost 20 and then 15. The third click meets a disabled button and takes
        // nothing, so 65 coins remain.
        Assert.Equal((100 - 20 - 15, false), (Coins, Tool("remover").Interactable));
        Assert.Equal(place, Sight.PointOf("remover"));

        this.OpenLevel(package.name, level.num);
        Assert.Equal(20, Tool("remover").Price);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_decoy_that_the_player_has_paid_to_remove_stays_away_after_a_reset(bool isRotate)
    {
        this.OpenLevel(isHard: true, isRotate);
        Click("remover");
        Click("reset");
        // After the reset no decoy may be back, and with none left the remover has nothing to
        // sell. Clearing the level then shows that no needed block was removed.
        Assert.False(Board.IsFakeBlockLeft() || Tool("remover").Interactable);
        ClearUntil("ClearPopup");
    }

    [Theory]
    [InlineData("level", "LevelScene")]
    [InlineData("run", "IntroScene")]
    public void Nobody_leaves_behind_what_they_have_paid_for_without_a_question(string what, string page)
    {
        _ = what == "run" ? this.OpenDailyRun() : this.OpenLevel();
        Click("hint");
        Click("back");
        Await("PlayExitPopup");
        Click("Stay");
        AwaitBoard();
        // The hint must survive the question: staying returns to the same board and does not load
        // it again.
        Assert.Equal(1, Hints);

        Click("back");
        Await("PlayExitPopup");
        Click("Leave");
        AwaitPage(page);

        // The counter-check: opened again with nothing bought, the page is left without a
        // question.
        _ = what == "run" ? this.OpenDailyRun() : this.OpenLevel();
        Click("back");
        AwaitPage(page);
    }

    /// <param name="state">What has become of the level.</param>
    /// <param name="asks">Or else Escape leads to the title at once.</param>
    [Theory]
    [InlineData("untouched", false)]
    [InlineData("opens solved", false)]
    [InlineData("a wasted move", false)]
    [InlineData("a laid block", true)]
    [InlineData("a laid block of a solved level", true)]
    [InlineData("a turned block", true)]
    [InlineData("a paid hint after a reset", true)]
    [InlineData("a removed decoy", true)]
    public void Escape_asks_only_where_something_would_be_lost(string state, bool asks)
    {
        // The wording of the state also picks the level: "decoy" asks for a hard one and "turned"
        // for one with rotation, so renaming a case can change its setup.
        this.OpenLevel(isHard: state.Contains("decoy"), isRotate: state.Contains("turned"));
        if (state is "opens solved" or "a laid block of a solved level")
        {
            // The record is marked after the level has opened, so the level is loaded once more to
            // stand solved.
            Catalogue.currentLevel!.record.isClear = true;
            Page.LoadLevel(isClearPosition: true);
        }
        AwaitBoard();
        Bring(state);
        AwaitBoard();
        PressEscape();
        if (!asks)
        {
            AwaitPage("IntroScene");
            return;
        }
        Await("PlayExitPopup");
        Click("Stay");
        AwaitBoard();
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_video_button_gives_a_hint_for_a_whole_video(bool toItsEnd, int hints)
    {
        this.LoadVideo();
        this.OpenLevel();
        Click("video");
        // While the video is on its way the board must not take moves; the last check shows that
        // it does again afterwards, even if the video was left early.
        Assert.False(Page.IsPlayerAtBoard);
        WatchVideo(toItsEnd);

        Assert.Equal((hints, 100, true), (Hints, Coins, Page.IsPlayerAtBoard));
    }

    [Fact]
    public void Without_a_video_its_button_looks_like_all_that_are_disabled()
    {
        this.OpenLevel();
        var button = Tool("video");
        var place = button.ToScreen(new(-button.Width * 0.4f, -3));
        // LoadVideo is not called here, which leaves the button disabled. One pixel of its face is
        // read from a photo and compared with the idle colour.
        using var photo = Photo.Take();
        Assert.Equal(Palette.Idle, photo[(int)place.X, (int)place.Y]);
    }

    [Fact]
    public void After_the_shop_a_video_gives_a_hint_and_coins_and_then_the_game_goes_on()
    {
        this.LoadVideo();
        this.OpenLevel();
        Coins = 0;
        Click("hint");
        // Closing the shop without buying leads to the offer with "Watch". Its video gives the
        // hint at once, but the coins are still owed until the next popup.
        CloseBlank("StorePopup");
        Click("Watch");
        WatchVideo();
        Assert.Equal(DailyClearPopupHandler.Zone.STORE_REWARD, DailyReward.Owed?.Zone);
        CloseBlank("DailyClearPopup");
        AwaitBoard();

        Assert.Equal(1, Hints);
    }

    [Fact]
    public void On_a_hard_level_free_offers_take_turns_while_a_decoy_is_left()
    {
        this.LoadVideo();
        this.OpenLevel(isHard: true, isRotate: false);
        Assert.Equal("freeRemover", NextOffer());
        Assert.Equal("freeHint", NextOffer());
        // An offer that nobody takes goes away within 10 seconds, and the turn then passes back to
        // the remover.
        Pass(10);
        Assert.False(Sight.Shows("Free"));

        Assert.Equal("freeRemover", NextOffer());
        Click("Free");
        WatchVideo();
        // The free removal costs no coins and does not count towards the discount either: the next
        // paid one still costs 20.
        Assert.Equal((false, 100, 20), (Board.IsFakeBlockLeft(), Coins, Tool("remover").Price));

        // The next video has to be ready first, as offers depend on one. With the decoy gone, both
        // following offers are hints.
        StepUntil(PlaySceneHandler.IsAvailableVideoAd);
        Assert.Equal(["freeHint", "freeHint"], [NextOffer(), NextOffer()]);

        string NextOffer()
        {
            this.GetStuck(Board);
            Pass(0.5f);
            // Single also demands that an earlier offer has gone before the next one appears.
            return Assert.Single(Scenes.FindAll<FreeOffer>()).Name;
        }
    }

    [Fact]
    public void A_block_is_taken_where_it_was_pressed_though_a_quick_pointer_is_over_the_free_offer_already()
    {
        this.LoadVideo();
        this.OpenLevel();
        this.GetStuck(Board);
        Pass(1);
        var (block, offer) = (PlayHarness.Grip(Board, Board.boxRootWidgets[0]), Sight.PointOf(Assert.Single(Scenes.FindAll<FreeOffer>())));
        Input.Press(block);
        // Press and move happen before the same step, so the game first sees the press when the
        // pointer is already over the offer. The place of the press has to decide.
        Input.Move(offer);
        Step();
        Assert.Equal(Board.clickObject, Board.boxRootWidgets[0].Owner.Parent);

        Input.Release(Vector2.One);
        Pass(0.5f);
        // The same the other way round: pressed on the offer and moved onto a block, the pointer
        // must not pick up any block.
        Input.Press(offer);
        Input.Move(block);
        Step();
        Assert.DoesNotContain(Board.boxRootWidgets, static block => block.Owner.Parent == Board.clickObject);
    }

    [Fact]
    public void The_free_offer_takes_no_press_beside_it_while_it_has_no_size_yet()
    {
        this.LoadVideo();
        this.OpenLevel();
        // Repeats wasted moves and stops at the first step in which the offer exists. GetStuck
        // with a pause, as used elsewhere, would give it time to grow.
        while (Scenes.Find<FreeOffer>() is null)
        {
            this.Take(Board, 0);
            Input.Release(Vector2.One);
            TryStepUntil(static () => Scenes.Find<FreeOffer>() is not null, 0.3f);
        }
        // Confirms the moment: at scale 0 the offer is there but covers nothing, so the press
        // below must reach the block.
        Assert.Equal(0, Scenes.Find<FreeOffer>()!.Scale);

        Input.Press(PlayHarness.Grip(Board, Board.boxRootWidgets[1]));
        Step();
        Assert.Equal(Board.clickObject, Board.boxRootWidgets[1].Owner.Parent);
    }

    [Fact]
    public void The_video_button_hops_until_the_player_touches_anything()
    {
        this.LoadVideo();
        this.OpenLevel();
        // Y is 0 at rest, so a value above 20 catches the button in mid-hop.
        StepUntil(() => Tool("video").Y > 20, 2);
        Click(Screen.Size / 2);
        Pass(0.5f);

        Assert.Equal(0, Tool("video").Y);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_retry_is_granted_without_a_video_and_however_one_ends(bool hasVideo)
    {
        if (hasVideo)
            this.LoadVideo();
        // Not awaited yet, because the answer arrives only after the clicks below; Finish collects
        // it.
        var answer = PopupManager.ShowAsync("TimeAttackRetryPopup");
        Click("Retry");
        // The video is left early on purpose: the retry is granted all the same and is counted
        // once.
        if (hasVideo)
            WatchVideo(toItsEnd: false);

        Assert.Equal(true, Finish(answer));
        Assert.Equal(1, ActionEventManager.GetActionEvent(AEO_Events.CONTINUE)!.Value);
    }

    [Fact]
    public void After_a_reset_the_blocks_lie_in_the_tray_also_if_it_was_fitted_to_turned_ones()
    {
        this.OpenLevel("RotateC", 3);
        // One click turns each block before the window changes, so the resize fits the tray to the
        // turned shapes. The reset then has to fit it again.
        for (var piece = 0; piece < Board.boxRootWidgets.Count; piece++)
            Click(PlayHarness.Grip(Board, Board.boxRootWidgets[piece]));
        Screen.Resize(1400, 900);
        Step();
        Click("reset");

        AssertInTray();
    }

    [Theory]
    [InlineData(640, 960)]
    [InlineData(430, 930)]
    [InlineData(1400, 900)]
    public void A_level_goes_on_in_a_window_of_another_size(int width, int height)
    {
        this.OpenLevel("Basic7", 11);
        // With one block laid, the resize has to place both parts: the board with its block, and
        // the rest in the tray.
        this.Lay(Board, 0);
        Screen.Resize(width, height);
        Step();

        var table = TableLayout.OfScreen();
        Assert.InRange(Units(Board.BoardBounds().Bottom), table.BoardBottom, table.BoardTop);
        Assert.InRange(Units(Board.BoardBounds().Top), table.BoardBottom, table.BoardTop);
        AssertInTray();
        ClearUntil("ClearPopup");
    }

    void Bring(string state)
    {
        // "untouched" and "opens solved" match no case on purpose: the first needs nothing, and
        // the second is prepared before this call.
        switch (state)
        {
            case "a wasted move":
                this.WasteMove(Board);
                break;
            case "a laid block of a solved level":
                // In a solved level every block already lies in place, so they go back to the tray
                // before one can be laid.
                Click("reset");
                Pass(0.5f);
                this.Lay(Board, 0);
                break;
            case "a laid block":
                this.Lay(Board, 0);
                break;
            case "a turned block":
                Click(PlayHarness.Grip(Board, Board.boxRootWidgets[0]));
                break;
            case "a paid hint after a reset":
                // The reset takes back the board but not the payment, so leaving would still lose
                // something.
                Click("hint");
                Click("reset");
                break;
            case "a removed decoy":
                Click("remover");
                break;
        }
    }

    static void AssertInTray()
    {
        var table = TableLayout.OfScreen();
        Assert.InRange(Units(Board.TrayBounds().Bottom), table.TrayBottom, table.TrayTop);
        Assert.InRange(Units(Board.TrayBounds().Top), table.TrayBottom, table.TrayTop);
    }

    /// <summary>
    /// Turns a world height into window pixels through the board's camera, then divides by the
    /// screen scale to get the units TableLayout uses. Without that the comparison would hold only
    /// at scale 1.
    /// </summary>
    static float Units(float y) => Board.viewCamera!.WorldToScreen(new(0, y)).Y / Screen.Scale;
}
