/*
 * Plays the cloud sync through against a Server with a database, while Web records single calls
 * and can refuse, delay or replace their answers. A test usually syncs or uploads an opposing
 * copy, changes the device with Play, then syncs or uploads again and compares OnDevice with
 * OnServer. Both give stars, coins and cleared quests; Own is (3, 150, 1) and Other (8, 700, 4).
 * Chooser gives the player's answer and counts the questions, and Outcomes collects what the syncs
 * reported. BeginNextRun comes before a sync that has to manage with what was stored.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Store;
using static Cellora.CloudSave.ResolveDataConflictResult;

namespace Cellora.Game.Tests;

public sealed class SyncTests : CloudTest
{
    public SyncTests() => Begin();

    [Fact]
    public void Without_a_social_login_nothing_is_sent()
    {
        // Without this setting a player who has no social login may not sync.
        ImprintaConfig.Section.Config!.useAnonymousSync = false;

        Assert.Equal((SyncResult.NotAllowed, None), Sync());
        UploadWallet();

        Assert.Empty(Web.SentTo("/save"));
        // A sync that is not allowed leaves IsSyncInitialized false, yet the record of paying
        // players must become ready, or it would wait for good.
        Assert.Equal((false, true), (ImprintaHelper.IsSyncInitialized, PembaHelper.IsReady));
    }

    [Fact]
    public void The_first_sync_sends_all_then_changes_follow_and_the_next_start_has_nothing_to_do()
    {
        Assert.Equal((SyncResult.Success, None), Sync());
        Assert.Equal(Own, OnServer());
        // The uploads follow each other without a pause, so some are asked for while an earlier
        // one may still be under way. The server must end with the last state, 5 coins.
        for (var coins = 1; coins <= 5; coins++)
        {
            Play((3, coins, 1));
            ImprintaHelper.UploadClientDatas(new(SnapshotKeys.Wallet), new(SnapshotKeys.UserGame));
        }
        Pass(0.5f);

        Assert.Equal((3, 5, 1), OnServer());
        Assert.Equal((SyncResult.Success, None), Sync());
        // Sending everything is for the first sync; the changes went as updates and the second
        // sync found nothing to replace.
        Assert.Single(Web.SentTo("/ReplaceDataIfNotEqual"));
        Assert.Equal((0, true), (Chooser.TimesAsked, ImprintaHelper.UseAlwaysSync));
    }

    [Fact]
    public void What_was_played_offline_follows_with_the_next_sync()
    {
        Sync();
        Play(Other);
        // The upload is asked for while disconnected. Since the server still has the copy last
        // agreed on, the next sync can send Other without asking.
        TaloranHelper.CurrentState = LoginState.Disconnected;
        UploadWallet();
        TaloranHelper.CurrentState = LoginState.Connected;

        Assert.Equal((SyncResult.Success, None), Sync());
        Assert.Equal((Other, 0), (OnServer(), Chooser.TimesAsked));
    }

    [Fact]
    public void Levels_whose_upload_was_never_asked_for_follow_with_the_next_sync()
    {
        Sync();
        // No upload is asked for here, so the sync has to find the change by itself.
        Play(Other);

        Assert.Equal((SyncResult.Success, None), Sync());
        Assert.Equal((Other, 0), (OnServer(), Chooser.TimesAsked));
    }

    [Theory]
    [InlineData("another upload")]
    [InlineData("the title page")]
    [InlineData("the next start")]
    public void An_upload_that_fails_is_made_up_for(string chance)
    {
        Sync();
        Play(Other);
        // The rule holds for each attempt until ForgetRules, so a quick retry cannot hide the
        // failure.
        Web.Answer("/UpdateData", "", 502);
        ImprintaHelper.UploadClientDatas(new(SnapshotKeys.Quests), new(SnapshotKeys.Package, 0));
        Pass(0.1f);
        Assert.Equal((Own, false), (OnServer(), ImprintaHelper.IsInStep));

        Web.ForgetRules();
        // This asks for the wallet alone, but the quests and the package of the failed upload have
        // to go along, or the server would not reach Other.
        if (chance == "another upload")
            UploadWallet();
        else if (chance == "the title page")
            Visit(Director.TitlePage);
        else
        {
            BeginNextRun();
            Sync();
        }
        StepUntil(static () => ImprintaHelper.IsInStep);
        Assert.Equal((Other, 0), (OnServer(), Chooser.TimesAsked));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("a star that no screen has told of yet")]
    [InlineData("an upload that waits for the one before it")]
    public void What_the_server_lacks_still_leaves_a_game_that_closes(string rest)
    {
        Sync();
        var isWaiting = rest.StartsWith("an upload", StringComparison.Ordinal);
        if (isWaiting)
        {
            // The first upload gets no answer, which keeps the second one, with Other's values,
            // waiting until the game closes.
            Web.KeepSilent("/UpdateData");
            UploadWallet();
        }
        if (rest != "nothing")
            Play(Other);
        if (isWaiting)
            UploadWallet();
        // Lifted just before the end, so that what is sent on closing can arrive.
        Web.ForgetRules();
        App.End();
        Pass(0.1f);

        Assert.Equal(rest == "nothing" ? Own : Other, OnServer());
        // A game with nothing new must not send an upload merely because it closes.
        Assert.Equal(rest != "nothing", Web.SentTo("/UpdateData").Any());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_server_need_not_show_again_what_has_not_changed(bool hasLostLevels)
    {
        // With lost levels the device syncs Other and then falls back to Own; otherwise it syncs
        // Own and advances to Other. Other is thus the better copy in both cases.
        Play(hasLostLevels ? Other : Own);
        Sync();
        BeginNextRun();
        Play(hasLostLevels ? Own : Other);
        // From here the server says "equal" without showing its copy, so the game has to notice
        // from its own notes that it has moved on or lost something.
        HideEqualCopies();
        Chooser.Choice = SelectServer;

        Assert.Equal((SyncResult.Success, hasLostLevels ? SelectServer : None), Sync());
        Assert.Equal((Other, Other, true), (OnDevice, OnServer(), ImprintaHelper.IsInStep));
        // Taking the server's copy also claims the place for this device; sending one's own
        // progress needs no such call.
        Assert.Equal(hasLostLevels, Web.SentTo("/UpdateDeviceId").Any());
    }

    [Theory]
    [InlineData("levels")]
    [InlineData("package")]
    [InlineData("quest")]
    [InlineData("reward")]
    public void Behind_equal_summaries_the_device_wins_unasked_only_if_nothing_is_lost(string gain)
    {
        // Two separate exports, so that changing one leaves the other alone. Their summaries stay
        // equal, because the changes below touch packages and quests only.
        var (less, more) = (ImprintaHelper.GetAllClientDataObjects()!, ImprintaHelper.GetAllClientDataObjects()!);
        var package = more.Values.OfType<PackageLevelData>().Last(static one => one.isLocked);
        // The last quest is changed, so a comparison that stops early would miss it.
        var quest = ((QuestData)more[SnapshotKeys.Quests]).records[^1];
        (package.clearCount, package.isLocked) = (gain == "levels" ? 1 : 0, gain != "package");
        (quest.isClear, quest.isRecive) = (gain == "quest", gain == "reward");
        ((QuestData)less[SnapshotKeys.Quests]).records.Add(new() { isClear = true }); // only a newer game lists it
        var resolver = new DataConflictResolver();

        // The device has everything the server has and one thing more, so it wins without a popup.
        // The extra cleared quest in the other copy must not count as a loss.
        Assert.Equal(SelectClient, Finish(resolver.Execute("ours", more, "theirs", less)));

        // With the sides exchanged something would be lost, and the player has to choose and then
        // confirm.
        var asked = resolver.Execute("ours", less, "theirs", more);
        Click("Keep server");
        Click("Confirm");
        Assert.Equal(SelectServer, Finish(asked));
    }

    [Fact]
    public void At_a_start_the_ranking_hears_of_the_stars_that_the_player_has_after_the_sync()
    {
        // The ranking needs the platform to be ready before the login starts the sync.
        Finish(Platform.InitAsync());
        UploadOtherCopy();
        Chooser.Choice = SelectServer;
        TaloranHelper.CurrentState = LoginState.Disconnected;
        Finish(TaloranHelper.ManualInitAsync());
        StepUntil(() => ImprintaHelper.IsInStep);
        Pass(0.2f);
        // The 8 stars belong to the chosen server copy; a score sent before the sync would have
        // been the device's 3.
        Assert.Contains("\"score1\":8,", ScriptedWeb.BodyOf(Web.SentTo("/board/players/update").Last()));
    }

    [Fact]
    public void A_question_lifts_and_gives_back_no_lock_but_its_own()
    {
        UploadOtherCopy();
        Chooser.Choice = SelectClient;
        var popup = new ScreenMultiLock(); // comes in at that moment
        // The popup gives up its lock while the question is open. Restoring the earlier number of
        // locks afterwards would leave one that nobody releases.
        Chooser.WhileAsked = () =>
        {
            popup.Dispose();
            return Task.CompletedTask;
        };

        Assert.True(Finish(ImprintaHelper.SyncOwnAccount()));
        Assert.Equal((1, false), (Chooser.TimesAsked, ScreenMultiLock.IsLock));
    }

    [Fact]
    public void Who_goes_elsewhere_before_the_question_about_another_account_causes_no_failure()
    {
        var other = Server.NewPlayer();
        UploadOtherCopy(other);
        // The question cannot be put now, so the attempt must end as Error instead of throwing or
        // waiting for the title page.
        Chooser.IsReadyToResolve = false;

        var choice = ImprintaHelper.ResolveDuplicateLogin(
            TaloranHelper.UserId!, TaloranHelper.AccessToken!, other.UserId, other.Token);
        Assert.Equal((ResolveDuplicateLoginResult.Error, 0), (Finish(choice), Chooser.TimesAsked));
    }

    [Theory]
    [InlineData(SelectClient)]
    [InlineData(SelectServer)]
    internal void The_chosen_copy_ends_up_on_both_sides_and_two_syncs_ask_only_once(ResolveDataConflictResult choice)
    {
        UploadOtherCopy();
        Chooser.Choice = choice;
        // The lock has to be lifted while the question is open, or the player could not answer it.
        // The assertion waits a frame first.
        Chooser.WhileAsked = static async () =>
        {
            await Frames.Delay(1);
            Assert.False(ScreenMultiLock.IsLock);
        };

        // Both syncs start at once. The second must wait for the first and then find the copies
        // equal, instead of asking again.
        Finish(Task.WhenAll(StartSync(), StartSync()));

        var winner = choice == SelectClient ? Own : Other;
        // False sorts before true, so the outcome with None comes last whichever sync finished
        // first.
        Assert.Equal([(SyncResult.Success, choice), (SyncResult.Success, None)],
            Outcomes.OrderBy(static one => one.Item2 == None));
        Assert.Equal((winner, winner, 1), (OnDevice, OnServer(), Chooser.TimesAsked));
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("never asked")]
    [InlineData("exception")]
    public void Nothing_is_uploaded_until_the_conflict_is_decided_at_the_next_visit_to_the_title(string trouble)
    {
        UploadOtherCopy();
        Chooser.IsReadyToResolve = trouble != "never asked";
        // An exception from the popup has to end like a question that was closed: failed and
        // undecided.
        Chooser.WhileAsked = () => trouble == "exception" ? throw new InvalidOperationException("no popup") : Task.CompletedTask;
        AllowErrors("no popup");

        Assert.Equal((SyncResult.Fail, None), Sync());
        // While the conflict is open an upload would overwrite the copy the player has yet to
        // judge, so the server must still show Other.
        UploadWallet();
        Assert.Equal((Own, Other, false), (OnDevice, OnServer(), ImprintaHelper.UseAlwaysSync));

        (Chooser.IsReadyToResolve, Chooser.Choice, Chooser.WhileAsked) = (true, SelectClient, static () => Task.CompletedTask);
        // Entering the title page starts the second sync without a call from the test, hence the
        // wait for a second outcome.
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(() => Outcomes.Count == 2);
        Assert.Equal((Own, true), (OnServer(), ImprintaHelper.IsInStep));
    }

    /// <summary>
    /// A good, a quest and a package of a newer game are no news from this one. Each visit to the title page sends the quests, and a new
    /// stamp for the same ones would tell the other game, still open, that its place is taken.
    /// </summary>
    [Fact]
    public void What_only_a_newer_game_knows_stays_on_the_server_until_this_one_has_changed_that_piece()
    {
        // The wallet lists a good and the key names a package that this game does not have; both
        // must survive its uploads.
        const string wallet = """["crystal",4,"coin",700]""", package = "packageleveldata@900";
        UploadOtherCopy(change: static copy =>
        {
            (copy[SnapshotKeys.Wallet], copy[package]) = (wallet, """{"clearCount":2}""");
            // Gives the quests a member this game does not know and adds one more cleared quest at
            // the end of the list.
            copy[SnapshotKeys.Quests] = copy[SnapshotKeys.Quests].Replace("{\"isClear\"", "{\"isShiny\":true,\"isClear\"")
                .Replace("}],", """},{"isClear":true}],""");
        });
        // What the server holds before this game touches it is the measure for both runs below.
        var copy = SavedBy(Elsewhere);
        Chooser.Choice = SelectServer;
        Sync();
        var stamp = ImprintaHelper.LastUpdatedAt;

        for (var run = 0; run < 2; run++)
        {
            // These pieces are asked for but unchanged. Texts and stamp must stay as they are, in
            // this run and after a new start.
            ImprintaHelper.UploadClientDatas(new(SnapshotKeys.Package, 0), new(SnapshotKeys.Quests), new(SnapshotKeys.UserGame));
            Pass(0.1f);
            Assert.Equal(copy, SavedBy(Elsewhere));
            Assert.Equal(stamp, ImprintaHelper.LastUpdatedAt);
            BeginNextRun();
            Assert.Equal((SyncResult.Success, None), Sync());
        }

        Play((9, 700, 4));
        ImprintaHelper.UploadClientData(SnapshotKeys.Package, 0);
        Pass(0.1f);
        // The unknown package adds its clearCount of 2 to the stars and the additional quest adds
        // 1, so 9 becomes 11 and 4 becomes 5.
        Assert.Equal((9 + 2, 700, 4 + 1), OnServer());

        // A change found by the sync at the next start must keep the unknown package as well: 10
        // and 2 make 12.
        Play((10, 700, 4)); // offline
        BeginNextRun();
        Sync();
        Assert.Equal(10 + 2, OnServer().Stars);
    }

    [Theory]
    [InlineData(SnapshotKeys.Quests, """{"records":[{"isClear":true},{"isClear":true}]}""", false)]
    [InlineData(SnapshotKeys.Quests, """{"records":[{"isClear":true},{"isClear":true}]}""", true)]
    [InlineData(SnapshotKeys.Wallet, """["coin",700]""", false)]
    public void What_the_chosen_copy_of_an_older_game_does_not_list_reaches_the_server(
        string piece, string older, bool hasStartedAnew)
    {
        // The device has more than the older copy lists: six cleared quests against two, and hints
        // where the wallet names coins alone.
        Play((3, 150, 6));
        Wallet.Get(ItemIds.Hint)!.count = 2;
        UploadOtherCopy(change: copy => copy[piece] = older);
        Chooser.Choice = SelectServer;
        Sync();
        // What the chosen copy lacked must still be known after a new start.
        if (hasStartedAnew)
        {
            BeginNextRun();
            Sync();
        }

        ImprintaHelper.UploadClientData(piece);
        Pass(0.1f);
        // The server ends with the device's complete text for the piece, not with the short one it
        // had sent.
        Assert.Equal(ImprintaHelper.SerializeAllClientData()![piece], SavedBy(Elsewhere)[piece]);
        // The older quest list does not undo quests it leaves out, so six stay cleared. In the
        // wallet case the quests are Other's four.
        Assert.Equal((8, 700, piece == SnapshotKeys.Quests ? 6 : 4), OnServer());
    }

    [Theory]
    [InlineData("another upload")]
    [InlineData("the next start")]
    public void A_package_that_the_chosen_copy_lacks_reaches_the_server(string chance)
    {
        const string package = "packageleveldata@5";
        // After the choice the device has a package that the server lacks. It must go along with
        // an upload of something else or with the next sync, without a second question.
        UploadOtherCopy(change: static copy => copy.Remove(package));
        Chooser.Choice = SelectServer;
        Sync();

        if (chance == "another upload")
            UploadWallet();
        else
        {
            BeginNextRun();
            Sync();
        }
        Assert.Equal((true, 1), (SavedBy(Elsewhere).ContainsKey(package), Chooser.TimesAsked));
    }

    /// <summary>In between the player had an older version of the game, which notes less about what it has sent.</summary>
    [Fact]
    public void Coins_that_are_spent_and_won_again_reach_the_server_each_time()
    {
        const string note = "IMPRINTA_AGREED_COPY";
        Sync();
        // The note as it was when both sides had 150 coins.
        var before = Preferences.GetText(note);
        Play((3, 50, 1));
        UploadWallet();
        // The server has 50 coins by now, but the note speaks of 150 again, and so does the device
        // after Play. Trusting the note alone, the game would send nothing and leave the 50.
        Preferences.Set(note, before);
        BeginNextRun();
        Play(Own);

        Assert.Equal((SyncResult.Success, None), Sync());
        Assert.Equal(Own, OnServer());
    }

    [Fact]
    public void An_older_server_makes_the_stamps_itself()
    {
        Sync();
        // The stamp in the answer differs from what the game would have made, and has to replace
        // it for the game to count as in step.
        Web.Answer("/UpdateData", """{"result":"success","lastUpdatedAt":"the server's"}""");

        UploadWallet();

        Assert.Equal((true, "the server's"), (ImprintaHelper.IsInStep, ImprintaHelper.LastUpdatedAt));
    }

    [Fact]
    public void A_game_whose_copy_another_one_has_taken_unchanged_goes_on_with_it()
    {
        Sync();
        // Another device claims the account without changing any data, so this game may take its
        // place back and go on without an alert.
        Elsewhere.Post("/save/UpdateDeviceId", new { deviceId = "other" });
        BeginNextRun();

        Sync();
        UploadWallet();

        Assert.Equal((true, false), (ImprintaHelper.IsInStep, Alerts.IsOpen));
        Assert.Single(Web.SentTo("/ReplaceDataIfNotEqual")); // or the other game would take it for news
    }

    /// <summary>As when two games stay open side by side, and the player has only looked at the question in one of them.</summary>
    [Theory]
    [InlineData(None, "", 1, SyncResult.Fail, true)]
    [InlineData(SelectClient, "/UpdateDeviceId", 1, SyncResult.Fail, true)]
    [InlineData(SelectServer, "", 2, SyncResult.Success, false)]
    internal void Another_open_game_saves_until_the_player_has_answered_and_nothing_of_that_is_lost(
        ResolveDataConflictResult choice, string refused, int timesAsked, SyncResult result, bool goesOn)
    {
        UploadOtherCopy();
        if (refused != "")
            Web.Refuse(refused);
        (Chooser.Choice, Chooser.WhileAsked) = (choice, () =>
        {
            // During the first question the other game's save must still succeed; by the second
            // one this game holds the place and the save is refused.
            Assert.Equal(Chooser.TimesAsked == 1, SaveInOtherGame(coins: 9000));
            return Task.CompletedTask;
        }
        );

        Assert.Equal(result, Sync().Result);
        // In the last row the save of 9000 coins arrives after the copy was shown. The choice does
        // not hold for it, so the player is asked twice and gets the 9000.
        Assert.Equal((timesAsked, goesOn ? 150 : 9000), (Chooser.TimesAsked, Coins));
        // If the sync failed, the other game must be able to go on saving; after a success it must
        // be refused.
        Assert.Equal(goesOn, SaveInOtherGame(coins: 9001));
    }

    [Theory]
    [InlineData("the code", true)]
    [InlineData("an older code", false)]
    [InlineData("no code", false)]
    public void A_game_whose_code_leads_elsewhere_by_now_is_told_at_its_next_save(string left, bool isTold)
    {
        Sync();
        // The account makes two codes in a row, and just the later one counts as its present code.
        var (older, code, third) = (LinkCode(Elsewhere), LinkCode(Elsewhere), Server.NewPlayer());
        var moved = left == "an older code" ? older : code;
        // Linking a code to the third player moves it away, whereas the account entering its own
        // code again moves nothing.
        var answer = (left == "no code" ? Elsewhere : third).Post("/social/LinkSocialId", new // or it was only entered again
        {
            socialType = "GOOGLE", socialId = SyncCode.SocialIdOf(moved), socialToken = moved, previousId = TaloranHelper.UserId,
        });
        Assert.True(answer.IsSuccess);

        UploadWallet();

        Assert.Equal((isTold, !isTold), (Alerts.IsOpen, ImprintaHelper.IsInStep));
    }

    /// <summary>A copied folder has the same device id. And a server's owner may have put back a backup.</summary>
    [Theory]
    [InlineData("a copy of the folder", false)]
    [InlineData("a copy of the folder", true)]
    [InlineData("an older server", false)]
    public void Into_a_copy_that_this_game_does_not_know_it_sends_nothing_unasked(string cause, bool hasLostUpload)
    {
        Sync();
        if (hasLostUpload)
        {
            // The game now has an upload without a proper answer. It must not take the foreign
            // change below for that upload having arrived after all.
            Web.Answer("/UpdateData", "", 502);
            UploadWallet();
            Web.ForgetRules();
        }
        var change = (Name: $"maps[{SnapshotKeys.Wallet}]", Text: """["coin",9000]""");
        // Changes the stamp and the wallet in the database itself, so the server goes back without
        // any device having saved.
        if (cause == "an older server")
            Server.Ask(database => database.Execute(
                "UPDATE saves SET stamp = 'older'; UPDATE snapshots SET text = $1 WHERE key = $2", change.Text, SnapshotKeys.Wallet));
        else
            Assert.True(Elsewhere.PostForm("/save/UpdateData", ("deviceId", ImprintaHelper.DeviceId), change).IsSuccess);

        UploadWallet();
        Pass(0.1f);

        // The upload must stop with a message and leave the 9000 coins in place.
        Assert.Equal((true, false, 9000), (Alerts.IsOpen, ImprintaHelper.IsInStep, OnServer().Coins));
        Click("OK");
        (Chooser.Choice, Chooser.WhileAsked) = (SelectServer, static () => Task.CompletedTask);
        // Choosing the server's copy in a sync brings the two together again, after which uploads
        // work as before.
        Sync();
        UploadWallet();
        Assert.Equal((false, true, 9000), (Alerts.IsOpen, ImprintaHelper.IsInStep, Coins));
    }

    /// <summary>
    /// The rows break at different points: a good without its count after a valid one, an object
    /// where a list is expected, and a text that is cut off.
    /// </summary>
    [Theory]
    [InlineData("""["coin",700,"hint"]""")]
    [InlineData("{}")]
    [InlineData("{\"clearCount\":", "packageleveldata@2")]
    public void A_copy_that_cannot_be_written_to_its_end_leaves_the_device_as_it_was(
        string text, string key = SnapshotKeys.Wallet)
    {
        UploadOtherCopy(change: copy => copy[key] = text);
        Chooser.Choice = SelectServer;
        AllowErrors();

        Assert.Equal((SyncResult.Fail, SelectServer), Sync());
        // The 700 coins before the broken end must not be kept either. The stamp stays "NONE", so
        // the copy does not count as agreed on.
        Assert.Equal((Own, "NONE", false), (OnDevice, ImprintaHelper.LastUpdatedAt, ImprintaHelper.IsInStep));
    }

    [Fact]
    public void A_device_that_was_taken_over_is_told_and_changes_nothing()
    {
        Sync();
        // The other copy claims the account, so this game's next upload is refused.
        UploadOtherCopy();
        var refusals = new List<UploadFailReason>();
        ImprintaHelper.OnFailUploadData += refusals.Add;

        UploadWallet();
        Click("OK");
        // Once the player has been told, neither another upload nor the title page may send a
        // request or open the message again.
        UploadWallet();
        Visit(Director.TitlePage);

        Assert.Equal((false, Other), (Alerts.IsOpen, OnServer())); // told once
        Assert.Single(Web.SentTo("/UpdateData"));
        Assert.Equal([UploadFailReason.SessionExpired], refusals);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void A_wallet_that_began_anew_gets_the_clouds_coins_back_and_keeps_what_was_won_since(int won)
    {
        Sync();
        BeginNextRun();
        // A new wallet begins with StartingCoins, so what lies above it was won since.
        Play((3, StartingCoins + won, 1));
        UnreadableWallets.AwaitsCloudCopy = true;
        // Asked for while the cloud's coins are awaited. Were it to go out, the 150 coins needed
        // below would be overwritten.
        UploadWallet();

        Sync();

        // The starting coins are not added: 5000 won gives 5150, and nothing won gives the cloud's
        // 150.
        var all = (3, 150 + won, 1);
        Assert.Equal((all, all, false, 0), (OnDevice, OnServer(), UnreadableWallets.AwaitsCloudCopy, Chooser.TimesAsked));
    }

    /// <summary>They may be spending coins at that moment.</summary>
    [Fact]
    public void A_lost_wallet_comes_back_on_the_title_page_and_not_in_the_middle_of_a_level()
    {
        Sync();
        BeginNextRun();
        Play((3, StartingCoins, 1));
        (UnreadableWallets.AwaitsCloudCopy, Chooser.IsReadyToResolve) = (true, false);

        // The coins may not change while the game is not ready to resolve, so the sync fails and
        // leaves the wallet for later.
        Assert.Equal((SyncResult.Fail, None), Sync());
        Assert.Equal(StartingCoins, Coins);

        Chooser.IsReadyToResolve = true;
        Sync();
        Assert.Equal(150, Coins);
    }

    [Fact]
    public void A_wallet_that_the_player_prefers_to_the_clouds_is_not_counted_twice_after_a_lost_answer()
    {
        UploadOtherCopy();
        Play((3, StartingCoins + 500, 1));
        UnreadableWallets.AwaitsCloudCopy = true;
        Chooser.Choice = SelectClient;
        // The server does replace its copy, but the game does not hear of it and has to sync
        // again.
        Web.LoseAnswers("/ReplaceDataIfNotEqual");
        Sync();

        Web.ForgetRules();
        Assert.Equal((SyncResult.Success, None), Sync());
        // The server's copy already contains the 500 won coins. Adding them once more would give
        // StartingCoins + 1000.
        Assert.Equal(StartingCoins + 500, Coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wallet_that_a_damaged_file_has_lost_comes_back_as_well(bool showsEqualCopies)
    {
        Sync();
        // In this case the server says "equal" without sending the wallet, so the game has to ask
        // for the full copy itself.
        if (!showsEqualCopies)
            HideEqualCopies();
        // Removes the stored wallet, so that the next run begins with a new one although the notes
        // about the sync are still there.
        Preferences.Delete(WalletInstance.StorageKey);
        BeginNextRun();
        ImprintaHelper.Init();
        Wallet.Get(ItemIds.Coin)!.count = StartingCoins;

        Assert.Equal((SyncResult.Success, None), Sync());
        Assert.Equal((Own, Own), (OnDevice, OnServer()));
    }

    [Theory]
    [InlineData("restored folder")]
    [InlineData("lost levels")]
    public void Until_a_run_has_compared_the_copies_it_sends_nothing(string trouble)
    {
        Sync();
        // The stamp of the first sync; the second one, with Other, replaces it.
        var old = ImprintaHelper.LastUpdatedAt;
        Play(Other);
        Sync();
        BeginNextRun();
        Play(Own);
        // A folder restored from a backup has old levels and the old stamp, while in the other
        // case the stamp still matches the server.
        if (trouble == "restored folder")
            ImprintaHelper.LastUpdatedAt = old;

        // The comparison itself fails, so this run does not know how the copies stand and must
        // hold its uploads back.
        Web.Answer("/LoadDataIfNotEqual", "", 502);
        Assert.Equal((SyncResult.Fail, None), Sync());
        UploadWallet();
        Assert.Empty(Web.SentTo("/UpdateData"));

        Web.ForgetRules();
        Chooser.Choice = SelectServer;
        // The title page makes up for the comparison. The device has fewer levels than the server,
        // so the player is asked once.
        SceneBridge.ChangeTo(Director.TitlePage);
        StepUntil(static () => ImprintaHelper.IsInStep);
        Assert.Equal((Other, Other, 1), (OnDevice, OnServer(), Chooser.TimesAsked));
    }

    [Fact]
    public void An_upload_that_is_refused_while_the_player_is_asked_tells_them_nothing_new()
    {
        Sync();
        // Keeps the upload open, so that its refusal can be delivered at a chosen moment.
        Web.KeepSilent("/UpdateData");
        UploadWallet();
        UploadOtherCopy();
        Chooser.WhileAsked = () =>
        {
            // The refusal arrives while the question that concerns the same takeover is on the
            // screen; the frame after it lets the game react.
            Web.SentTo("/UpdateData").Single().Finish(ScriptedWeb.Reply("""{"result":"failure","reason":"Unauthorized device"}"""));
            return Frames.Delay(1);
        };

        Assert.Equal((SyncResult.Fail, None), Sync());
        // Neither a message nor a closed gate may follow, since the player already has the matter
        // before them.
        Assert.Equal((1, false, false), (Chooser.TimesAsked, Alerts.IsOpen, ImprintaHelper.Gate.IsTakenOver));
    }

    [Fact]
    public void A_copy_that_the_player_has_given_up_here_and_then_chosen_elsewhere_is_shown()
    {
        Sync();
        // The texts of Own, which the game has agreed on once and then gives up for Other.
        var first = SavedBy(Elsewhere);
        Chooser.Choice = SelectServer;
        UploadOtherCopy();
        Sync();
        // Puts the first texts back as another device's copy. Their having been known before must
        // not make them pass for old ones, so the player is asked again.
        UploadOtherCopy(change: copy => first.ToList().ForEach(entry => copy[entry.Key] = entry.Value));

        Assert.Equal((SyncResult.Success, SelectServer), Sync());
        Assert.Equal((Own, 2), (OnDevice, Chooser.TimesAsked));
    }

    [Fact]
    public void A_copy_that_came_while_the_player_was_thinking_is_shown_before_it_goes()
    {
        UploadOtherCopy();
        (Chooser.Choice, Chooser.WhileAsked) = (SelectClient, () =>
        {
            // The server's wallet changes while the first question is open. SelectClient was said
            // of another copy, so it must not overwrite this one.
            if (Chooser.TimesAsked == 1)
                UploadOtherCopy(change: static copy => copy[SnapshotKeys.Wallet] = """["coin",9000]""");
            else
                Chooser.Choice = SelectServer;
            return Task.CompletedTask;
        }
        );

        Assert.Equal((SyncResult.Success, SelectServer), Sync());
        Assert.Equal((2, 9000), (Chooser.TimesAsked, Coins));
    }

    [Theory]
    [InlineData(SelectClient)]
    [InlineData(SelectServer)]
    internal void A_choice_counts_although_the_server_still_calls_the_copies_unequal(ResolveDataConflictResult choice)
    {
        UploadOtherCopy();
        Chooser.Choice = choice;
        // Passes the question on under another device id and without this game's texts, so the
        // server sends its copy as if the two differed. Were that believed after the choice, the
        // player would be asked again.
        Web.Answer("/LoadDataIfNotEqual", _ => ScriptedWeb.Reply(
            Elsewhere.Post("/save/LoadDataIfNotEqual", new { deviceId = "with fewer packages" }).Text));

        Assert.Equal((SyncResult.Success, choice), Sync());
        Assert.Equal((OnServer(), 1), (OnDevice, Chooser.TimesAsked));
    }

    [Fact]
    public void A_player_who_is_not_at_the_title_is_not_held_up_and_is_asked_there()
    {
        UploadOtherCopy();
        var resolver = new DataConflictResolver();
        // Uses the resolver with its popups in place of Chooser, hence the clicks below.
        ImprintaHelper.SetDataConflictResolver(resolver);
        Visit(Director.TitlePage);
        // Tells the resolver of the title page first, so that leaving it again is what makes it
        // unready.
        resolver.OnSceneEntered();
        Visit("PackageScene", false);

        StartSync().Forget();
        Pass(0.5f);
        // Half a second is enough for the sync to fail and release the screen; it must not wait
        // for the player to return.
        Assert.Equal((false, (SyncResult.Fail, None)), (ScreenMultiLock.IsLock, Outcomes.SingleOrDefault()));

        // Returning starts a sync again, and now the question appears.
        Visit(Director.TitlePage);
        Click("Keep server");
        Click("Confirm");
        StepUntil(static () => ImprintaHelper.IsInStep);
        Assert.Equal(Other, OnDevice);
    }

    [Theory]
    [InlineData("""{"result":"success","lastUpdatedAt":"of the account before"}""")]
    [InlineData("""{"result":"failure","reason":"Unauthorized device"}""")]
    public void An_upload_that_is_answered_after_a_change_of_account_says_nothing_of_the_new_one(string answer)
    {
        Sync();
        // The upload belongs to the first account and stays open until the change to the other one
        // is complete.
        Web.KeepSilent("/UpdateData");
        UploadWallet();
        var other = Server.NewPlayer();
        UploadOtherCopy(other);
        Chooser.Choice = SelectServer;
        EnterCode(LinkCode(other));
        var stamp = ImprintaHelper.LastUpdatedAt;

        // The late answer is either a success with a strange stamp or a refusal. Applied to the
        // new account, the one would falsify its stamp and the other report a takeover.
        Web.SentTo("/UpdateData").Single().Finish(ScriptedWeb.Reply(answer));
        Pass(0.1f);

        Assert.Equal((other.UserId, stamp), (TaloranHelper.UserId, ImprintaHelper.LastUpdatedAt));
        Assert.Equal((true, false), (ImprintaHelper.IsInStep, Alerts.IsOpen));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_that_is_delivered_while_the_player_is_thinking_is_shown_before_it_goes(bool isAnotherAccounts)
    {
        var account = isAnotherAccounts ? Server.NewPlayer() : Elsewhere;
        UploadOtherCopy(account);
        (Chooser.Choice, Chooser.WhileAsked) = (SelectServer, () =>
        {
            // The purchase raises the 150 coins to 5150 while the server's copy is being chosen.
            // That choice would wipe it out, so the question comes again with the new amount.
            if (Chooser.TimesAsked == 1)
                Wallet.Gain(ItemIds.Coin, 5000, WalletSource.Iap, beforeTelling: static () => Wallet.Save());
            else
                Chooser.Choice = SelectClient;
            return Task.CompletedTask;
        }
        );

        if (isAnotherAccounts)
            EnterCode(LinkCode(account));
        else
            Sync();

        Assert.Equal((2, 5150), (Chooser.TimesAsked, Coins));
    }

    [Fact]
    public void A_purchase_that_is_delivered_just_after_the_choice_of_another_account_stays_with_the_own()
    {
        var (other, ownId) = (Server.NewPlayer(), TaloranHelper.UserId);
        UploadOtherCopy(other);
        Chooser.Choice = SelectServer;
        // Delivers the purchase between the choice and the server's answer, when no further
        // question is open.
        Web.Answer("/UpdateDeviceId", static _ =>
        {
            Wallet.Gain(ItemIds.Coin, 5000, WalletSource.Iap, beforeTelling: static () => Wallet.Save());
            return ScriptedWeb.Reply("""{"result":"success"}""");
        });

        EnterCode(LinkCode(other));

        // The change of account has to be given up, as the other account's wallet would replace
        // the one with the purchase.
        Assert.Equal((ownId, 5150), (TaloranHelper.UserId, Coins));
    }

    [Fact]
    public void Each_server_has_a_stamp_of_its_own()
    {
        Sync();
        var (server, stamp) = (Server.Address, ImprintaHelper.LastUpdatedAt);
        (ImprintaHelper.UseAlwaysSync, TaloranHelper.LoggedInType) = (true, SyncCodeSignIn.LoginType);

        // Stamp, sync setting and kind of login are kept for each server, so a new address starts
        // without them.
        Net.Addresses.UseServer("https://server.test");
        Assert.Equal(("NONE", false, false),
            (ImprintaHelper.LastUpdatedAt, ImprintaHelper.UseAlwaysSync, TaloranHelper.IsSocialLoggedIn));
        // Written while the second server is in use; the first one's login must come back
        // untouched.
        TaloranHelper.LoggedInType = LoginBridge.TYPE.NONE;

        Net.Addresses.UseServer(server, isBuiltIn: true);
        Assert.Equal((stamp, true, true),
            (ImprintaHelper.LastUpdatedAt, ImprintaHelper.UseAlwaysSync, TaloranHelper.IsSocialLoggedIn));
    }

    [Theory]
    [InlineData(503, "", SyncResult.ServiceUnavailable)]
    [InlineData(200, """{"result":"failure"}""", SyncResult.Fail)]
    [InlineData(200, "[]", SyncResult.Fail)]
    [InlineData(0, "silence", SyncResult.Fail)]
    internal void Without_a_proper_answer_the_screen_is_free_again_in_time(int status, string answer, SyncResult result)
    {
        AllowErrors("fail deserialize");
        Web.Answer("/save", answer, status);
        // Status 0 is no answer at all but marks the row in which the server stays silent, which
        // replaces the rule above.
        if (status == 0)
            Web.KeepSilent("/save");
        var start = Clock.UnscaledTime;

        Assert.Equal((result, None), Sync());
        // Covers the silent row: the sync has to give up by itself within 15.1 seconds of the
        // game's clock.
        Assert.InRange(Clock.UnscaledTime - start, 0, 15.1);
    }

    [Fact]
    public void The_time_out_begins_as_soon_as_the_game_is_ready()
    {
        Web.KeepSilent("/save");
        // While the login is still being tried the sync waits with the screen locked and has
        // nobody to send to.
        TaloranHelper.CurrentState = LoginState.TryConnect;
        StartSync().Forget();
        Pass(0.2f);

        TaloranHelper.CurrentState = LoginState.Connected;
        // Counted from the moment of connecting, so the earlier 0.2 seconds do not matter.
        StepUntil(static () => !ScreenMultiLock.IsLock, seconds: 15.1f);

        Assert.Equal([(SyncResult.Fail, None)], Outcomes);
    }

    [Theory]
    [InlineData(SyncResult.Success, SelectServer, true)]
    [InlineData(SyncResult.Fail, None, false)]
    internal void The_record_of_paying_players_waits_for_a_sync_that_worked(
        SyncResult result, ResolveDataConflictResult choice, bool isReady)
    {
        // Cleared first, so that the assertion sees the effect of this one report.
        PembaHelper.IsReady = false;

        ImprintaHelper.TellOfSync(result, choice);

        Assert.Equal(isReady, PembaHelper.IsReady);
    }

    [Theory]
    [InlineData(SelectClient, "", true)]
    [InlineData(SelectServer, "", true)]
    [InlineData(SelectServer, "/UpdateDeviceId", false)]
    [InlineData(None, "", false)]
    internal void Account_stamp_and_data_change_together_when_a_code_belongs_to_another_account(
        ResolveDataConflictResult choice, string refused, bool succeeds)
    {
        var (other, ownId) = (Server.NewPlayer(), TaloranHelper.UserId);
        UploadOtherCopy(other);
        Chooser.Choice = choice;
        if (refused != "")
            Web.Refuse(refused);

        EnterCode(LinkCode(other));

        Assert.Equal([succeeds ? (SyncResult.Success, choice) : (SyncResult.Fail, None)], Outcomes);
        // The id and the data change in one row alone, where the server's copy is chosen and
        // nothing is refused. Keeping the own copy also keeps the own account.
        Assert.Equal(succeeds && choice == SelectServer ? (other.UserId, Other) : (ownId, Own), (TaloranHelper.UserId, OnDevice));
        // The other account's copy stays as it was in every row, and a failed change must leave no
        // stamp behind.
        Assert.Equal((succeeds, Other), (ImprintaHelper.LastUpdatedAt != "NONE", OnServer(other)));
    }

    [Theory]
    [InlineData(8, true)]
    [InlineData(2, false)]
    public void Another_accounts_copy_that_changes_while_the_player_is_thinking_comes_as_it_is_then_but_never_with_fewer_levels(
        int levels, bool comes)
    {
        var (other, ownId) = (Server.NewPlayer(), TaloranHelper.UserId);
        UploadOtherCopy(other);
        (Chooser.Choice, Chooser.WhileAsked) = (SelectServer, () =>
        {
            // The other account's game saves after its copy was shown, with new coins and with
            // either as many levels as before or fewer.
            other.PostForm("/save/UpdateData", ("deviceId", "other"), ($"maps[{SnapshotKeys.Wallet}]", """["coin",9000]"""),
                ("maps[packageleveldata@0]", $$"""{"clearCount":{{levels}}}"""));
            return Task.CompletedTask;
        }
        );

        EnterCode(LinkCode(other));

        // Eight levels match what was shown, so the copy comes with its new 9000 coins. With two
        // the player would get less than they chose, so their own 3 stars and 150 coins stay.
        Assert.Equal(comes ? (other.UserId, 8, 9000) : (ownId, 3, 150), (TaloranHelper.UserId, OnDevice.Stars, Coins));
    }

    [Fact]
    public void When_a_third_game_has_moved_the_code_the_own_accounts_newer_copy_is_shown_as_well()
    {
        Sync();
        var (ownId, own, third) = (TaloranHelper.UserId, Elsewhere, Server.NewPlayer());
        // The login waits for a click, so it is finished only after the button for a new code was
        // pressed.
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Make a new code");
        Finish(login);
        UploadOtherCopy(own);
        // A single coin tells the third account's copy from the own account's, which has 700.
        UploadOtherCopy(third, static copy => copy[SnapshotKeys.Wallet] = """["coin",1]""");
        var code = ISignIn.Link.Other!.Proof!;
        // Moves the code to the third account, naming the own account as the one that had it.
        third.Post("/social/LinkSocialId", new
        {
            socialType = "GOOGLE", socialId = SyncCode.SocialIdOf(code), socialToken = code, previousId = ownId,
        });
        SceneBridge.ChangeTo(Director.TitlePage);
        Pass(1);
        Chooser.WhileAsked = () =>
        {
            // The first question is about the own account's newer copy and is answered with the
            // server's. The second is about the third account, which the player declines.
            Chooser.Choice = Chooser.TimesAsked == 1 ? SelectServer : SelectClient;
            return Task.CompletedTask;
        };

        TaloranHelper.CurrentState = LoginState.Disconnected;
        Finish(TaloranHelper.ManualInitAsync());

        Assert.Equal((ownId, 2, Other, Other), (TaloranHelper.UserId, Chooser.TimesAsked, OnDevice, OnServer(own)));
    }

    [Fact]
    public void A_tool_moves_texts_in_both_directions()
    {
        var own = ImprintaExtern.GetAllClientGameData()!;
        Assert.True(Finish(ImprintaExtern.ReplaceDataIfNotEqualAsync(own)));
        Assert.True(Finish(ImprintaExtern.SendMyDeviceIdToServerAsync()));
        // Changes one piece, so stars and quests stay while the coins become 9.
        Assert.True(Finish(ImprintaExtern.UpdateDataAsync(new() { [SnapshotKeys.Wallet] = """["coin",9]""" })));
        // What the tool sends is no sync of the game, so the stamp stays "NONE".
        Assert.Equal(((3, 9, 1), "NONE"), (OnServer(), ImprintaHelper.LastUpdatedAt));
        Web.Answer("/save/LoadData", """{"result":"success","serverData":{"a":"b"}}""");
        Assert.Equal("b", Finish(ImprintaExtern.DownloadServerGameDataAsync("token"))!["a"]);
        Assert.Null(Finish(ImprintaExtern.DownloadServerGameDataAsync("token", new(canceled: true))));

        Play(Other);
        ExpectError("packageleveldata@7");
        // One key that is not accepted, here with a leading zero, refuses the whole set; the
        // device must still hold Other.
        Assert.False(ImprintaExtern.ReplaceCurrentGameDataWithRequestedData(new(own) { ["packageleveldata@07"] = "{}" }));
        Assert.Equal(Other, OnDevice);
        // An unknown name is passed over, and the known pieces are written.
        Assert.True(ImprintaExtern.ReplaceCurrentGameDataWithRequestedData(new(own) { ["unknown"] = "{}" }));
        // The import is reported like a sync in which the server's copy was chosen, once, for the
        // set that was accepted.
        Assert.Equal((Own, (SyncResult.Success, SelectServer)), (OnDevice, Outcomes.Single()));
    }

    /// <summary>
    /// Saves the wallet under the device id "other" and returns whether the server accepted it,
    /// which shows if that game still holds the place.
    /// </summary>
    bool SaveInOtherGame(int coins) => Elsewhere.PostForm("/save/UpdateData",
        ("deviceId", "other"), ($"maps[{SnapshotKeys.Wallet}]", FormattableString.Invariant($"""["coin",{coins}]"""))).IsSuccess;

    /// <summary>
    /// A request that carries the stamp "NONE" gets the full copy, fetched under an unrelated
    /// device id. Any other is told that the copies are equal and gets no texts.
    /// </summary>
    void HideEqualCopies() => Web.Answer("/LoadDataIfNotEqual", request => ScriptedWeb.Reply(
        ScriptedWeb.BodyOf(request).Contains("\"NONE\"", StringComparison.Ordinal)
            ? Elsewhere.Post("/save/LoadDataIfNotEqual", new { deviceId = "onlooker" }).Text
            : """{"result":"success","isEqual":true}"""));

    /// <summary>
    /// Waits until the page is the current one and the change is over, as ChangeTo can return
    /// before that.
    /// </summary>
    void Visit(string page, object? param = null)
    {
        SceneBridge.ChangeTo(page, param);
        StepUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging);
    }
}
