/*
 * Plays the team screens by clicks and keys while other players act on the same server through
 * BareClient, which has no screens. A test usually changes something on one side, waits with
 * Expect or Hear, and then compares what is in sight with the controller, the wallet or the
 * server's own reading. Rules given to Web stay in force until ForgetRules, so they have to be set
 * before the click whose request they are meant to hit. Expect steps the game's own time, while
 * Hear waits in real time because chat messages arrive through a socket.
 */
using Cellora.Consent;
using Cellora.Net;
using Cellora.Store;
using Cellora.Teams;

namespace Cellora.Game.Tests;

/// <summary>A player clicks through the team screens, with both real servers behind them.</summary>
public sealed class TeamPanelTests : GameTest
{
    const string Loss = "You are no longer a member of your team.";

    readonly TestServer server;
    /// <summary>
    /// Changes teams straight on the server, so the game learns of it only by reading again or
    /// through the chat.
    /// </summary>
    readonly BareClient lea;

    public TeamPanelTests()
    {
        // The server has to stand before the game starts, because StartGame waits for a finished
        // login. Tests that stop and restart the server count on the teams it keeps.
        server = StartServer(keepsData: true);
        StartGame();
        lea = server.NewPlayer();
    }

    /// <summary>
    /// These are looked up at each use, since Restart begins a new run of the game and a kept
    /// controller or id could belong to the old one.
    /// </summary>
    static TeamDBController Teams => TeamDBController.Instance;
    static string Me => Account.TaloranHelper.UserId!;
    static int Coins => Wallet.GetItemCount(ItemIds.Coin);

    [Fact]
    public void A_team_is_paid_for_once_every_check_has_passed_and_leaving_it_costs_a_day()
    {
        Restart();
        // One coin short on purpose: "ab" is refused for its length although the coins are missing
        // too, and the rude name gets the coin message, so the order is length, coins, then the
        // name itself.
        HaveCoins(149);
        this.OpenTeams().Click("Create");
        Found("ab", "Team name should be at least three characters!");
        Found("shit bees", "You need 150 coins");
        HaveCoins(150);
        // The box still holds the rude name, so with 150 coins the same text now gets as far as
        // the check of the name.
        Click("found");
        GiveName();
        Expect("Invalid name. Please type another one.");
        // A creation that fails on the way must cost nothing, hence the 150 coins afterwards.
        Web.Refuse("/teams/create");
        Found("Bees", "The network is unstable.");
        Assert.Equal(150, Coins);

        Web.ForgetRules();
        // Notes at each save whether an order or a debt is on record, and the coins at that
        // moment. A run of (true, 150), (true, 0), (false, 0) passes, while a first unmarked save
        // with 150 coins would mean a team that nobody pays for after a kill.
        var saves = new List<(bool IsOwed, int Coins)>();
        Preferences.Stored += () => saves.Add((Preferences.Has("R7NBand_Order") || Preferences.Has("R7NBand_Unpaid"), Coins));
        Click("found");
        Hear("Ann joined the guild!");
        Assert.Equal((0, true), (Coins, Sight.Shows("My team")));
        Assert.Equal(0, saves.First(static save => !save.IsOwed).Coins); // whenever the game is killed

        Click("icon_info");
        Click("Leave");
        Expect("Do you want to leave your team? You can join or create another only after 24 hours.");
        Pass(0.5f);
        Click("Leave");
        // With the price in hand, only the day of waiting can stand in the way. The seconds are
        // left out of the expected text because some time has passed since leaving.
        HaveCoins(150);
        Found("Wasps", "after leaving one. 23:59:");
        Time.Advance(24 * 3600);
        Assert.True(CommonFunctions.IsAvailableJoin());
    }

    [Fact]
    public void Names_that_were_cut_at_their_longest_do_not_end_with_a_blank()
    {
        HaveCoins(150);
        this.OpenTeams().Click("Create");
        // The first 20 characters end with the blank after "oak", and the first 16 of the player's
        // name below end with the one after "Anna". What is kept has 19 and 15.
        Replace("Bees of the old oak tree");
        Click("found");
        Click("Type a name");
        Type("Bernadette Anna Maria\n");
        Hear("Bernadette Anna joined the guild!");
        Assert.Equal("Bees of the old oak", Teams.TeamData.Name);
    }

