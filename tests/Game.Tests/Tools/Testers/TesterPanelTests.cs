/*
 * Checks who can open the tester panel, how it opens and closes, and what its tabs offer. Most
 * tests start as a tester and work through input, reading the result from the visible texts; some
 * call CheatPadManager directly to set up or to compare. The panel belongs to the whole game, not
 * to a page, so it is also tested across a return to the title, over a board and together with
 * popups.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class TesterPanelTests : GameTest
{
    static CheatPadManager Pad => CheatPadManager.Instance;

    [Fact]
    public void A_player_meets_neither_panel_nor_hot_keys_whatever_the_server_says()
    {
        this.StartForPlay();
        // The level that the server gives must not matter in a game started for play: there is no
        // panel object, and opening it only warns.
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        HoldRightButton(1);
        Pad.OpenCheatPad();
        PressKey(Key.LeftAlt, Key.RightBracket);
        Assert.False(Pad.IsActive());
        Assert.Contains("CheatPadObject is null", Warnings);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_long_right_click_opens_the_panel_on_its_first_tab()
    {
        this.StartAsTester();
        // The reverse of the player's case: a tester has the panel even with the default level.
        Profile.SetUserLv(Profile.DEFAULT_USER_LV);
        Assert.Single(Scenes.FindAll<CheatPadObject>());
        HoldRightButton(0.4f);
        // The hold must last longer than 0.4 seconds, and 0.6 is enough.
        Assert.False(Pad.IsActive());
        HoldRightButton(0.6f);
        string[] tabs = ["503 Maintenance", "Cheat", "Solver", "PlayRecord"];
        // Sorting by the place on the screen must change nothing, so the tabs stand in this order
        // from left to right.
        Assert.Equal(tabs, tabs.OrderBy(tab => Sight.PointOf(tab).X));
        Assert.Contains("Not in maintenance (normal)", Sight.Texts);
        PressKey(Key.LeftAlt, Key.RightBracket);
        Click("Solver");
        Assert.Contains("x10.0", Sight.Texts);

        Click("icon_close");
        for (ulong finger = 0; finger < 4; finger++)
        {
            // Checked before each new finger, so one, two or three fingers held for 0.6 seconds do
            // not open the panel; the fourth does.
            Assert.False(Pad.IsActive());
            Input.PutFinger(finger, default); // the first is the pointer, and is pressed as such
            Pass(0.6f);
        }
        Assert.True(Pad.IsActive());
        Input.LetGo();

        Click("icon_close");
        Pad.ActivateGestureDetector(false);
        HoldRightButton(1);
        Assert.False(Pad.IsActive());
    }

    [Fact]
    public void A_change_of_season_leads_back_to_the_title_and_keeps_the_panel()
    {
        this.StartAsTester();
        PageManager.ChangeImmediate(Flow.Director.TitlePage);
        Pass(2);
        PopupManager.CloseAllImmediate();
        Pad.OpenCheatPad();
        Click("icon_close");
        Platform.IsTOSAgreed = true;
        PopupManager.Show("SettingPopup");
        Pass(1);
        Click("Christmas Season (Christmas)");
        Click("None");
        Pass(8);
        Assert.Null(Quests.SeasonEventManager.Instance.CurrentEvent);
        // Single also gives back the handler it found, so this shows both that one title scene is
        // left and that it is the current page.
        Assert.Same(Assert.Single(Scenes.FindAll<Flow.IntroSceneHandler>()), PageManager.CurrentPage);
        Assert.False(ScreenLock.IsLock);

        HoldRightButton(0.6f);
        Click("Solver");
        Assert.Contains("Solve", Sight.Texts);
        Assert.Single(Scenes.FindAll<CheatPadObject>());
    }

    [Fact]
    public void The_board_hears_no_click_on_the_panel()
    {
        this.StartAsTester();
        var board = this.OpenLevel().Board;
        Pad.OpenCheatPad();
        this.WasteMove(board);
        // The same move counts once the panel is closed, which shows that the panel kept it from
        // the board and that it was no idle click.
        Assert.Equal(0, board.MoveCount);
        Pad.CloseCheatPad();
        this.WasteMove(board);
        Assert.Equal(1, board.MoveCount);
    }

    [Fact]
    public void The_back_key_closes_the_panel_and_not_what_lies_below()
    {
        this.StartAsTester();
        Pad.OpenCheatPad();
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(0.5f);
        PressEscape();
        Pass(0.5f);
        // The popup was shown after the panel, yet the first Escape goes to the panel and only the
        // second to the popup.
        Assert.Equal((false, "InstantMessagePopup"), (Pad.IsActive(), PopupManager.CurrentPopup?.GetName()));
        PressEscape();
        Pass(0.5f);
        Assert.Null(PopupManager.CurrentPopup);
    }

    [Fact]
    public void Tabs_come_and_go_by_their_keys()
    {
        OpenSample("TesterMaintenance");
        // Null names no single tab: it clears those that are there, so only the two added below
        // take part.
        Pad.RemoveCheatPadView(null);
        Step();
        Pad.AddCheatPadView(new PlayRecordViewCreator(), "kept", false);
        // True brings the new tab to the front at once. When it is removed, the tab added with
        // false is shown in its place.
        Pad.AddCheatPadView(new CheatViewCreator(), "gone", true);
        Assert.Contains("This screen offers no cheats.", Sight.Texts);
        Pad.RemoveCheatPadView("gone");
        Assert.Contains("Record", Sight.Texts);
        Assert.Empty(Sight.Texts.Intersect(["Cheat", "Solver"]));
    }

    [Fact]
    public void A_popup_offers_its_cheats_and_keys_while_it_is_open()
    {
        this.StartAsTester();
        var popup = new MarkedPopup();
        var root = popup.Build("Marked");
        // The root goes in hidden, and Show then brings it up under the name given to Add.
        root.Active = false;
        ScreenRoots.Popups.Add(root);
        PopupManager.Add("Marked", popup);
        PopupManager.Show("Marked");
        Pad.OpenCheatPad();
        for (var i = 0; i < 2; i++) // the second time with a button that has been in the pool
        {
            // Going to Solver and back builds the cheat buttons anew. If a pooled button kept its
            // old handler, the second click would count twice and the total after the key would be
            // 4, not 3.
            Click("Cheat");
            Click("Count");
            Click("Solver");
        }
        PressKey(Key.C);
        Assert.Equal(3, popup.Count);

        PopupManager.Close();
        Pass(1);
        Click("Cheat");
        PressKey(Key.C);
        Assert.DoesNotContain("Count", Sight.Texts);
        Assert.Equal(3, popup.Count);
    }

    /// <summary>
    /// Halves go to the even tenth: 0.25 becomes 0.2 and 0.75 becomes 0.8.
    /// </summary>
    [Theory]
    [InlineData(0.25f, "x0.2")]
    [InlineData(0.75f, "x0.8")]
    [InlineData(1.04f, "x1.0")]
    public void A_slider_keeps_tenths_and_its_successor_starts_there(float value, string text)
    {
        var canvas = Scenes.Add(new Canvas());
        CheatPadSliderField first = new(0, 2, 2) { Key = "k" }, second = new(0, 2, 2) { Key = "k" };
        canvas.Add(first.Layout(""));
        first.Value = value;
        first.Save();
        // The first slider is gone before the second is laid out, so the value can only come from
        // what was saved under the key they share.
        first.Owner.DestroyNow();
        canvas.Add(second.Layout(""));
        Assert.Equal(text, second.Owner.FindBelow<Label>()!.Text);
    }

    [Fact]
    public void The_form_folds_away_and_comes_back()
    {
        OpenSample("TesterCheatForm");
        Click("Show / hide");
        Pass(0.5f);
        Assert.DoesNotContain("Coins", Sight.Texts);
        Click("Show / hide");
        Pass(0.5f);
        Assert.Contains("Coins", Sight.Texts);
    }

    void HoldRightButton(float seconds)
    {
        Input.Press(default, MouseButton.Right);
        Pass(seconds);
        Input.Release(default, MouseButton.Right);
        Step();
    }

    sealed class MarkedPopup : PopupHandler
    {
        public int Count { get; private set; }

        /// <summary>
        /// One method with two ways in: the button on the cheat tab and the key C.
        /// </summary>
        [Cheat("Count"), HotKey("Counts", Key.C)]
        public void CountUp() => Count++;

        protected override SceneObject Layout() => new PopupFrame("Marked");
    }
}
