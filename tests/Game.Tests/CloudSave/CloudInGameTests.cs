/*
 * Plays the whole game against a test server that is slow, refuses, stops or holds another
 * device's progress, and checks what the player is asked and what is saved. Most tests prepare
 * accounts with NewPlayerAhead or CodeOf, call Start, and then click through the pages. Conflicts
 * are put to the player on the title page, so tests return there with VisitTitleAgain to be asked
 * again. Requests are held or failed by rules on Web, which last until ForgetRules. What reached
 * the server is read back by a post from a device called "onlooker".
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Net;

namespace Cellora.Game.Tests;

/// <summary>The whole game from its start, for a player who has a cloud save.</summary>
public sealed class CloudInGameTests : GameTest
{
    const string Question = "Choose your progress";

    /// <summary>
    /// The clock begins an hour before midnight, and other tests build on that: two more hours lead
    /// into the next day, and the stamps written into copies are those of today.
    /// </summary>
    public CloudInGameTests() => Time.Set(new DateTime(2027, 9, 15, 23, 0, 0)); // no season has news for the title page

    [Theory]
    [InlineData("off")]
    [InlineData("refusing")]
    [InlineData("silent")]
    [InlineData("silent after the login")]
    public void A_level_is_played_whatever_the_server_does(string server)
    {
        Addresses.UseServer(server == "off" ? Addresses.Off : "https://server.test");
        if (server == "refusing")
            Web.Refuse("server.test");
        else
            Web.KeepSilent("server.test");
        // The host as a whole stays silent, and this rule answers the login alone, so that the
        // first silence meets the requests behind it.
        if (server == "silent after the login")
            Web.Answer("/account", """{"result":"success","accessToken":"token"}""");
        Start(new("player", "password"));
        StepUntil(static () => !ScreenMultiLock.IsLock, seconds: 15.1f); // one time-out, and no more

        ClearFirstLevel();

        Assert.Equal(1, DataContainer.Data.StarCount());
        // With the server off, the game must not send a single request. In the other cases it has
        // to have tried.
        Assert.Equal(server == "off", Web.Sent.Count == 0);
    }

    [Fact]
    public void A_server_that_comes_after_the_game_is_found_from_the_team_panel()
    {
        // The data must outlive the stop, since the account is made before the game starts and is
        // needed after the restart.
        var server = StartServer(keepsData: true);
        Addresses.UseServer(server.Address);
        AgreeToTerms();
        var other = NewPlayerAhead(server);
        server.Stop();
        Start(new(other.UserId, other.Password));
        Click("Team");
        StepUntil(static () => Sight.Shows("The game keeps trying to connect."));

        server.Restart();
        StepUntil(static () => Sight.Shows("No team to join"), seconds: 10);
        // The connection is back, but the question about the copies has to wait until the player
        // leaves the panel.
        Assert.False(Sight.Shows(Question));
        Click("back");
        StepUntil(static () => Sight.Shows(Question));
    }

    /// <summary>A whole evening, in which the player leaves the team panel open.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_server_that_stays_away_costs_a_question_now_and_then_and_nothing_else(bool isSilent)
    {
        HearWarnings();
        Addresses.UseServer("https://server.test");
        AgreeToTerms();
        if (isSilent)
            Web.KeepSilent("server.test");
        else
            Web.Refuse("server.test");
        Start(new("player", "password"));
        StepUntil(static () => !ScreenMultiLock.IsLock && TaloranHelper.IsInitFinished);
        Click("Team");
        Pass(20);
        // One warning must name the reason, and after the lists are cleared the next two minutes
        // must bring none.
        Assert.Single(Warnings, line => line.Contains($"can't be reached: {(isSilent ? "timeout" : "Connection refused")}"));
        Web.Sent.Clear();
        Console.Clear();

        // The game must stay usable in every frame, with no lock and no alert, and not merely at
        // the end.
        for (var seconds = 0f; seconds < 120; seconds += Clock.LongestFrame)
        {
            Step(Clock.LongestFrame);
            Assert.False(ScreenLock.IsAnyHeld || Alerts.IsOpen);
        }

        var requests = Web.Sent.Where(static request => !request.Url.EndsWith("time.php", StringComparison.Ordinal)).ToList();
        // Over 120 seconds, 5 to 24 requests mean one every 5 to 24 seconds on average: often
        // enough to find the server again, and not a flood. All of them have to be HEAD requests,
        // so no login or save is tried blindly.
        Assert.InRange(requests.Count, 5, 24);
        Assert.All(requests, static request => Assert.Equal(HttpMethod.Head, request.Method));
        Assert.Empty(Warnings);
    }

    /// <summary>
    /// A held login is let go while the player is in a level. Nothing may interrupt the level, and
    /// the title page then asks what the login has brought up: a conflict, or a new account if the
    /// password is wrong. With isFirst the held login is the one from the start, otherwise it comes
    /// from a second visit to the title page.
    /// </summary>
    [Theory]
    [InlineData("", Question, true)]
    [InlineData("", Question)]
    [InlineData("damaged", "Begin a new account")]
    public void A_login_that_ends_in_the_middle_of_a_level_waits_with_everything_for_the_title_page(
        string damage, string question, bool isFirst = false)
    {
        var server = StartServer(keepsData: true);
        Addresses.UseServer(server.Address);
        AgreeToTerms();
        var other = NewPlayerAhead(server);
        if (isFirst)
            Web.KeepSilent("/account");
        server.Stop();
        Start(new(other.UserId, other.Password + damage));
        // For a later login, the first one has already met the stopped server, and only the next
        // visit's request is held.
        Web.KeepSilent("/account");
        if (!isFirst)
            VisitTitleAgain();
        var probe = Web.SentTo("/account").Last();
        OpenFirstLevel();

        server.Restart();
        Web.ForgetRules();
        // The empty answer tells the game that the server is there, and the login goes on against
        // the restarted server.
        probe.Finish(ScriptedWeb.Reply(""));
        for (var frames = 0; frames < 300; frames++)
        {
            Step();
            Assert.False(ScreenLock.IsAnyHeld || Alerts.IsOpen || PopupManager.CurrentPopup is not null);
        }
        // The damaged password can't log in, so the game must not count as ready there.
        Assert.Equal(damage == "", TaloranHelper.IsReady);
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(() => Sight.Shows(question));
    }

    /// <summary>Many players never come back to the title page before they close the game.</summary>
    [Fact]
    public void What_is_won_in_a_level_that_was_begun_before_a_slow_login_reaches_the_server()
    {
        var server = StartServer();
        var player = server.NewPlayer();
        Web.KeepSilent("/account");
        Start(new(player.UserId, player.Password));
        var probe = Web.SentTo("/account").Last();
        // The level is opened while the login is still held, so the board exists before the first
        // sync has begun.
        OpenFirstLevel();
        Web.ForgetRules();
        probe.Finish(ScriptedWeb.Reply(""));
        StepUntil(static () => ImprintaHelper.IsSyncInitialized);
        Assert.False(ScreenLock.IsAnyHeld);

        this.Solve(Play.PlaySceneHandler.Instance!.Board);
        Click("Next");
        App.End();

        var saved = player.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" }).Text;
        // The save is JSON text inside a JSON answer, so its quotes come escaped and the backslash
        // belongs to what is searched for.
        Assert.Contains("""clearCount\":1""", saved, StringComparison.Ordinal);
    }

    [Fact]
    public void A_conflict_at_the_start_can_be_put_off_and_is_asked_again_on_the_title_page()
    {
        StartWithChoice();
        Click("close");
        ClearFirstLevel();
        // While the conflict is open, nothing may be uploaded, or the level just won would
        // overwrite part of the copy that the player has yet to choose.
        Assert.Empty(Web.SentTo("/UpdateData"));

        SceneBridge.ChangeTo(Director.TitlePage);
        Click("Keep server");
        Click("Confirm");
        StepUntil(static () => ImprintaHelper.IsInStep);
        // These are the figures of SaveAhead. The star won in the meantime belongs to the copy
        // that was given up.
        Assert.Equal((8, 700), (DataContainer.Data.StarCount(), Store.Wallet.GetItemCount(Store.ItemIds.Coin)));
    }

    [Fact]
    public void A_gift_that_waits_while_the_servers_copy_is_taken_reaches_the_server_too()
    {
        var other = StartWithChoice();
        // The gift is won before the server's copy is taken and collected after it, so its coins
        // must be added to the new balance: 700 from the copy and 15 from the gift make 715.
        var gift = Quests.DailyReward.Won(Quests.DailyClearPopupHandler.Zone.STORE_REWARD);
        KeepServer();
        gift.Take(twice: false);
        Pass(1);

        Assert.Equal(715, Store.Wallet.GetItemCount(Store.ItemIds.Coin));
        Assert.Contains("""\"coin\",715""", other.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" }).Text);
    }

    [Fact]
    public void A_question_that_comes_as_the_player_connects_can_be_answered_and_the_code_is_made()
    {
        // The comparison is held until the player is in the connect panel, so the question comes
        // up over it.
        var letAnswerCome = StartComparison();
        Click("Settings");
        Click("Connect");
        letAnswerCome();

        Click("Keep server");
        Click("Confirm");
        Click("Sync code");
        Click("Make a new code");
        StepUntil(static () => Sight.Shows("Your sync code"));
    }

    [Theory]
    [InlineData("close", 502, "Connection Failed.")]
    [InlineData("Keep server", 503, "The server is under maintenance.")]
    public void Whoever_is_asked_while_they_connect_hears_once_that_it_failed(string answer, int status, string notice)
    {
        var letAnswerCome = StartComparison();
        Click("Settings");
        Click("Connect");
        Click("Sync code");
        Click("Make a new code");
        letAnswerCome();
        StepUntil(static () => Sight.Shows(Question));
        // The failure starts when the question is already there, so it hits what follows the
        // player's answer and not the comparison.
        Web.Answer("/", "", status);
        Click(answer);
        if (answer != "close")
            Click("Confirm");

        StepUntil(() => Sight.Shows(notice));
        Click("OK");
        Pass(2);
        // After one OK no second alert and no popup may be left, although both the sync and the
        // making of the code have failed.
        Assert.Equal((false, null), (Alerts.IsOpen, PopupManager.CurrentPopup));
    }

    /// <summary>
    /// The start's conflict was put off, so entering another account's code first brings up the
    /// question about the player's own copy. When that choice fails, the player hears it once and
    /// is back at the connect panel.
    /// </summary>
    [Fact]
    public void Whoever_enters_a_code_first_chooses_for_their_own_account_and_hears_once_that_it_failed()
    {
        var server = StartServer();
        StartWithChoice(server);
        Click("close");
        Click("Settings");
        Click("Connect");
        Click("Sync code");
        Click("Enter a code");
        Type(CodeOf(NewPlayerAhead(server)) + "\n");
        Click("Keep server");
        Web.Answer("/", "", 503);
        Click("Confirm");

        StepUntil(static () => Sight.Shows("The server is under maintenance."));
        Click("OK");
        Pass(2);
        Assert.Equal((false, true), (Alerts.IsOpen, PopupManager.CurrentPopup is Settings.DataSyncConnectPopupHandler));
    }

    /// <summary>Or they would play on with the progress that they have given up.</summary>
    [Theory]
    [InlineData("Keep server", 502, "Loading failed.")]
    [InlineData("Keep device", 502, "Saving failed.")]
    [InlineData("Keep server", 503, "The server is under maintenance.")]
    public void Whoever_chooses_while_the_server_goes_hears_it_once_and_is_asked_again(string choice, int status, string notice)
    {
        StartWithChoice();
        Click("close");
        VisitTitleAgain();
        Click(choice);
        // Set between the choice and its confirmation, so that the requests behind Confirm are the
        // first to fail.
        Web.Answer("/", "", status);
        Click("Confirm");

        StepUntil(() => Sight.Shows(notice));
        Web.ForgetRules();
        Click("OK");
        Pass(2);
        Assert.Equal((false, null), (Alerts.IsOpen, PopupManager.CurrentPopup));

        // The clock moves on by the request helper's default waiting time, so that a pause after
        // the failure is over before the next visit.
        Time.Advance(WebRequestHelper.DEFAULT_RETRY_AFTER_SEC);
        VisitTitleAgain();
        Click(choice);
        Click("Confirm");
        StepUntil(static () => ImprintaHelper.IsInStep);
    }

    /// <summary>
    /// The stored code leads to another account than the one that logs in. The start can't settle
    /// this, because the lookup is refused or because the player leaves the title page too soon.
    /// The account must stay as it is until a later visit asks, and a question that was closed is
    /// not repeated at the next visit.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_the_code_leads_is_asked_again_on_the_title_page_if_the_start_has_not_settled_it(bool isRefused)
    {
        var server = StartServer();
        var (own, other) = (server.NewPlayer(), NewPlayerAhead(server));
        SignIn(CodeOf(other));
        if (isRefused)
            Web.Answer("/GetSocialId", "", 502);
        Start(new(own.UserId, own.Password));
        if (!isRefused)
            SceneBridge.ChangeTo("PackageScene", false); // faster than the question
        StepUntil(static () => ImprintaHelper.IsInStep || Sight.Shows("Basic"));
        Pass(20);
        Assert.Equal(own.UserId, TaloranHelper.UserId);

        Web.ForgetRules();
        VisitTitleAgain();
        StepUntil(static () => Sight.Shows("belongs to another account"));
        Click("close");
        VisitTitleAgain();
        Pass(3);
        Assert.False(Sight.Shows("belongs to another account"));
    }

    /// <summary>
    /// While the game is open, either another device saves to the same account or the sync code
    /// passes to another account. Pressing Play reveals it, and the title page then asks the
    /// matching question. Keeping the server's copy changes the account only in the second case.
    /// </summary>
    [Theory]
    [InlineData(false, "Choose your progress")]
    [InlineData(true, "belongs to another account")]
    public void A_game_left_open_while_another_took_its_place_goes_on_from_the_title_page(bool hasCodeLeft, string question)
    {
        var server = StartServer();
        var (own, other) = (server.NewPlayer(), NewPlayerAhead(server));
        var code = CodeOf(own);
        SignIn(code);
        Start(new(own.UserId, own.Password));
        StepUntil(static () => ImprintaHelper.IsInStep);
        // The linking names the account that has held the code so far, which passes the code on to
        // the other player.
        if (hasCodeLeft)
            LinkCode(other, code, previousId: own.UserId);
        else
            SaveAhead(own);

        Click("Play");
        StepUntil(static () => Sight.Shows("Going on in your other copy"));
        Click("OK");
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(() => Sight.Shows(question));
        Click("Keep server");
        Click("Confirm");

        StepUntil(static () => ImprintaHelper.IsInStep);
        Assert.Equal((hasCodeLeft ? other.UserId : own.UserId, 8), (TaloranHelper.UserId, DataContainer.Data.StarCount()));
    }

    /// <summary>
    /// The player has only looked at the day's puzzles in another game, a newer one with one more quest. That one would hear of a new
    /// stamp in turn, and so on all day.
    /// </summary>
    [Theory]
    [InlineData(5, """{"isLocked":true}""", true)]
    [InlineData(0, """{"isLocked":true}""", false)] // open here
    [InlineData(5, "null", false)] // can't be read
    [InlineData(900, "null", false)] // nor by the newer game that has this package
    public void A_copy_that_is_like_our_own_is_taken_with_its_stamp_unless_a_piece_of_it_is_missing(
        int index, string package, bool isTaken)
    {
        var own = StartServer().NewPlayer();
        SignIn(CodeOf(own));
        Start(new(own.UserId, own.Password));
        StepUntil(static () => ImprintaHelper.IsInStep);
        // The other device's copy is made from the game's own, so that it differs in nothing but
        // the day's badge, one more quest and the package under test.
        var copy = ImprintaHelper.SerializeAllClientData()!;
        var look = copy[SnapshotKeys.UserGame].Replace("\"dailyNotiBadge\":\"\"", "\"dailyNotiBadge\":\"2027-09-15\"");
        var quests = copy[SnapshotKeys.Quests]
            .Replace("}],", """},{"isClear":false,"isRecive":false,"isClearAnimation":false,"isNew":true}],""");
        // The field ownStamps holds the game's present stamp and the new one, "look", so the copy
        // appears as a successor of the state that the game knows.
        Assert.True(own.PostForm("/save/UpdateData",
            ("deviceId", "other"), ("maps[usergamedata]", look), ("maps[questdata]", quests),
            ($"maps[packageleveldata@{index}]", package), ("ownStamps", $"{ImprintaHelper.LastUpdatedAt} look")).IsSuccess);

        Click("Play");
        StepUntil(static () => Sight.Shows("Going on in your other copy"));
        Click("OK");
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(static () => ImprintaHelper.IsInStep || Sight.Shows(Question));
        Pass(2); // the title page sends the quests

        // A copy that is taken shows in two places, the stamp and the badge. The question must
        // stay away in every case, including those where the copy is not taken.
        Assert.Equal((isTaken, isTaken, false),
            (ImprintaHelper.LastUpdatedAt == "look", Preferences.GetText("DailyNotiBadge") != "", Sight.Shows(Question)));
        // Progress must still be saved afterwards, and the package that couldn't be read must not
        // be left on the server as "null".
        ClearFirstLevel();
        var saved = own.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" }).Text;
        Assert.Contains("""clearCount\":1""", saved);
        Assert.DoesNotContain("\"null\"", saved);
    }

    [Fact]
    public void Whoever_hears_in_the_shop_of_another_game_is_asked_once_when_they_close_it()
    {
        var own = StartServer().NewPlayer();
        SignIn(CodeOf(own));
        Start(new(own.UserId, own.Password));
        StepUntil(static () => ImprintaHelper.IsInStep);
        SaveAhead(own);

        Click("Shop");
        // The upload makes the game hear of the other device while the shop is open. The question
        // waits until the shop closes, and once it is put off it stays away.
        ImprintaHelper.UploadClientData(SnapshotKeys.Wallet);
        StepUntil(static () => Sight.Shows("Going on in your other copy"));
        Click("OK");
        Click("close");
        StepUntil(static () => Sight.Shows(Question));
        Click("close");
        Pass(5);
        Assert.False(Sight.Shows(Question));
    }

    /// <summary>
    /// Two matters are open: the player's own copy differs from the server's, and the code leads to
    /// another account. The first is asked once at each visit for as long as it is put off, and the
    /// second comes up only after it is settled.
    /// </summary>
    [Fact]
    public void Whoever_puts_their_own_copy_off_on_the_way_to_another_account_is_asked_again_at_the_next_visit_only()
    {
        var server = StartServer();
        var (own, other) = (NewPlayerAhead(server), NewPlayerAhead(server));
        SignIn(CodeOf(other));
        Start(new(own.UserId, own.Password));
        for (var visit = 0; visit < 2; visit++)
        {
            StepUntil(static () => Sight.Shows(Question));
            Click("close");
            Pass(5);
            Assert.Null(PopupManager.CurrentPopup);
            VisitTitleAgain();
        }
        Click("Keep server");
        Click("Confirm");
        StepUntil(static () => Sight.Shows("belongs to another account"));
    }

    [Fact]
    public void A_server_that_refuses_each_comparison_is_asked_twice_in_a_visit_and_not_all_evening()
    {
        var player = StartServer().NewPlayer();
        Web.Answer("/LoadDataIfNotEqual", "", 502);
        Start(new(player.UserId, player.Password));
        Pass(20);
        // Twenty seconds on the title page allow the first comparison and one more try.
        Assert.Equal(2, Web.SentTo("/LoadDataIfNotEqual").Count());
    }

    [Fact]
    public void Whoever_comes_to_the_title_page_twice_before_a_slow_server_answers_is_asked_once()
    {
        const string question = "Choose your progress";
        var server = StartServer();
        var own = server.NewPlayer();
        Start(new(own.UserId, own.Password));
        StepUntil(static () => ImprintaHelper.IsInStep);
        SaveAhead(own);
        Click("Play");
        StepUntil(static () => Sight.Shows("Going on in your other copy"));
        Click("OK");
        Web.Sent.Clear();
        Web.KeepSilent("/account");
        VisitTitleAgain();
        VisitTitleAgain();
        // Both visits wait for the same silent server, long enough for a further request to go out
        // if the second visit were to make one.
        Pass(5.5f);
        Web.ForgetRules();

        // The loop steps the game, which can send new requests, so it walks a copy of the list.
        foreach (var probe in Web.SentTo("/account").ToList())
        {
            probe.Finish(ScriptedWeb.Reply(""));
            StepUntil(static () => Sight.Shows(question));
            Click("close");
        }
        Pass(2);
        Assert.False(Sight.Shows(question));
        // However many visits were waiting, one login must follow.
        Assert.Single(Web.SentTo("/Login"));
    }

    /// <summary>Only one of the two games knows of "No ads", so they have different words for the same progress.</summary>
    [Theory]
    [InlineData("desk")]
    [InlineData("sofa")]
    public void A_player_who_keeps_the_servers_copy_is_asked_once_and_never_again(string buyer)
    {
        var server = StartServer(keepsData: true);
        var (first, second) = (server.NewPlayer(), server.NewPlayer());
        // The first player begins at the desk and the second on the sofa. The sofa then takes over
        // the first account by its code, and from there on both computers play the same account.
        StartAt("desk", first);
        StepUntil(static () => ImprintaHelper.IsInStep);
        if (buyer == "desk")
            BuyNoAds();
        StartAt("sofa", second);
        if (buyer == "sofa")
            BuyNoAds();
        Click("Settings");
        Click("Connect");
        Click("Sync code");
        Click("Enter a code");
        Type(CodeOf(first) + "\n");
        KeepServer();
        Click("OK");

        // Each round ends the game that is running and opens the next computer: first from the
        // sofa to the desk, then back. Neither may see a conflict in words that merely differ.
        foreach (var computer in new[] { "desk", "sofa" })
        {
            Click("Play");
            App.End();
            StartAt(computer, first);
            StepUntil(static () => ImprintaHelper.IsInStep || Sight.Shows(Question));
            Assert.False(Sight.Shows(Question));
        }

        // The star is uploaded as the game ends and its answer is lost, so the next start on the
        // sofa has to recognise its own upload.
        OpenFirstLevel();
        this.Solve(Play.PlaySceneHandler.Instance!.Board);
        App.End(); // nobody hears what the server says to that star
        StartAt("sofa", first);
        StepUntil(static () => ImprintaHelper.IsInStep || Sight.Shows(Question));
        Assert.False(Sight.Shows(Question));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_brain_puzzle_counts_for_its_day_in_both_games_of_the_player(bool endsAfterMidnight, int countOfToday)
    {
        var player = StartServer(keepsData: true).NewPlayer();
        StartAt("desk", player);
        Click("Daily");
        Click("Brain");
        AwaitBoard();
        if (endsAfterMidnight)
            Time.Advance(2 * TimeSpan.SecondsPerHour);
        this.Solve(Play.PlaySceneHandler.Instance!.Board);
        // The puzzle counts for the day on which it was opened, also when it is solved after
        // midnight. Today's count is then 0, as the cases expect.
        Assert.Equal(1, Director.GetAheadCount(Director.BrainPrefix, new(2027, 9, 15)));
        Pass(1);

        StartAt("sofa", player);
        KeepServer();
        Assert.Equal(countOfToday, Director.TodayBrainAheadCount);
        // The new star puts the sofa ahead of the desk, so the desk has to take the server's copy,
        // and the day's count must survive that as well.
        ClearFirstLevel();

        StartAt("desk", player);
        KeepServer();
        Assert.Equal((1, countOfToday), (DataContainer.Data.StarCount(), Director.TodayBrainAheadCount));
    }

    /// <summary>
    /// The stored account is unknown to the server, so the game offers to enter a code. That code
    /// leads to another player's account, whose progress is taken over.
    /// </summary>
    [Fact]
    public void After_a_reset_of_the_server_a_code_brings_another_games_progress()
    {
        var server = StartServer();
        Addresses.UseServer(server.Address);
        var other = NewPlayerAhead(server);
        var code = CodeOf(other);
        AgreeToTerms();
        Start(new("from before the reset", "secret"));

        Click("Enter a code");
        Click("Sync code");
        Click("Enter a code");
        Type(code + "\n");
        StepUntil(static () => Sight.Shows("belongs to another account"));
        Click("Keep server");
        Click("Confirm");

        StepUntil(static () => Sight.Shows("Your progress is on the server"));
        Assert.Equal((other.UserId, 8, true), (TaloranHelper.UserId, DataContainer.Data.StarCount(), ImprintaHelper.IsInStep));
    }

    static BareClient NewPlayerAhead(TestServer server)
    {
        var player = server.NewPlayer();
        SaveAhead(player);
        return player;
    }

    /// <summary>
    /// Saves as a device named "other" a copy with 8 stars and 700 coins. The totals agree with the
    /// package and the wallet, and tests compare with these figures, so they have to be changed
    /// together.
    /// </summary>
    static void SaveAhead(BareClient player) => player.PostForm("/save/ReplaceDataIfNotEqual",
    [
        ("deviceId", "other"), ("clientData[usergamedata]", """{"starCount":8,"coinCount":700}"""),
        ("clientData[packageleveldata@0]", """{"clearCount":8}"""), ("clientData[userwalletdata]", """["coin",700]"""),
    ]);

    static string CodeOf(BareClient player)
    {
        var code = SyncCode.Make();
        LinkCode(player, code);
        return code;
    }

    /// <summary>
    /// The social id is derived from the code just as in SignIn, so a game that signs in with the
    /// code finds the account linked here. An empty previousId stands for a first linking.
    /// </summary>
    static void LinkCode(BareClient player, string code, string previousId = "") => player.Post("/social/LinkSocialId", new
    {
        socialType = "GOOGLE", socialId = SyncCode.SocialIdOf(code), socialToken = code, previousId,
    });

    /// <summary>
    /// Leaves the device as if the player had used this code before. The tests call it ahead of
    /// Start, so that the game finds the code on its first login.
    /// </summary>
    static void SignIn(string code)
    {
        CredentialStore.Set("SYNC_CODE", code);
        new GoogleLoginBridge().Info = new() { id = SyncCode.SocialIdOf(code) };
        TaloranHelper.LoggedInType = SyncCodeSignIn.LoginType;
    }

    /// <returns>The player's account, seen from their other device.</returns>
    BareClient StartWithChoice(TestServer? server = null)
    {
        // Without a server of the test's own a new one is started. The method returns once the
        // question is on the screen, so callers can answer it at once.
        var other = NewPlayerAhead(server ?? StartServer());
        Start(new(other.UserId, other.Password));
        StepUntil(static () => Sight.Shows(Question));
        return other;
    }

    /// <summary>The title page compares the copies, and the player is quicker than its answer.</summary>
    /// <returns>Lets the answer come.</returns>
    Action StartComparison()
    {
        var other = StartWithChoice();
        Click("close");
        // The answer is fetched beforehand through the other device, because the game's own
        // request will be held and its reply must be ready to hand over.
        var answer = ScriptedWeb.Reply(other.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" }).Text);
        Web.KeepSilent("/LoadDataIfNotEqual");
        VisitTitleAgain();
        NetRequest? comparison = null;
        // The comparison from the start is done, so the wait ends at the new one that is still
        // open.
        StepUntil(() => (comparison = Web.SentTo("/LoadDataIfNotEqual").Last()) is { IsDone: false });
        // Later requests reach the server again, while the held one stays open until the returned
        // action finishes it.
        Web.ForgetRules();
        return () => comparison!.Finish(answer);
    }

    /// <summary>
    /// Kills the running game and goes on in a folder named after the computer, so "desk" and
    /// "sofa" each have saved data of their own, whichever account plays there.
    /// </summary>
    void StartAt(string computer, BareClient player)
    {
        Kill(Path.Combine(Device.DataFolder, computer));
        Start(new(player.UserId, player.Password));
    }

    void KeepServer()
    {
        Click("Keep server");
        Click("Confirm");
        // Waiting here lets callers compare the progress straight away, since the copy has been
        // taken by then.
        StepUntil(static () => ImprintaHelper.IsInStep);
    }

    void BuyNoAds()
    {
        Click("Shop");
        Wheel("buy", -30);
        Click("buy", index: 6);
        Click("Take it");
        StepUntil(static () => Store.Wallet.GetItemCount(Store.ItemIds.AdFree) > 0);
        // The purchase has to be in the wallet before the shop is left for the title page.
        VisitTitleAgain();
    }

    /// <summary>
    /// Goes through another page first, so that the title page is entered anew even if the game is
    /// already there. Entering it is what brings the open questions up again.
    /// </summary>
    void VisitTitleAgain()
    {
        foreach (var page in new[] { "PackageScene", Director.TitlePage })
        {
            SceneBridge.ChangeTo(page, false);
            StepUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging);
        }
    }

    /// <summary>
    /// The account and the sync setting are in place before the game starts, because the login
    /// begins during the start. The method returns on the title page, not at the end of the login,
    /// so tests wait for that themselves.
    /// </summary>
    void Start(TaloranHelper.LoginInfo account)
    {
        (TaloranHelper.Info, ImprintaHelper.UseAlwaysSync) = (account, true);
        StartWholeGame();
        Platform.IsTOSAgreed = true;
        // The tutorial and the version are marked as seen, so that neither gets in the way of the
        // clicks.
        DataContainer.Data.tutorialdata.SaveMarked("test", static shown => shown.isFirst = shown.isFirstRotate = false);
        DataContainer.Data.options.SaveMarked("test", static options => options.currentVersion = Profile.CurrentVersion);
        StepUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging, seconds: 12);
    }

    void OpenFirstLevel()
    {
        Click("Play");
        Click("First tiles");
        Click("01");
        AwaitBoard();
    }

    /// <summary>
    /// Ends on the board of the next level, so a test that wants the title page has to go there
    /// itself.
    /// </summary>
    void ClearFirstLevel()
    {
        OpenFirstLevel();
        this.Solve(Play.PlaySceneHandler.Instance!.Board);
        Click("Next");
        AwaitBoard();
    }

    void AwaitBoard()
    {
        // The pattern also fails while there is no instance yet, so the wait covers the change of
        // scene too.
        StepUntil(static () => Play.PlaySceneHandler.Instance is { IsPlayerAtBoard: true }, seconds: 5);
        Pass(1);
    }
}