    [Fact]
    public void A_server_without_teams_says_so_and_so_does_a_list_that_cannot_be_read()
    {
        this.OpenTeams();
        Expect("No team to join");

        Click("Search");
        Click("Show suggestions");
        Expect("No Results!");

        lea.Found("Bees", isPrivate: true);
        Reload();
        Expect("Bees");
        Assert.False(Sight.Shows("No team to join"));

        // A failed reading has to replace the old rows too, otherwise "Bees" would stay in sight
        // as if it were current.
        Web.Refuse("/teams/list");
        Reload();
        Expect("The list can't be read");
        Assert.False(Sight.Shows("Bees"));
        Click("Search");
        Click("Show suggestions");
        Expect("The network is unstable.");

        Click("Join");
        Expect("The list can't be read");
        // A list that failed is asked for again about every five seconds, which makes some 12
        // requests a minute. Once it has been read with a team in it, the asking stops.
        Assert.InRange(RequestsIn(seconds: 60), 10, 12);
        Web.ForgetRules();
        Expect("Bees");
        Assert.Equal(0, RequestsIn(seconds: 60));

        void Reload()
        {
            // Changing tabs alone would show the kept list, so an hour goes by before the Join tab
            // is opened again.
            Time.Advance(3600); // the list is kept for a while
            Click("Search");
            Click("Join");
        }
    }

    /// <summary>
    /// An empty list is polled only where the server's address is not the built-in one. There a new
    /// team turns up without a click, while the built-in server gets at most one request in the
    /// same minute.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_friends_first_team_appears_by_itself_where_a_friend_can_found_one(bool isBuiltIn)
    {
        AgreeToTerms();
        Addresses.UseServer(server.Address, isBuiltIn);
        this.OpenTeams();
        Expect("No team to join");
        Click("Search");
        // The polling belongs to the open Join tab: it rests on the Search tab and after the panel
        // is left.
        Assert.Equal(0, RequestsIn(seconds: 20));
        Click("Join");
        Assert.InRange(RequestsIn(seconds: 60), isBuiltIn ? 0 : 5, isBuiltIn ? 1 : 12);
        lea.Found("Bees");
        Assert.Equal(!isBuiltIn, TryStepUntil(static () => Sight.Shows("Bees"), 11));
        Click("back");
        Pass(1);
        Assert.Equal(0, RequestsIn(seconds: 20));
    }

    [Theory]
    [InlineData("Join", "the row")]
    [InlineData("Join", "the popup")]
    [InlineData("Search", "the row")]
    [InlineData("Search", "the popup")]
    public void A_team_that_has_ended_is_called_so_and_leaves_the_list_alone(string tab, string staysIn)
    {
        // The second team also matches "bee", so the final check can tell the removal of one row
        // from a list that was emptied or reloaded wrongly.
        var teamId = lea.Found("Bees");
        server.NewPlayer().Found("Beetles");
        this.OpenTeams().Click(tab);
        if (tab == "Search")
            Replace("bee\n");
        if (staysIn == "the popup")
        {
            Click("Bees");
            Expect("Team info");
        }
        // She is the only member, so her leaving ends the team while the game still shows it.
        lea.Leave(teamId);
        Click(staysIn == "the popup" ? "Join" : "Bees");
        // Only the popup's Join asks for a name first; a click on the row meets the missing team
        // at once.
        if (staysIn == "the popup")
            GiveName();
        Expect("This team no longer exists");
        Pass(1);
        Assert.Null(PopupManager.CurrentPopup);
        Assert.Equal(["Beetles"], Sight.Texts.Intersect(["Bees", "Beetles"]));
    }

    [Theory]
    [InlineData("Join", true, "This team is full", "50/50")]
    [InlineData("Search", true, "This team is full", "50/50")]
    [InlineData("Join", false, "You need more stars for this team!", "7")]
    public void A_refusal_stands_beside_what_it_speaks_of(string tab, bool isFull, string refusal, string reason)
    {
        var teamId = lea.Found("Bees");
        this.OpenTeams().Click(tab);
        if (tab == "Search")
            Replace("bee\n");
        Click("View");
        Expect("Team info");
        // The change comes after the popup was opened, so the game still believes that joining is
        // possible. The count starts at 1 for Lea, and 49 more players fill the team to 50.
        if (isFull)
            for (var members = 1; members < 50; members++)
                server.NewPlayer().Join(teamId);
        else
            lea.Post("/band/teams/update", new { teamId, type = "Open", requiredLevel = 7 });
        Click("Join");
        GiveName();
        Expect(refusal);
        Assert.Contains(reason, Sight.Texts);
        Click("close");
        Pass(1);
        // A refusal for fullness also brings the row behind the popup up to date; in the case of
        // the stars there is no such number to show.
        Assert.Equal(isFull, Sight.Shows("50/50"));
    }

    /// <summary>
    /// Being asked is kept by the row, not by an open popup: further clicks on it repeat the
    /// message and open nothing.
    /// </summary>
    [Fact]
    public void A_closed_team_is_asked_and_its_row_reads_pending_until_an_answer_that_was_not_told_is_found()
    {
        var teamId = lea.Found("Bees", isPrivate: true);
        this.OpenTeams().Click("View");
        Click("Join");
        GiveName();
        Expect("Your request is waiting for an answer");
        Assert.Contains("Pending", Sight.Texts);
        Pass(3);
        Click("Bees");
        Expect("Your request is waiting for an answer");
        Assert.Null(PopupManager.CurrentPopup);

        // Sets the rank without any chat line about it, so only the click on the row can discover
        // that the request was accepted.
        lea.SetRank(teamId, Me, "Member");
        Click("Bees");
        Expect("My team");
    }

