/*
 * Drives the team screens the way a player does, with clicks, typing, the wheel and the back key,
 * and then looks at the visible texts, the open popup and what was sent. The web and chat servers
 * are scripted, so a test lays down their answers before it opens a panel or clicks. Opening the
 * panel reads those answers, and a later script changes only what the screens learn afterwards.
 * Game time moves when a test steps or passes it, which lets a test act while an answer or an
 * animation is still under way. Two helpers at the end fill the chat with numbered lines and put
 * the game into maintenance.
 */
using System.Globalization;
using Cellora.Account;
using Cellora.Consent;
using Cellora.Flow;
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>The team screens before scripted servers.</summary>
public sealed class TeamScreenTests : GameTest
{
    public TeamScreenTests() => StartSetups();

    /// <summary>
    /// The rows take away one obstacle after another, and the refusal shown reveals which comes
    /// first: age, then ban, then maintenance, then the bad word. Blank and invisible lines are
    /// dropped without a message.
    /// </summary>
    [Theory]
    [InlineData("age ban maintenance", "shit", "Lei nº 15.211/2025")]
    [InlineData("ban maintenance", "shit", "Team chat is restricted until")]
    [InlineData("maintenance", "shit", "maintenance")]
    [InlineData("", "oh SHIT!", "Your message is inappropriate!")]
    [InlineData("", "   ", null)]
    [InlineData("", "\u200B\u3164", null)]
    [InlineData("", "hello", null)]
    public void A_line_leaves_the_box_and_goes_out_only_if_nothing_is_against_it(string obstacles, string line, string? refusal)
    {
        this.ScriptOwnTeam().OpenTeams();
        if (obstacles.Contains("age"))
            Controllers.Publish(AgeCheckResult.Fallback() with { Restrictions = Restrictions.Chat });
        if (obstacles.Contains("ban"))
            TaloranHelper.BanInfos = [new(BanRestriction.TeamChat, null, null)];
        if (obstacles.Contains("maintenance"))
            BeginMaintenance();

        Click("Write a message");
        Type(line + "\n");
        Pass(0.5f);
        Assert.Equal("", Scenes.Find<TextBox>()!.Text);
        // Only an obstacle that concerns the player or the server ends the typing. After a bad
        // word or a blank line the caret stays, so that another line can follow.
        Assert.Equal(obstacles == "", Scenes.Find<TextBox>()!.IsEditing);
        Assert.Equal(line == "hello" ? 1 : 0, Chat.SentAs("chat").Count);
        Assert.True(refusal is null ? !MessageBoxAnim.isShowing : Sight.Shows(refusal), Sight.Describe());
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_line_that_is_lost_with_the_connection_is_told_of_where_it_is_missed(bool hasLeftTheChat, bool isMinimised)
    {
        // The log that follows the reconnection is empty, so the typed line is missing from it and
        // counts as lost.
        Chat.On("chatlog", _ => Chat.Emit("chatlog", Array.Empty<object>()));
        this.ScriptOwnTeam().OpenTeams().Click("Write a message");
        Type("hello\n");
        Chat.Drop();
        if (isMinimised)
        {
            // Pausing stands for a minimised window. The message must still be there to be seen
            // after five seconds away.
            App.SetPaused(true);
            Pass(5);
            App.SetPaused(false);
        }
        if (hasLeftTheChat)
        {
            Scenes.Find<BandControl>()!.Show(false);
            // While the panel is hidden nothing may pop up over the rest of the game; the loss is
            // kept until the chat is shown again.
            Assert.False(TryStepUntil(static () => MessageBoxAnim.isShowing, 5));
            Scenes.Find<BandControl>()!.Show(true);
        }
        StepUntil(static () => Sight.Shows("The network is unstable."), 5);
    }

    /// <summary>
    /// A leader may promote or demote and kick, a co-leader may only kick those below, and a plain
    /// member is offered nothing. Snorkelbun can still be promoted, while Fizzlewick can only be
    /// demoted.
    /// </summary>
    [Theory]
    [InlineData("Leader", "Snorkelbun", "Make co-leader,Kick")]
    [InlineData("Leader", "Fizzlewick", "Demote,Kick")]
    [InlineData("Leader", "Pebblewhisk", "")]
    [InlineData("Co-Leader", "Snorkelbun", "Kick")]
    [InlineData("Co-Leader", "Fizzlewick", "")]
    [InlineData("Member", "Snorkelbun", "")]
    public void The_rank_decides_what_is_offered(string myRank, string member, string offered)
    {
        this.ScriptOwnTeam(myRank).OpenTeams().ShowChat((ChatType.JoinRequest, "Wobblefern", ""));
        Assert.Equal(myRank != "Member", Sight.Shows("Wants to join"));
        Click("icon_info");
        Click(member);
        Pass(0.3f);
        // Intersect keeps the order of its first sequence, so the expected list follows the order
        // of the texts on the screen. With none of the three in sight the join gives an empty
        // string.
        Assert.Equal(offered, string.Join(',', Sight.Texts.Intersect(["Make co-leader", "Demote", "Kick"])));
        Assert.Equal(myRank != "Member", Sight.Texts.Contains("Edit"));
    }

    [Theory]
    [InlineData("TeamsOddNames")]
    [InlineData("TeamInfoOddNames")]
    [InlineData("TeamChatOddLines")]
    public void Odd_names_and_lines_stay_in_their_rows_and_apart(string sample)
    {
        OpenSample(sample);
        var rows = Scenes.FindAll<Element>().FindAll(static row => row is TeamListItem or TeamMemberListItem or TeamChatListItem);
        Assert.True(rows.Count >= 4);
        foreach (var row in rows)
        {
            var labels = row.FindAllBelow<Label>(inactive: false);
            // Names and lines come from players, so no label in a row may read markup out of them.
            Assert.DoesNotContain(labels, static label => label.Markup);
            // Each area is shrunk by one unit on every side, so that labels which merely touch do
            // not count as overlapping.
            var areas = labels.ConvertAll(label => AreaOf(label, label.Bounds.Grow(-1)));
            var room = AreaOf(row, row.Rect);
            Assert.All(areas, area => Assert.True(room.Contains(area), $"{area} leaves {room}"));
            // An area meets itself, so exactly one hit means that it meets no other label of the
            // row.
            Assert.All(areas, area => Assert.Single(areas, area.IntersectsWith));
        }

        static System.Drawing.RectangleF AreaOf(Element thing, Rect area)
        {
            // Both corners are converted, not just one with the size added, so that a scale
            // between the element and the screen is included.
            var (min, max) = (thing.ToScreen(area.Min), thing.ToScreen(area.Min + area.Size));
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    [Fact]
    public void The_form_for_a_new_team_is_whole_in_the_lowest_window_and_a_tall_one_shows_its_longest_text()
    {
        Screen.Resize(640, 960);
        OpenSample("TeamsCreate");
        var view = Scenes.Find<TeamEditHolder>()!.Owner.FindAbove<ScrollView>()!;
        var height = view.Content!.Height;
        // In the lowest window the whole form has to fit without scrolling.
        Assert.InRange(height, 0, view.Height);
        Screen.Resize(640, 1280);
        // The taller window gives the form one more line of body text, within four units.
        Assert.Equal(height + Fonts.Body.LineHeight, view.Content.Height, tolerance: 4);
    }

    [Fact]
    public void The_chat_tells_the_day_of_old_lines_and_warns_at_its_longest()
    {
        this.ScriptOwnTeam().OpenTeams().ShowChat((ChatType.Normal, "", "hi"));
        Assert.Contains("(unknown user)", Sight.Texts);
        Assert.Contains(Sight.Texts, static text => text.EndsWith("d ago", StringComparison.Ordinal));

        Click("Write a message");
        // 89 letters pass silently and the 90th brings the warning: it comes on reaching the
        // limit, not on going past it.
        Type(new('a', 89));
        Assert.False(MessageBoxAnim.isShowing);
        Type("a");
        StepUntil(static () => Sight.Shows("The maximum number of characters is 90!"));
    }

    [Fact]
    public void The_newest_line_stays_in_sight_while_the_window_changes_and_whoever_reads_old_ones_stays_there()
    {
        Screen.Resize(640, 1280);
        this.ScriptOwnTeam().OpenTeams();
        foreach (var count in (int[])[6, 40]) // a few all fit into the tall window, and with many the list is still on its way
        {
            ShowLines(count);
            AssertSeen($"line {count - 1}", 960, 700, 1280);
        }
        // The wheel goes far up to the oldest line. From here on a resize must hold that place and
        // not pull the reader down to the newest line.
        Wheel(Screen.Size / 2, 100);
        AssertSeen("line 0", 700, 960, 1280);

        void AssertSeen(string line, params int[] heights)
        {
            foreach (var height in heights)
            {
                Screen.Resize(640, height);
                // A single step is allowed after each resize, so the list may not drift back into
                // place over time.
                Step();
                Assert.Contains(line, Sight.Texts);
            }
        }
    }

    [Fact]
    public void The_chat_opens_at_its_newest_line_and_moves_only_for_another_one()
    {
        this.ScriptOwnTeam().OpenTeams();
        ShowLines(40); // a flight past all of them would still be under way
        Assert.Contains("line 39", Sight.Texts);
        Wheel(Screen.Size / 2, 100);
        App.SetPaused(true);
        App.SetPaused(false);
        Pass(1);
        Assert.Contains("line 0", Sight.Texts);
        ShowLines(41);
        Pass(1);
        Assert.Contains("line 40", Sight.Texts);
    }

    [Fact]
    public void A_member_cannot_join_a_second_team()
    {
        this.ScriptOwnTeam().OpenTeams().ScriptTeams(); // from now on the server shows another team
        TeamInfoPopup.OpenPopup("team-0", TeamInfoPopup.ByLeaderboard);
        Click("Join");
        StepUntil(static () => Sight.Shows("You must leave your team"));
        // The refusal is decided before the request: no membership is asked of the server.
        Assert.Empty(Web.SentTo("/members/create"));
    }

    [Fact]
    public void An_edit_stops_at_level_zero_and_at_a_bad_word()
    {
        this.ScriptOwnTeam().OpenTeams().Click("icon_info");
        Click("Edit");
        Click("Required stars down");
        Click("Required stars down");
        // Further clicks downwards stop at 0 and never make the required level negative.
        Assert.Equal(0, Scenes.Find<TeamEditHolder>()!.teamData.MinLevel);

        // The description is the only box of several lines on the form, which is how it is found.
        // Selecting its whole text first makes the typed word replace it.
        Click(Scenes.FindAll<TextBox>().Single(static box => box.MultiLine));
        PressKey(Key.LeftControl, Key.A);
        Type("shit");
        Click("Save");
        StepUntil(static () => Sight.Shows("Invalid description."));
        // A refused description leaves the form open, so that the other changes are not lost.
        Assert.IsType<TeamEditPopup>(PopupManager.CurrentPopup);
    }

    [Fact]
    public void The_header_follows_a_notice_that_the_list_has_drawn_before_it_was_told()
    {
        this.ScriptOwnTeam().OpenTeams().ShowChat((ChatType.System, "Pebblewhisk", "Pebblewhisk joined the guild!"));
        this.ScriptOwnTeam(names: ["Pebblewhisk", "Lea"]);
        // The server already counts two members, but nothing has told the screen yet, so the
        // header keeps its old number.
        Assert.False(Sight.Shows("2/50"));

        var teams = TeamDBController.Instance;
        // The copy needs an id of its own to count as another line. It reaches the list before the
        // change of the player's data is announced, and the header still has to catch up.
        teams.OnChatMessageAdded(teams.Chats[0] with { UId = "new", Message = "Lea joined the guild!" });
        teams.OnMyDataChanged();
        StepUntil(static () => Sight.Shows("2/50"), 2);
    }

    [Fact]
    public void Only_the_first_opening_waits_and_its_opener_hears_of_the_end_once()
    {
        var before = Clock.Time;
        this.ScriptTeams().OpenTeams();
        // The first opening takes about two seconds of game time.
        Assert.InRange(Clock.Time - before, 2, 2.5f);
        Assert.True(Director.AnySocialCanvasActive());

        var host = Scenes.Find<BandControl>()!;
        var calls = new List<string>();
        host.Show(true, () => calls.Add("first"));
        // A second opening sets no lock. The callback given to it is kept until the panel closes.
        Assert.False(ScreenMultiLock.IsLock);
        host.Show(false, () => calls.Add("second"));
        host.Show(false);
        // Closing calls what was handed over at the opening. The callback given to the closing
        // itself is not called, and closing twice adds nothing.
        Assert.Equal(["first"], calls);
        Assert.False(Director.AnySocialCanvasActive());
    }

    [Fact]
    public void A_maintenance_is_named_in_the_place_of_the_panel()
    {
        this.ScriptTeams();
        BeginMaintenance();
        this.OpenTeams();
        Assert.True(Sight.Shows("Server maintenance in progress."));
        Assert.True(Sight.Shows("after 1/1 "), Sight.Describe());
        // The notice replaces the panel, so its search button may not appear beside it.
        Assert.False(Sight.Shows("Search"));
    }

    [Fact]
    public void A_game_without_a_server_blames_no_network_for_it()
    {
        // No script is laid down here, so there is no server to speak of; the screens must say so
        // and not complain about the network.
        this.OpenTeams();
        StepUntil(static () => Sight.Shows("This game plays without a server."));
        this.OpenRanking();
        StepUntil(static () => Sight.Shows("This game plays without a server."));
    }

    [Fact]
    public void A_list_that_comes_late_does_not_replace_a_search()
    {
        this.ScriptTeams().OpenTeams().Click("Search");
        Pass(6); // until the cached list is stale
        Web.KeepSilent("/teams/list");
        Click("Show suggestions");
        // This request is held open while the player goes on to search. Its empty list, delivered
        // later, must not wipe out the result of the search.
        var late = Web.SentTo("/teams/list").Last();
        this.ScriptTeams(["Found"]).Click("Team name");
        Type("fou\n");
        Pass(0.2f);
        late.Finish(ScriptedWeb.Reply("""{"result":"success","teams":[]}"""));
        Pass(0.2f);
        Assert.Contains("Found", Sight.Texts);
    }

    /// <summary>
    /// The names of the pictures count from 1 and the result from 0, so picture 13 gives 12.
    /// Closing in another way gives back the 7 the popup was opened with.
    /// </summary>
    [Theory]
    [InlineData("OK", 12)]
    [InlineData("close", 7)]
    public void One_badge_is_marked_and_only_OK_takes_it(string button, int result)
    {
        var chosen = TeamPopupUtility.ShowAsync(nameof(SelectBadgePopup), 7);
        Click("img_teamBadge_13");
        Wheel("img_teamBadge_13", -30);
        Pass(1);
        // With the chosen badge scrolled away, none of the selectors left may carry the mark;
        // scrolled back, exactly one does. The mark has to follow the badge and not the element
        // that draws it.
        Assert.DoesNotContain(Scenes.FindAll<BadgeSelector>(), static badge => badge.IsChosen);
        Wheel("img_teamBadge_93", 30);
        Pass(1);
        Assert.Single(Scenes.FindAll<BadgeSelector>(), static badge => badge.IsChosen);
        Click(button);
        Assert.Equal(result, Finish(chosen));
        // The answer is false right after the closing and turns true when more than the two
        // seconds have passed.
        Assert.False(TeamPopupUtility.IsAllPopupClosedWithin(2));
        Pass(2.5f);
        Assert.True(TeamPopupUtility.IsAllPopupClosedWithin(2));
    }

    [Fact]
    public void The_ranking_opens_a_team_which_knows_its_member_before_the_panel_was_ever_open()
    {
        // The team panel is never opened in this test, so the popup has to learn of the membership
        // by another way. Offering to leave, and not to join, proves that it did.
        this.StartRanking().ScriptOwnTeam("Member").OpenRanking();
        Click("Oddlewink");
        Click("View team");
        Click("team id");
        Assert.Equal(ScriptedTeams.MyTeam, Device.Clipboard);
        Assert.True(Sight.Shows("Leave"));
    }

    [Fact]
    public void The_back_key_closes_one_popup_after_the_other_and_confirms_nothing()
    {
        this.ScriptOwnTeam().OpenTeams().Click("icon_info");
        Click("Snorkelbun");
        Click("Make co-leader");
        // Going back from the question about the new rank leads to the team and skips nothing
        // else; the empty list of rank requests below shows that the question was not answered
        // with yes.
        GoBackTo<TeamInfoPopup>();
        Click("Edit");
        Click("Browse");
        GoBackTo<TeamEditPopup>();
        GoBackTo<TeamInfoPopup>();
        // The last popup closes, but the panel beneath stays active: one key press never closes
        // both.
        PressEscape();
        Pass(0.5f);
        Assert.Equal((null, true), (PopupManager.CurrentPopup, BandControl.IsActivate));
        Assert.Empty(Web.SentTo("/updateRank"));

        TeamPopupUtility.Show(nameof(InputNamePopup), true);
        GoBackTo<InputNamePopup>(); // only takes the caret out of the box
        GoBackTo<InputNamePopup>();

        void GoBackTo<T>()
        {
            // The pause keeps the first press from counting as a hasty repeat of the one before.
            Pass(0.5f);
            PressEscape();
            PressEscape(); // twice in haste is one step
            Pass(0.5f);
            Assert.IsType<T>(PopupManager.CurrentPopup);
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void A_popup_that_follows_another_above_a_third_is_dark_from_the_start(float pause, float opacity)
    {
        // The name popup stays open below as the third. Directly after a badge popup closes, the
        // next one starts fully dark, so the background does not flicker; a second later the
        // darkness is gone and has to fade in from 0.
        TeamPopupUtility.Show(nameof(InputNamePopup));
        Pass(1);
        TeamPopupUtility.Show(nameof(SelectBadgePopup), 7);
        Pass(1);
        TeamPopupUtility.Close();
        Pass(pause);
        TeamPopupUtility.Show(nameof(SelectBadgePopup), 7);
        Assert.Equal(opacity, Scenes.Find<SelectBadgePopup>()!.Owner.FindBelow<PopupFrame>()!.Dimming.Opacity);
    }

    [Fact]
    public void A_team_mate_is_helped_once()
    {
        this.ScriptOwnTeam().OpenTeams().ShowChat((ChatType.HeartRequest, "Snorkelbun", ""));
        this.Answer("/updateMetaData", new { result = "success" });
        Click("Help");
        StepUntil(static () => Sight.Shows("4/5"));
        // The server would accept a second gift as well, so the refusal must come from the game,
        // and only one heart may go out.
        Click("Help");
        StepUntil(static () => Sight.Shows("You already helped this clan member."));
        Assert.Single(Chat.SentAs("sendHeart"));
    }

    [Fact]
    public void A_refresh_of_the_team_does_not_take_a_button_from_under_the_finger()
    {
        this.ScriptOwnTeam().OpenTeams().ShowChat((ChatType.Normal, "Oddlewink", "hi"), (ChatType.JoinRequest, "Wobblefern", ""));
        this.Answer("/updateRank", new { result = "success" });
        Pass(1);
        var accept = Sight.PointOf("Accept");
        Input.Press(accept);
        Step();
        // The whole team is refreshed between press and release. If the row were rebuilt by that,
        // the release would meet another button and the click would be lost.
        Finish(TeamDBController.Instance.UpdateMyInfoAsync());
        Input.Release(accept);
        Pass(0.2f);
        Assert.Single(Web.SentTo("/updateRank"));
    }

    void ShowLines(int count) =>
        this.ShowChat([.. Enumerable.Range(0, count).Select(static i => (ChatType.Normal, "Fizzlewick", $"line {i}"))]);

    void BeginMaintenance()
    {
        // A 503 with Retry-After is what puts the game into maintenance, whatever address was
        // asked. The header carries an HTTP date in GMT, hence the UTC clock and the invariant
        // culture.
        Web.Answer("/closed", "", 503, ("Retry-After", Clock.UtcNow.AddHours(1).ToString("R", CultureInfo.InvariantCulture)));
        Finish(Net.WebRequestHelper.Get("https://server.test/closed", 1));
    }
}
