/*
 * Drives the ranking screen as a player does, by clicks on visible texts, and checks what can be
 * read on it. Most tests open a prepared sample or start the ranking with scripted answers and
 * then choose tabs; the later ones use a test server with further players and teams. KeepSilent,
 * Refuse and ReserveUpdateAllCaches create the awkward moments: a late answer, no connection, a
 * list that goes out of date. Since answers, scrolling and popups take game time, a check comes
 * after Pass or StepUntil. Rows, Bubble and IsPinned look the screen up afresh at each use.
 */
using Cellora.Account;
using Cellora.Flow;
using Cellora.Leaderboard;
using Cellora.Quests;
using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class RankingScreenTests : GameTest
{
    /// <summary>
    /// Rows that are out of use stay in the scene, so the inactive ones are left out. The pinned
    /// row is included.
    /// </summary>
    static List<LeaderboardItem> Rows => [.. Scenes.FindAll<LeaderboardItem>().Where(static row => row.ActiveInTree)];

    /// <summary>
    /// Needs an open ranking. The bubble is also found while it is hidden, which the checks of
    /// Active depend on.
    /// </summary>
    static HoverBubble Bubble => Scenes.Find<LeaderboardRoot>()!.Owner.FindBelow<HoverBubble>()!;

    static bool IsPinned => Rows.Exists(static row => row.Parent!.Name == "pinned");

    [Fact]
    public void The_tabs_choose_the_board_and_a_list_is_fetched_once()
    {
        OpenSample("Ranking");
        Assert.Contains("Zigglethorn", Sight.Texts);
        Click("World");
        Click("Teams");
        StepUntil(() => Sight.Shows("28/30"));
        Assert.DoesNotContain("Zigglethorn", Sight.Texts);
        Click("Friends");
        StepUntil(() => Sight.Shows("Bramblesnoot"));
        Assert.DoesNotContain("World", Sight.Texts);
        Click("Players");
        Assert.Contains("Zigglethorn", Sight.Texts);
        // The players were shown at home, abroad and again at the end, all from one request.
        Assert.Single(Web.SentTo("/players/list"));
    }

    [Fact]
    public void Each_pair_of_tabs_shows_its_own_list()
    {
        this.StartRanking();
        Web.Answer("/board/players/list", """{"global":[{"name":"Ann abroad"}],"local":[{"name":"Ann at home"}]}""");
        Web.Answer("/board/teams/list", """{"global":[{"name":"Bees abroad"}],"local":[{"name":"Bees at home"}]}""");
        this.OpenRanking();
        // The order matters: World is chosen for the players, and yet Teams opens with the
        // player's country. The choice does not carry over.
        foreach (var (tab, list) in new[]
            { ("My country", "Ann at home"), ("World", "Ann abroad"), ("Teams", "Bees at home"), ("World", "Bees abroad") })
        {
            Click(tab);
            StepUntil(static () => Rows.Count > 0);
            Assert.Single(Rows[0].FindAllBelow<Label>(), label => label.Text == list);
        }
    }

    [Fact]
    public void The_own_row_is_pinned_until_a_click_on_it_brings_the_real_one()
    {
        OpenSample("Ranking");
        Assert.True(IsPinned);
        Click("Pebblewhisk");
        // Time for the list to scroll to the row. The pinned copy goes once the real one is in
        // view.
        Pass(0.6f);
        Assert.False(IsPinned);
        Assert.NotNull(Sight.Reach("Pebblewhisk"));
        // Rows exist for the visible part of the list, not for each player in it.
        Assert.InRange(Rows.Count, 3, 12);
    }

    [Fact]
    public void A_player_without_a_team_has_a_face_where_others_have_a_badge()
    {
        OpenSample("Ranking");
        // Changes both the board and the place in it, so that rows are filled again with other
        // players. A row that kept its former picture would show up here.
        foreach (var click in (string[])["My country", "Pebblewhisk", "World"]) // the same rows show other players
        {
            Click(click);
            Pass(0.6f);
            Assert.All(Rows, static row =>
            {
                var expected = row.Data is BillboardUserItemDataBase { HasTeam: true } ? "img_teamBadge" : "avatar_default";
                Assert.Single(row.FindAllBelow<Icon>(), icon => icon.ActiveInTree && icon.Picture.Contains(expected));
            });
        }
    }

    [Fact]
    public void A_slow_board_never_replaces_the_one_that_was_chosen_after_it()
    {
        this.StartRanking().OpenRanking();
        // The friends are asked for but not answered, so their board is still open when the player
        // goes back.
        Web.KeepSilent("/players/friends");
        Click("Friends");
        Assert.Empty(Rows);
        Assert.Contains("Loading...", Sight.Texts);
        Click("Players");

        // The late list holds the player's own row, so a wrong takeover would change the rank of
        // 148 as well as the names.
        var late = Json.Write(new { friends = new[] { RankingSamples.Player(RankingSamples.Me, "Late", 1) } });
        Web.SentTo("/players/friends").Single().Finish(ScriptedWeb.Reply(late));
        Pass(0.2f);
        Assert.DoesNotContain("Late", Sight.Texts);
        Assert.Equal(148, LeaderboardDataHelper.MyLeaderboardItemData!.Rank);
    }

    [Fact]
    public void A_slow_board_that_is_out_of_date_by_now_is_shown_until_the_next_one_is_there()
    {
        this.StartRanking().OpenRanking();
        Web.KeepSilent("/board/teams/list");
        Click("Teams");
        // Makes the first request out of date while it is still open. Its answer is shown
        // nevertheless, and a second request follows, which Last picks in the next pass.
        BillboardHelper.ReserveUpdateAllCaches();
        foreach (var team in (string[])["Old bees", "New bees"])
        {
            Web.SentTo("/board/teams/list").Last().Finish(ScriptedWeb.Reply($$"""{"local":[{"name":"{{team}}"}]}"""));
            Pass(0.2f);
            Assert.Contains(team, Sight.Texts);
        }
    }

    [Fact]
    public void A_board_that_is_read_anew_keeps_its_place_and_goes_on_moving()
    {
        OpenSample("Ranking");
        Click("Pebblewhisk");
        // Interrupts the scroll three times, 0.2 seconds apart. A reload that started from the top
        // or stopped the movement would leave the own row out of view.
        for (var i = 0; i < 3; i++)
        {
            Pass(0.2f);
            BillboardHelper.ReserveUpdateAllCaches();
        }
        Pass(0.2f);
        Assert.False(IsPinned);
        Assert.NotNull(Sight.Reach("Pebblewhisk"));
    }

    [Fact]
    public void A_board_that_is_chosen_while_another_is_read_anew_takes_its_rows_away()
    {
        OpenSample("Ranking");
        Web.KeepSilent("/board/players/list");
        BillboardHelper.ReserveUpdateAllCaches();
        // The same board keeps its old rows while it is read again. World needs the same
        // unanswered list, but the rows on the screen belong to another board, so they must go.
        Pass(0.1f);
        Assert.Contains("Zigglethorn", Sight.Texts);
        Click("World");
        Assert.Contains("Loading...", Sight.Texts);
        Assert.Empty(Rows);
    }

    [Fact]
    public void A_board_that_waits_for_the_login_is_not_asked_for_once_another_was_chosen()
    {
        this.StartRanking().OpenRanking();
        // The friends now need a login first, and its request is kept open while the player
        // chooses another tab.
        TaloranHelper.CurrentState = LoginState.Disconnected;
        Web.KeepSilent("/account");
        Click("Friends");
        Click("Players");

        // The empty reply below brings no token, so this rule must already stand for the request
        // that follows it.
        Web.Answer("/account", """{"result":"success","accessToken":"token"}""");
        Web.SentTo("/account").Single().Finish(ScriptedWeb.Reply(""));
        StepUntil(static () => TaloranHelper.IsReady);
        Pass(0.2f);
        Assert.Empty(Web.SentTo("/players/friends"));
    }

    [Fact]
    public void The_bubble_tells_the_team_and_goes_at_a_press_beside_it_by_itself_or_with_its_row()
    {
        this.StartRanking().AnswerPlayers(
        [
            RankingSamples.Player("a", "Zigglethorn", 9, "Paper Puffins"),
            RankingSamples.Player("b", "Oddlewink", 8, "Mossy Teacups"),
            RankingSamples.Player("c", "Loner", 7),
        ]).OpenRanking();
        Click("Loner");
        Assert.DoesNotContain("View team", Sight.Texts);

        Click("Oddlewink");
        Pass(0.3f);
        Assert.Contains("View team", Sight.Texts);
        // The press lands on another row but just closes the bubble. The team it holds is still
        // that of the former row, so no new bubble was opened.
        Click(Sight.PointOf("Zigglethorn"));
        Pass(0.3f);
        Assert.Equal(("Mossy Teacups", false), (Bubble.Data, Bubble.Active));

        Click("Zigglethorn");
        // Left alone, the bubble is still there after 2 seconds and gone after 2.5.
        Pass(2);
        Assert.True(Bubble.Active);
        Pass(0.5f);
        Assert.False(Bubble.Active);

        Click("Zigglethorn");
        // The reload takes the row away, and the bubble with it, long before its own time is up.
        BillboardHelper.ReserveUpdateAllCaches();
        Pass(0.3f);
        Assert.False(Bubble.Active);
    }

    [Fact]
    public void The_bubble_leaves_the_own_row_free()
    {
        // A narrow window, where the bubble and the pinned row come close to each other.
        Screen.Resize(640, 960);
        OpenSample("RankingBubble");
        var (strip, bubble) = ((Element)Rows.Single(static row => row.Parent!.Name == "pinned").Parent!, Bubble.FindBelow<Image>()!);
        // Corner 0 is at the bottom left and corner 1 at the top left: the lower edge of the
        // bubble must not be below the upper edge of the strip.
        Assert.True(bubble.WorldCorners()[0].Y >= strip.WorldCorners()[1].Y);
    }

    [Theory]
    [InlineData("RankingOfTeams", "Yours")]
    [InlineData("RankingOfFriends", "You")]
    public void The_own_row_says_whose_it_is(string sample, string tag)
    {
        OpenSample(sample);
        Assert.Single(Sight.Texts, tag);
    }

    [Fact]
    public void A_list_without_friends_is_told_from_one_that_did_not_come()
    {
        OpenSample("RankingWithoutFriends");
        Assert.True(Sight.Shows("This server keeps no list of friends"));
        Web.Refuse("/board");
        // This tab is already chosen; the click makes the screen ask again, now without a
        // connection.
        Click("Friends");
        StepUntil(static () => Sight.Shows("No connection"));
        Assert.False(Sight.Shows("No friends listed"));
    }

    [Fact]
    public void Odd_names_are_plain_text_and_stay_in_their_row()
    {
        OpenSample("RankingOddNames");
        Assert.Contains("<b><color=red>Red</color…", Sight.Texts);
        Assert.True(Rows.Count >= 5);
        // Each label must stay between the left and right edges of its row's text area, with 0.01
        // for rounding. Markup is off, so tags in a name are shown as typed.
        foreach (var texts in Rows.Select(static row => (Element)row.Descendant("texts")!))
            foreach (var label in texts.FindAllBelow<Label>(inactive: false))
            {
                var (inner, outer) = (label.WorldCorners(), texts.WorldCorners());
                Assert.False(label.Markup);
                Assert.True(inner[0].X >= outer[0].X - 0.01f && inner[2].X <= outer[2].X + 0.01f, label.Text);
                Assert.InRange(label.PreferredSize.Y, 0, 40);
            }
    }

    [Fact]
    public void An_empty_list_says_how_to_get_in()
    {
        OpenSample("RankingEmpty");
        Assert.Contains("Your first star puts you here.", Sight.Texts);
        Web.Answer("/board/teams/list", """{"local":[]}""");
        Click("Teams");
        StepUntil(static () => Sight.Shows("Create a team, and it shows here."));
        // With a star the advice to earn a first one would be wrong. The record is set directly,
        // and the click makes the screen choose its text again.
        DataContainer.Data.packages[0].levels[0].record.isClear = true;
        Click("Players");
        StepUntil(static () => Sight.Shows("No rankings yet"));
        Assert.False(Sight.Shows("Your first star"));
    }

    /// <summary>
    /// Cases without a button are left by Escape, the others by a click on it, so both ways out are
    /// covered.
    /// </summary>
    [Theory]
    [InlineData("RankingEmpty", "No rankings yet", "back")]
    [InlineData("RankingLoading", "Loading...", "back")]
    [InlineData("RankingOffline", "No connection", null)]
    [InlineData("RankingMaintenance", "Please try again later.", "back")]
    [InlineData("RankingSaved", "Showing the last saved rankings.", null)]
    public void Each_state_says_what_it_is_and_can_be_left(string sample, string text, string? button)
    {
        OpenSample(sample);
        Assert.True(Sight.Shows(text));
        if (button is null)
            PressEscape();
        else
            Click(button);
        StepUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging);
        // A screen left while it loads must not keep the input locked.
        Assert.False(Director.AnySocialCanvasActive() || ScreenMultiLock.IsLock);
    }

    [Fact]
    public void A_visit_counts_for_its_quest_when_it_ends_and_the_page_can_be_visited_again()
    {
        OpenSample("Ranking");
        var quest = DataContainer.Data.quests.First(static quest => quest.successmethod == QuestMethod.Leaderboard);
        Click("World");
        // Looking at the boards is not enough: the quest is cleared when the player goes back.
        Assert.False(quest.record.isClear);
        Click("back");
        StepUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging);
        Assert.True(quest.record.isClear);

        this.OpenRanking();
        Assert.Equal(0, Scenes.Find<SubTabs>()!.Selected); // the player's country again
        Assert.Contains("Zigglethorn", Sight.Texts);
        Assert.True(IsPinned);
    }

    [Fact]
    public void A_click_on_the_chosen_tab_tries_again()
    {
        OpenSample("RankingOffline");
        // Replaces the refusal before the click; nothing is fetched until the player asks for it.
        this.AnswerPlayers([RankingSamples.Player("a", "Back again", 3)]);
        Click("My country");
        StepUntil(() => Sight.Shows("Back again"));
        Assert.DoesNotContain("No connection", Sight.Texts);
    }

    [Fact]
    public void Stars_earned_offline_are_ranked_by_a_real_server_when_the_screen_opens()
    {
        var server = StartServer();
        this.StartDirector();
        LogIn();
        var other = server.NewPlayer();
        // The same country as the player's, so that the other one stands in the local list that
        // opens first.
        other.Found("Bees", "Lea", country: BillboardHelper.Country);
        other.Post("/board/players/update", new { name = "Lea", score1 = 10, score2 = 0, country = BillboardHelper.Country });
        // The 25 stars fail to go out and wait. Opening the screen sends them, and with 25 against
        // 10 the player is first.
        Web.Refuse("/players/update");
        LeaderboardDataHelper.UploadPlayerData(25, 0);
        Pass(0.1f);

        Web.ForgetRules();
        this.OpenRanking();
        StepUntil(() => Sight.Shows("You"));
        Assert.Equal(1, LeaderboardDataHelper.MyLeaderboardItemData!.Rank);
        Assert.Contains("Bees", Sight.Texts);
        Assert.Contains("On this computer only", Sight.Texts);
        Click("Teams");
        StepUntil(() => Sight.Shows("1/50"));
        Click("Friends");
        StepUntil(() => Sight.Shows("No friends listed"));
    }

    /// <summary>
    /// A public team takes the player at once and counts 2 members. A private one stays at 1 and
    /// shows the request as waiting.
    /// </summary>
    [Theory]
    [InlineData(false, "2/50", "Yours")]
    [InlineData(true, "1/50", "Your request is waiting for an answer")]
    public void A_player_who_joins_a_team_from_here_sees_it_in_a_list_that_keeps_its_place(bool isPrivate, params string[] seen)
    {
        var server = StartServer();
        this.StartDirector();
        LogIn();
        Preferences.Set(Band.UserNameKey, "Ann");
        // Scores fall from 100 to 81, so Team 19 is at the very end and Team 0 is out of view
        // there.
        for (var i = 0; i < 20; i++)
            server.NewPlayer().Found($"Team {i}", isPrivate: isPrivate, score: 100 - i);
        this.OpenRanking();
        Click("Teams");
        Click("World");
        StepUntil(() => Sight.Shows("Team 0"));
        // Scrolls to the end of the list.
        Scenes.FindAll<TableView>().Single(static list => list.ActiveInTree).VerticalPart = 0;
        Pass(0.1f);
        View("Team 19");
        Click("close");
        Pass(1);
        // Looking at a team without joining must not cost another request.
        Assert.Single(Web.SentTo("/board/teams/list"));

        View("Team 19");
        Click("Join");
        StepUntil(() => Array.TrueForAll(seen, text => Sight.Shows(text)) && !Sight.Shows("Team info"));
        // Joining reloads the list; if it had jumped back to the top, Team 0 would be visible.
        Assert.False(Sight.Shows("Team 0"));

        void View(string team)
        {
            Click(team);
            Click("View team");
            // Waits until the popup has finished opening, so that the next click reaches it.
            StepUntil(() => Sight.Shows("Team info") && !PopupManager.IsChanging);
        }
    }

    [Fact]
    public void Who_has_joined_the_own_team_counts_here_once_the_player_has_seen_it()
    {
        var server = StartServer();
        this.StartDirector();
        LogIn();
        var lea = server.NewPlayer();
        var teamId = lea.Found("Bees", "Lea", country: BillboardHelper.Country);
        lea.Post("/board/players/update", new { name = "Lea", score1 = 10, score2 = 0, country = BillboardHelper.Country });
        // Joins with the game's own token but past the game, so the player is a member on the
        // server before the ranking is opened.
        new BareClient(server.Address) { Token = Account.TaloranHelper.AccessToken! }.Join(teamId, "Ann");
        this.OpenRanking();
        Click("Teams");
        StepUntil(static () => Sight.Shows("2/50") && Sight.Shows("Yours"));

        // The game is not told about the third member. It learns the count of 3 from the team's
        // popup, and the list must then agree with that.
        server.NewPlayer().Join(teamId);
        Click("Players");
        StepUntil(static () => Sight.Shows("Lea"));
        Click("Lea");
        Click("View team");
        StepUntil(static () => Sight.Shows("3/50") && !PopupManager.IsChanging);
        Click("close");
        StepUntil(static () => !Sight.Shows("Team info") && !PopupManager.IsChanging);
        Click("Teams");
        StepUntil(static () => Sight.Shows("3/50"));
    }

    [Fact]
    public void What_others_do_with_teams_shows_in_the_open_list()
    {
        var server = StartServer();
        this.StartDirector();
        LogIn();
        var lea = server.NewPlayer();
        var teamId = lea.Found("Bees", country: BillboardHelper.Country);
        this.OpenRanking();
        Click("Teams");
        StepUntil(static () => Sight.Shows("1/50"));

        new BareClient(server.Address) { Token = Account.TaloranHelper.AccessToken! }.Join(teamId, "Ann");
        // The change was made on the server; this call lets the game learn of it and renew the
        // open list.
        Finish(TeamDBController.Instance.UpdateMyInfoAsync()); // as the chat asks for
        StepUntil(static () => Sight.Shows("2/50") && Sight.Shows("Yours"));
        lea.Kick(teamId, Account.TaloranHelper.UserId!);
        Finish(TeamDBController.Instance.UpdateMyInfoAsync());
        StepUntil(static () => Sight.Shows("1/50") && !Sight.Shows("Yours"));

        // Opens the bubble while the team still exists. Its last member then leaves, so the popup
        // finds no team and the row has to go too.
        Click("Bees");
        lea.Leave(teamId);
        Click("View team");
        StepUntil(static () => Sight.Shows("This team no longer exists") && !Sight.Shows("Bees"));
    }

    /// <summary>
    /// A rank of 0 means no place. The plus comes with ranks above the limit, so 1000 of 1000 has
    /// none and 101 of 100 becomes "100+"; with a limit of -1 the rank is shown in full.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, "-")]
    [InlineData(1000, 1000, "1000")]
    [InlineData(101, 100, "100+")]
    [InlineData(5000, -1, "5000")]
    public void A_place_beyond_the_numbered_ones_gets_a_plus(int rank, int max, string text) =>
        Assert.Equal(text, LeaderboardItem.RankText(rank, max));
}