    [Fact]
    public void A_closed_team_that_was_found_and_asked_stays_in_sight_until_the_player_has_a_team()
    {
        var teamId = lea.Found("Bees", isPrivate: true);
        this.OpenTeams().Click("Search");
        Replace("bee\n");
        Click("View");
        Click("Join");
        GiveName();
        Expect("Your request is waiting for an answer");
        Assert.Contains("Pending", Sight.Texts);

        lea.Post("/band/teams/members/refuseJoin", new { teamId, targetUserId = Me });
        Click("Bees");
        // Both conditions are needed: the popup must be open again, and the row behind it must
        // have gone from "Pending" back to "View" after the refusal.
        StepUntil(static () => PopupManager.CurrentPopup is not null && Sight.Texts.Contains("View")); // the row behind it
        Click("Join");
        Expect("Pending");

        lea.SetRank(teamId, Me, "Member");
        // Joining and being kicked out again clears the search, so the tab returns to its first
        // words instead of the old rows.
        Finish(Teams.UpdateMyInfoAsync());
        Expect("My team");
        lea.Kick(teamId, Me);
        Finish(Teams.UpdateMyInfoAsync());
        Expect("Find a team");
    }

    /// <summary>
    /// Three outcomes have to stay apart: too few letters, an answer without a match, and no answer
    /// at all.
    /// </summary>
    [Fact]
    public void A_search_needs_three_letters_and_tells_no_match_from_no_answer()
    {
        lea.Found("Bees", requiredLevel: 5);
        this.OpenTeams().Click("Search");
        Search("be", "At least three characters needed!");
        Search("wasp", "No Results!");
        Search("bee", "Bees");
        Click("View");
        Click("Join");
        GiveName();
        Expect("You need more stars for this team!");
        Click("close");
        Web.Refuse("/teams/list");
        Search("bee", "The network is unstable.");

        void Search(string text, string outcome)
        {
            Replace(text + "\n");
            Expect(outcome);
        }
    }

    [Fact]
    public void Who_joins_from_the_ranking_brings_their_stars()
    {
        var teamId = lea.Found("Bees", requiredLevel: 2, country: Leaderboard.BillboardHelper.Country);
        // Read before the stars are earned, so the difference is exactly what the player brings.
        // Two stars also just meet the team's required level.
        var before = Score();
        EarnStars(2);
        this.OpenRanking().Click("Teams");
        Click("Bees");
        Click("View team");
        Click("Join");
        GiveName();
        StepUntil(Teams.HasTeam);
        Assert.Equal(before + 2, Score());

        int Score() => (int)lea.ReadTeam(teamId).Json["team"]!["score"]!;
    }

    [Fact]
    public void A_leader_accepts_promotes_demotes_edits_and_kicks()
    {
        // The name holds markup, which must be shown as plain text. Choose finds the row by the
        // raw name and then demands the escaped form in a label that does read markup.
        const string name = "<b>Lea</color>";
        var teamId = FoundClosedTeam();
        lea.Join(teamId, name);
        using var chat = lea.OpenChat();
        chat.Enter(teamId);
        chat.Say(teamId, "wants to join", type: "j");
        Hear("Wants to join");
        Click("Accept");
        Hear("2/50");

        Click("icon_info");
        // Each line names the button, the answer to the question and the rank the server must
        // report afterwards. "No" and "Cancel" leave the rank as it was, and null stands for no
        // longer being in the team.
        Choose("Make co-leader", "No", "Member");
        Choose("Make co-leader", "Yes", "Co-Leader");
        Choose("Demote", "Yes", "Member");
        Choose("Kick", "Cancel", "Member");
        Choose("Kick", "Kick!", null);
        Assert.Single(Scenes.FindAll<TeamMemberListItem>());

        Click("Edit");
        Click("Type up");
        Click("Required stars up");
        Expect("You need 50 stars yourself");
        Click("Browse");
        Click("img_teamBadge_13");
        Click("OK");
        Click("Save");
        StepUntil(static () => PopupManager.CurrentPopup is TeamInfoPopup);
        Expect("Open");
        // Badge pictures count from 1 and the stored index from 0, so picture 13 is saved as "12".
        Assert.Equal("12", lea.ReadTeam(teamId).Json["team"]!["metaData"]!["badgeIndex"]!.ToString());

        void Choose(string action, string answer, string? rank)
        {
            Pass(0.5f);
            Click(Scenes.FindAll<TeamMemberListItem>()
                .Single(row => row.FindAllBelow<Label>().Exists(label => label.Text == name)));
            Click(action);
            Assert.Contains(Scenes.FindAll<Label>(), label => label.Markup && label.Text.Contains(Label.Escape(name)));
            Click(answer);
            Pass(0.5f);
            Assert.Equal(rank, lea.ReadRank());
        }
    }

    [Fact]
    public void A_member_who_was_promoted_sees_the_next_request_and_declines_it()
    {
        var (teamId, me, max) = (lea.Found("Bees", isPrivate: true), Account.TaloranHelper.UserId!, server.NewPlayer());
        using var leaderChat = lea.OpenChat();
        leaderChat.Enter(teamId);
        this.OpenTeams().Click("View");
        Click("Join");
        GiveName();
        Expect("Pending");
        Pass(0.2f);
        // Removes the player's own request from the log, so that the request seen later can only
        // be Max's.
        leaderChat.Emit("deleteChat", new { teamId, chatId = (string?)leaderChat.Next("chat")["_id"] });
        lea.SetRank(teamId, me, "Member");
        leaderChat.Say(teamId, "Ann is in", "s", "accept", me);
        Hear("Ann is in");
        Pass(0.5f);

        // The promotion comes without a chat line. The game has to know the new rank by the time
        // Max's request arrives, or there would be no Decline to click.
        lea.SetRank(teamId, me, "Co-Leader");
        max.Join(teamId);
        using var chat = max.OpenChat();
        chat.Enter(teamId);
        chat.Say(teamId, "may I?", type: "j");
        Hear("Max");
        Click("Decline");
        Pass(0.5f);
        // Declining reaches everyone: Max gets the result, the line is deleted for those in the
        // chat, and it is gone from the log as well.
        Assert.False((bool)chat.Next("joinPrivateTeamResult")["result"]!);
        chat.Next("deleteChat");
        Assert.Null(max.ReadRank());
        Assert.DoesNotContain("may I?", leaderChat.ReadLog(teamId));
    }

    [Fact]
    public void Open_requests_come_and_go_with_the_rank_while_the_chat_is_open()
    {
        var teamId = JoinLea();
        lea.Post("/band/teams/update", new { teamId, type = "Private", requiredLevel = 0 });
        server.NewPlayer().Join(teamId, "Max");
        // First waits until the request has arrived in the data, otherwise its absence from the
        // screen would prove nothing. A plain member receives it without being shown it.
        WaitInRealTime(static () => Teams.Chats.Exists(static line => line.Type == ChatType.JoinRequest));
        Pass(0.5f);
        Assert.False(Sight.Shows("Wants to join"));

        lea.SetRank(teamId, Me, "Co-Leader");
        Hear("Wants to join");
        lea.SetRank(teamId, Me, "Member");
        Hear("Wants to join", isShown: false);
    }

    [Theory]
    [InlineData("accepted", "/members/read", "Pending", "My team")]
    [InlineData("accepted", "/teams/read", "Pending", "My team")]
    [InlineData("declined", "/members/read", "Pending", "View")]
    [InlineData("promoted", "/teams/read", "My team", "Wants to join")]
    public void News_that_could_not_be_read_are_read_again_as_long_as_the_panel_is_open(
        string news, string lostCall, string before, string after)
    {
        var teamId = lea.Found("Bees", isPrivate: true);
        AsMe().Join(teamId, "Ann");
        if (news == "promoted")
            lea.SetRank(teamId, Me, "Member");
        // Leaves an open request in the team, so that a promotion has something to bring into
        // sight.
        server.NewPlayer().Join(teamId, "Tim");
        using var chat = lea.OpenChat();
        chat.Enter(teamId);
        this.OpenTeams();
        Hear(before);
        Pass(1);

        Web.Refuse(lostCall);
        var reads = Reads();
        if (news == "declined")
            lea.RefuseJoin(teamId, Me);
        else
            lea.SetRank(teamId, Me, news == "accepted" ? "Member" : "Co-Leader");
        if (news == "accepted")
            chat.Say(teamId, "Ann is in", "s", "accept", Me);
        else if (news == "declined")
            chat.Emit("joinPrivateTeamResult", new { teamId, requestUserId = Me, result = false });
        // Makes sure that the news did set off a reading and that the reading failed, before the
        // old state is expected to stay.
        WaitInRealTime(() => Reads() > reads);
        Pass(6);
        Assert.Equal((true, false), (Sight.Shows(before), Sight.Shows(after)));

        // Opening the ranking closes the team panel, and the repeated reading must pause with it.
        // The rule is still in force here, so the news remains unread until the panel is back.
        this.OpenRanking();
        reads = Reads();
        Pass(20);
        Assert.Equal(reads, Reads());
        this.OpenTeams();
        Pass(1);
        Web.ForgetRules();
        Hear(after);
        Pass(6); // the chat's log may bring a reading of its own
        reads = Reads();
        Pass(20);
        Assert.Equal(reads, Reads());

        int Reads() => Web.SentTo("/members/read").Count();
    }

    /// <summary>
    /// A failed reading must not pass for having no team, or the player could found or join a
    /// second one.
    /// </summary>
    [Fact]
    public void A_player_whose_team_cannot_be_read_is_offered_no_other()
    {
        AsMe().Found("Bees", "Ann");
        Web.Refuse("/teams/read");
        this.OpenTeams();
        Expect("No connection");
        Pass(6);
        Assert.False(Sight.Shows("Search"));

        Web.ForgetRules();
        Expect("My team");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_member_has_left_also_without_an_answer_and_waits_a_day(bool isCutOff)
    {
        AsMe().Found("Bees", "Ann");
        this.OpenTeams();
        Click("icon_info");
        Click("Leave");
        Pass(0.5f);
        // LoseAnswers lets the server carry out the leaving and drops only the reply. When cut
        // off, the game also cannot ask afterwards whether it is still a member.
        if (isCutOff)
            Web.Refuse("/band/teams/");
        Web.LoseAnswers("/members/delete");
        Click("Leave");
        Pass(1);
        Web.ForgetRules();
        Expect("No team to join");
        Assert.Equal((false, null), (CommonFunctions.IsAvailableJoin(), PopupManager.CurrentPopup));
        Assert.False(TryStepUntil(static () => Sight.Shows(Loss), 3));
    }

    [Fact]
    public void Whoever_could_not_leave_does_not_wait_a_day()
    {
        AsMe().Found("Bees", "Ann");
        this.OpenTeams();
        Click("icon_info");
        Click("Leave");
        Pass(0.5f);
        // Here the request is refused, so the player is still in the team and no day of waiting
        // may begin, unlike with a lost answer.
        Web.Refuse("/members/delete");
        Click("Leave");
        Expect("The network is unstable.");
        Assert.True(CommonFunctions.IsAvailableJoin());
    }

    [Fact]
    public void Whoever_has_spent_the_coins_before_their_team_was_seen_pays_for_it_once_they_have_as_many_again()
    {
        HaveCoins(150);
        this.OpenTeams().Click("Create");
        Replace("Bees");
        // The team is founded but the reply is lost, and the refused reading keeps the game from
        // finding out. The price is therefore still owed when the coins are spent.
        Web.LoseAnswers("/teams/create");
        Web.Refuse("/members/read");
        Click("found");
        GiveName();
        Expect("The network is unstable.");
        HaveCoins(149);
        Web.ForgetRules();
        Hear("Ann joined the guild!");
        Assert.Equal(149, Coins);

        Web.Refuse("/members/delete");
        Assert.False(Finish(Teams.LeaveTeamAsync()).IsSuccess);
        // Raises 149 coins to 151, enough for the debt. Two readings follow to show that it is
        // taken once, which leaves 1 coin, and that the joining is not announced again.
        Wallet.Gain(ItemIds.Coin, 2, "test");
        for (var reading = 0; reading < 2; reading++)
            Finish(Teams.UpdateMyInfoAsync());
        Pass(1);
        Expect("150 coins have been paid now.");
        Assert.Equal((1, 1), (Coins, Teams.Chats.Count));
    }

    [Theory]
    [InlineData(false, "My team")]
    [InlineData(true, "Pending")]
    public void Whoever_has_joined_is_told_no_failure_when_only_the_reading_after_it_fails(bool isPrivate, string outcome)
    {
        lea.Found("Bees", isPrivate: isPrivate);
        this.OpenTeams().Click("View");
        Click("Join");
        // Set between the two steps, because joining is sent only once the name is given; the
        // reading that follows is then the only call to fail.
        Web.Refuse("/members/read");
        GiveName();
        Expect(outcome);
        Assert.False(Sight.Shows("The network is unstable."));
        Web.ForgetRules();
        Pass(6);
        Expect(outcome);
    }

    [Fact]
    public void Stars_that_the_team_has_not_taken_are_sent_again_with_the_next_connection()
    {
        EarnStars(3);
        // The team starts with 7 while the player has 3 stars, so the score on the server shows
        // whether the update got through.
        var teamId = AsMe().Found(score: 7);
        Web.Refuse("/updateScore");
        this.OpenTeams();
        Hear("My team");
        Assert.Equal(7, Score());

        // Breaking the connection is what makes the game send its stars again; lifting the rule
        // alone is not relied on.
        server.Stop();
        Hear("No connection");
        Web.ForgetRules();
        server.Restart();
        StepUntil(static () => Sight.Shows("My team"), 60);
        Pass(0.5f);
        Assert.Equal(3, Score());

        int Score() => (int)lea.ReadTeam(teamId).Json["team"]!["score"]!;
    }

    [Fact]
    public void Who_edits_a_team_changes_only_what_they_have_touched()
    {
        // A value of the game's own in the team's metadata, which edits of other settings must
        // carry over untouched.
        var order = $"{Guid.NewGuid():N}";
        var teamId = JoinLea();
        lea.SetRank(teamId, Me, "Co-Leader");
        LeaEdits("Private", "Slow thinkers", 5);
        Click("icon_info");
        Click("Edit");
        Expect("Slow thinkers");
        // Lea saves while the edit popup still shows the older settings. Only the badge is touched
        // there, so her type, text and level must survive the save.
        LeaEdits("Open", "Warm tea", 0);
        Click("Browse");
        Click("img_teamBadge_13");
        Click("OK");
        Save();
        Assert.Equal(("Open", "Warm tea", 0, "12"), Settings());

        Click("Edit");
        // The other way round: now only the type is touched, and her badge 30 must not fall back
        // to the 12 that the popup was opened with.
        LeaEdits("Open", "Warm tea", 0, badgeIndex: "30");
        Click("Type up");
        Save();
        Assert.Equal(("Private", "Warm tea", 0, "30"), Settings());
        Assert.Equal(order, (string?)lea.ReadTeam(teamId).Json["team"]!["metaData"]!["R7NBand_Order"]);

        void LeaEdits(string type, string description, int requiredLevel, string badgeIndex = "0")
        {
            // The filler shrinks as the index grows, 918 characters for "0" and 917 for "30", so
            // the total length stays the same.
            var ballast = new string('x', 919 - badgeIndex.Length); // all that the server takes, to block the others' changes
            var metaData = new { badgeIndex, R7NBand_Order = order, ballast };
            lea.Post("/band/teams/update", new { teamId, type, description, requiredLevel, metaData });
        }

        void Save()
        {
            Click("Save");
            StepUntil(static () => PopupManager.CurrentPopup is TeamInfoPopup);
        }

        (string, string, int, string) Settings()
        {
            var team = lea.ReadTeam(teamId).Json["team"]!;
            return (
                (string)team["type"]!, (string)team["description"]!, (int)team["requiredLevel"]!,
                (string)team["metaData"]!["badgeIndex"]!);
        }
    }

    [Fact]
    public void A_player_who_is_kicked_out_keeps_no_popup_and_is_told_no_untruth()
    {
        var teamId = JoinLea();
        // Opens the question about leaving first, to see that the kick closes it together with the
        // popup beneath.
        Click("icon_info");
        Click("Leave");
        Expect("Are you sure?");
        using var chat = lea.OpenChat();
        chat.Enter(teamId);
        lea.Kick(teamId, Me);
        chat.Emit("kick", new { teamId, userId = Me });
        Hear("No team to join");
        Expect(Loss);
        StepUntil(static () => PopupManager.CurrentPopup is null);
    }

    [Fact]
    public void The_words_about_a_kick_wait_until_nothing_covers_them()
    {
        lea.Kick(JoinLea(), Me);
        // The words are held back by three covers in turn: the paused game, another alert and a
        // screen lock. The lock is taken before OK closes the alert, so there is no gap between
        // them.
        App.SetPaused(true);
        Finish(Teams.UpdateMyInfoAsync());
        Pass(5);
        Alerts.Show("Hello", "there").Forget();
        App.SetPaused(false);
        Pass(5);
        using (new ScreenLock())
        {
            Click("OK");
            Pass(5);
        }
        Expect(Loss);
    }

    [Theory]
    [InlineData("a kick", true)]
    [InlineData("a kick, and the game is killed before the words", true)]
    [InlineData("leaving", false)]
    [InlineData("a refusal", false)]
    [InlineData("nothing", false)]
    public void Whoever_has_lost_their_team_while_the_game_was_closed_is_told_once(string by, bool isTold)
    {
        Restart();
        var teamId = lea.Found("Bees", isPrivate: by == "a refusal");
        this.OpenTeams().Click("View");
        Click("Join");
        GiveName();
        Expect(by == "a refusal" ? "Pending" : "My team");
        if (by == "leaving")
            Assert.True(Finish(Teams.LeaveTeamAsync()).IsSuccess);
        Restart();
        if (by == "a refusal")
            lea.RefuseJoin(teamId, Me);
        else if (by.StartsWith("a kick", StringComparison.Ordinal))
            lea.Kick(teamId, Me);
        // Opens the panel under a lock, so the loss can be noticed but not told, and then
        // restarts. In the case of the kick the words must still be owed afterwards; the other
        // cases must not make up a loss from it.
        if (by != "a kick")
        {
            using (new ScreenLock())
            {
                this.OpenTeams();
                Pass(3);
            }
            Restart();
        }

        this.OpenTeams();
        Assert.Equal(isTold, TryStepUntil(static () => Sight.Shows(Loss), 3));
        Assert.Equal(by == "nothing", Sight.Shows("My team"));
        // One more start proves that having told it is remembered on the disk.
        Restart();
        this.OpenTeams();
        Assert.False(TryStepUntil(static () => Sight.Shows(Loss), 3));
    }

    [Theory]
    [InlineData("a line")]
    [InlineData("a button")]
    [InlineData("the farewell")]
    public void Whoever_has_left_in_another_game_learns_it_here_by(string what)
    {
        // The second client uses the same account, so the membership ends without the panel's
        // doing. A refused line, a refused leaving or the farewell in the chat must each bring
        // back the search.
        var teamId = JoinLea();
        using var otherGame = AsMe().OpenChat();
        otherGame.Enter(teamId);
        if (what != "a line")
            Click("icon_info");
        AsMe().Leave(teamId);
        if (what == "the farewell")
            otherGame.Say(teamId, "Ann has left the guild!", "s", "leave");
        else if (what == "a button")
        {
            Click("Leave");
            Pass(0.5f);
            Click("Leave");
        }
        else
        {
            Click("Write a message");
            Type("hello?\n");
        }
        Hear("Search");
        StepUntil(static () => PopupManager.CurrentPopup is null);
    }

    [Fact]
    public void Whoever_leaves_says_farewell_and_is_told_nothing_also_when_a_refresh_overtakes_the_answer()
    {
        var teamId = JoinLea();
        using var chat = lea.OpenChat();
        chat.Enter(teamId);
        Click("icon_info");
        Click("Leave");
        Pass(0.5f);
        // Holds the answer back while the leaving really happens through the second client. The
        // refresh then finds no team before the game's own request is answered, which must not be
        // taken for a kick.
        Web.KeepSilent("/members/delete");
        Click("Leave");
        Pass(0.5f);
        AsMe().Leave(teamId);
        Finish(Teams.UpdateMyInfoAsync());
        Web.SentTo("/members/delete").Last().Finish(ScriptedWeb.Reply("""{"result":"success"}"""));

        Assert.False(TryStepUntil(static () => Sight.Shows(Loss), 3));
        Assert.Equal("Ann has left the guild!", (string?)chat.Next("chat")["context"]);
    }

    [Fact]
    public void A_line_that_was_begun_before_the_computer_slept_is_finished_after_it_and_heard_once_and_never_called_lost()
    {
        JoinLea();
        Click("Write a message");
        Type("good mor");
        // Eight hours pass in the middle of a line. The half that was typed must survive the new
        // connection that sending it needs.
        Time.Advance(8 * 3600);
        Type("ning\nslept well?\n");
        Hear("slept well?");
        // The first line is the one about joining and is skipped. Two dialed connections mean one
        // before the sleep and just one after it.
        Assert.Equal(["good morning", "slept well?"], Teams.Chats.Select(static line => line.Message).Skip(1));
        Assert.Equal(2, Chat.Dialed.Count);

        Time.Advance(8 * 3600);
        Assert.False(TryStepUntil(static () => Sight.Shows(TeamCalls.UnstableText), 3));
    }

    [Fact]
    public void Lines_from_when_the_servers_clock_was_ahead_stay_above_newer_ones()
    {
        var teamId = JoinLea();
        using var chat = lea.OpenChat();
        chat.Enter(teamId);
        Time.Ahead = TimeSpan.FromHours(2);
        chat.Say(teamId, "from the future");
        Hear("from the future");
        // With the clock set back, the newer line carries the earlier time, so sorting by time
        // alone would put it above the older one.
        Time.Ahead = default;
        Click("Write a message");
        Type("from today\n");
        Hear("from today");

        Assert.True(Sight.PointOf("from the future").Y > Sight.PointOf("from today").Y);
    }

    [Fact]
    public void A_request_of_somebody_who_has_joined_elsewhere_is_put_away()
    {
        // Lea's request stays in the chat when she founds a team of her own, so Accept meets a
        // player who is no longer free.
        lea.Join(FoundClosedTeam(), "Lea");
        Hear("Wants to join");
        lea.Found("Wasps");
        Click("Accept");
        Expect("This user already joined another team.");
        Pass(0.5f);
        Assert.False(Sight.Shows("Wants to join"));
    }

    [Fact]
    public void Without_the_server_the_panel_says_so_can_be_left_and_comes_back_by_itself()
    {
        FoundClosedTeam();
        server.Stop();
        Hear("No connection");
        Assert.False(Sight.Shows("Write a message"));

        server.Restart();
        StepUntil(() => Sight.Shows("Ann joined the guild!"), 60);
        // The log is read again after the reconnection, and lines already known must not appear
        // twice.
        Assert.Single(Sight.Texts, static text => text.Contains("Ann joined the guild!"));
        Assert.False(Sight.Shows("No connection"));

        server.Stop();
        Hear("No connection");
        Click("back");
        StepUntil(static () => SceneBridge.CurrentSceneName() == Flow.Director.TitlePage);
    }

    [Theory]
    [InlineData(false, "If this stays, close the game and start it again.")]
    [InlineData(true, "No team to join")]
    public void Who_opens_the_panel_before_the_login_has_ended_sees_how_it_ends(bool well, string outcome)
    {
        // Taken before the kill, because the login further down needs the same user and password.
        var account = Account.TaloranHelper.Info!;
        Kill(Device.DataFolder);
        Web.KeepSilent("/auth/Login");
        // StartGame would wait here without end, since it needs the login that is being held back.
        StartSetups();
        this.OpenTeams();
        Expect("Loading...");
        Assert.False(Sight.Shows("No connection"));

        if (well)
        {
            // Lets the server answer a real login of the same account, and passes that text on as
            // the reply to the game's waiting request.
            var answer = new BareClient(server.Address) { UserId = account.userId, Password = account.password }.Login();
            Web.SentTo("/auth/Login").Last().Finish(ScriptedWeb.Reply(answer.Text));
        }
        Expect(outcome);
    }

    /// <summary>
    /// Returns only when the account and the wallet can be used, which Me and HaveCoins depend on.
    /// </summary>
    void StartGame()
    {
        StartPlatform();
        StepUntil(static () => Account.TaloranHelper.IsReady && Wallet.IsValid());
        Controllers.Publish(AgeCheckResult.Adult());
    }

    /// <summary>Only from the first time on is there anything on the disk.</summary>
    void Restart()
    {
        Kill(Device.DataFolder);
        StartGame();
    }

    /// <summary>
    /// Founds the team through the screens, so the player leads it; "Type down" closes it, which
    /// makes others ask before they join. Needs a player who has no name yet.
    /// </summary>
    string FoundClosedTeam()
    {
        HaveCoins(150);
        this.OpenTeams().Click("Create");
        Click("Type down");
        Replace("Bees");
        Click("found");
        GiveName();
        Hear("Ann joined the guild!");
        return Teams.TeamData.UId!;
    }

    /// <returns>The id of the team that Lea leads, and that the panel shows now.</returns>
    string JoinLea()
    {
        var teamId = lea.Found("Bees");
        this.OpenTeams().Click("View");
        Click("Join");
        GiveName();
        Hear("Ann joined the guild!");
        Pass(0.5f);
        return teamId;
    }

    /// <summary>
    /// A second session of the player in the game, sharing the access token, so what it does on the
    /// server happens to that player without the game knowing.
    /// </summary>
    BareClient AsMe() => new(server.Address) { UserId = Me, Token = Account.TaloranHelper.AccessToken! };

    /// <summary>
    /// Clears the first levels of the first package that is not a daily one, each worth a star.
    /// Counting starts at the beginning each time, so a second call with the same count adds
    /// nothing.
    /// </summary>
    static void EarnStars(int count)
    {
        foreach (var level in DataContainer.Data.packages.First(static package => !package.isDaily).levels[..count])
            level.record.isClear = true;
    }

    /// <summary>
    /// Empties the wallet first, so the result is exactly this count whatever was there before.
    /// </summary>
    static void HaveCoins(int count)
    {
        Wallet.Use(ItemIds.Coin, Coins, "test");
        Wallet.Gain(ItemIds.Coin, count, "test");
    }

    /// <summary>
    /// Counts only requests for the list, by comparing the total before and after the time has
    /// passed.
    /// </summary>
    int RequestsIn(int seconds)
    {
        var before = Web.SentTo("/teams/list").Count();
        Pass(seconds);
        return Web.SentTo("/teams/list").Count() - before;
    }

    void Found(string name, string outcome)
    {
        Replace(name);
        Click("found");
        Expect(outcome);
    }

    /// <summary>The text of the first box in view.</summary>
    void Replace(string text)
    {
        // Gives a popup or tab that has just opened time to settle before its box is looked up.
        // Selecting everything makes the new text take the place of the old, and a line break at
        // its end submits it.
        Pass(0.5f);
        Click(Scenes.FindAll<TextBox>()[0]);
        PressKey(Key.LeftControl, Key.A);
        Type(text);
    }

    /// <summary>
    /// Answers the question for a name that a nameless player gets before founding or joining; the
    /// line break confirms it, and only then does the request go out.
    /// </summary>
    void GiveName()
    {
        Click("Type a name");
        Type("Ann\n");
    }

    /// <summary>
    /// Suits words that are to appear. That something stays away needs a Pass and a look at Sight
    /// instead.
    /// </summary>
    void Expect(string words) => StepUntil(() => Sight.Shows(words));

    /// <summary>For what comes through the chat's socket.</summary>
    void Hear(string words, bool isShown = true) => WaitInRealTime(() =>
    {
        Pass(0.05f);
        return Sight.Shows(words) == isShown;
    });
}
