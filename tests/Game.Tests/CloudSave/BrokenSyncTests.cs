/*
 * Breaks the traffic between a game and its cloud save at chosen steps and checks which copy each
 * side ends up with. The tests hold back, lose or cut requests through rules on Web, and deliver
 * them to the real test server with Forward at the moment they choose, so that arrival and answer
 * can come in any order. Progress is compared as tuples whose second number is the coins. Rules
 * stay in force until ForgetRules, so a test drops them before the part that has to succeed.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>Wherever a sync breaks off, each side has its old copy or the new one.</summary>
public sealed class BrokenSyncTests : CloudTest
{
    /// <summary>
    /// Each test starts with a conflict: the device has its own copy and the server another one, so
    /// the first sync has to ask the Chooser.
    /// </summary>
    public BrokenSyncTests()
    {
        Begin(onDisk: true);
        UploadOtherCopy();
    }

    /// <summary>
    /// The matrix crosses both lists: three steps with four kinds of break make twelve cases.
    /// </summary>
    public static MatrixTheoryData<string, string> Breaks => new(
        ["/LoadDataIfNotEqual", "/UpdateDeviceId", "/ReplaceDataIfNotEqual"],
        ["request lost", "half of it arrives", "answer lost", "server stops"]);

    [Theory]
    [MemberData(nameof(Breaks))]
    public void The_connection_is_cut_or_the_server_stops(string step, string how)
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        var isBroken = true;
        // The rule reads isBroken at each request, so clearing the variable later repairs the
        // connection without a new rule.
        Web.Answer(step, request => isBroken ? Break(request, how) : ScriptedWeb.Reply(Forward(request, request.Body!).Text));

        Assert.Equal(SyncResult.Fail, Sync().Result);
        UploadWallet();

        // The server has the device's copy only if the whole replacement reached it, which is so
        // when the answer is lost or the server stops afterwards. A lost or halved replacement, or
        // a break at an earlier step, leaves Other there, and the wallet upload after the failure
        // must not change that.
        Assert.Equal((Own, (step, how) is ("/ReplaceDataIfNotEqual", "answer lost" or "server stops") ? Own : Other),
            (OnDevice, OnServer()));
        isBroken = false;
        Assert.Equal((SyncResult.Success, Own), (Sync().Result, OnServer()));
    }

    /// <summary>
    /// The server has taken data whose answer the game never heard. The last Play has no upload
    /// behind it, so (6, 130, 2) can reach the server only from the next run, and the single
    /// question counted is the one from the first sync.
    /// </summary>
    [Theory]
    [InlineData("/ReplaceDataIfNotEqual")]
    [InlineData("/UpdateData")]
    public void Whoever_plays_on_after_a_lost_answer_is_not_asked_about_a_copy_of_their_own(string step)
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Web.Answer(step, request => Break(request, "answer lost"));
        Sync();
        Play((4, 160, 1));
        UploadWallet();
        Play((5, 120, 2));
        UploadWallet();
        Play((6, 130, 2));
        Web.ForgetRules();
        BeginNextRun();

        Assert.Equal((SyncResult.Success, 1), (Sync().Result, Chooser.TimesAsked)); // that was about the other copy
        Assert.Equal((6, 130, 2), OnServer());
    }

    [Theory]
    [InlineData("request lost")]
    [InlineData("answer lost")]
    public void After_lost_uploads_the_next_one_is_not_taken_for_another_games(string how)
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        Web.Answer("/UpdateData", request => Break(request, how));
        // Two uploads fail, with 150 and 160 coins. The game may know that it is out of step, but
        // must not alarm the player.
        for (var coins = 150; coins < 170; coins += 10)
        {
            Play((4, coins, 1));
            UploadWallet();
            Assert.Equal((false, false), (ImprintaHelper.IsInStep, Alerts.IsOpen));
        }
        Web.ForgetRules();

        // With the rule gone, uploads with 170 and 180 coins must arrive and bring the game back
        // in step without a new sync.
        for (var coins = 170; coins < 190; coins += 10)
        {
            Play((4, coins, 1));
            UploadWallet();
            Pass(0.2f);
            Assert.Equal((true, false, (4, coins, 1)), (ImprintaHelper.IsInStep, Alerts.IsOpen, OnServer()));
        }
    }

    /// <summary>
    /// An upload with 160 coins is still open when a sync sends the whole copy with 170. The server
    /// gets the copy first and the upload second, while the game hears the two answers the other
    /// way round. The older upload must neither win on the server nor raise an alert.
    /// </summary>
    [Fact]
    public void An_upload_that_a_sync_has_overtaken_is_not_taken_for_another_games()
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        Web.KeepSilent("/UpdateData");
        Web.KeepSilent("/ReplaceDataIfNotEqual");
        Play((4, 160, 1));
        UploadWallet();
        Play((5, 170, 1));
        var sync = StartSync();
        // The first sync has already sent one replacement, so the second one is the request that
        // is being held.
        StepUntil(() => Web.SentTo("/ReplaceDataIfNotEqual").Count() > 1);

        var (upload, copy) = (Web.SentTo("/UpdateData").Single(), Web.SentTo("/ReplaceDataIfNotEqual").Last());
        var answer = Forward(copy, copy.Body!).Text;
        upload.Finish(ScriptedWeb.Reply(Forward(upload, upload.Body!).Text));
        Pass(0.1f);
        copy.Finish(ScriptedWeb.Reply(answer));

        Assert.Equal((SyncResult.Success, false, (5, 170, 1)), (Finish(sync), Alerts.IsOpen, OnServer()));
    }

    /// <summary>
    /// The server reads its copy for the comparison before the upload reaches it, so the game gets
    /// an outdated copy after it has heard that the upload succeeded. It must recognise its own
    /// earlier state and not ask.
    /// </summary>
    [Fact]
    public void An_upload_that_is_answered_while_the_copies_are_compared_is_not_taken_for_another_games()
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        var timesAsked = Chooser.TimesAsked;
        Web.KeepSilent("/save");
        Play((4, 160, 1));
        UploadWallet();
        var sync = StartSync();
        // The comparison of the first sync is done, so an open last one belongs to the sync that
        // has just started.
        StepUntil(() => !Web.SentTo("/LoadDataIfNotEqual").Last().IsDone);

        var (upload, comparison) = (Web.SentTo("/UpdateData").Single(), Web.SentTo("/LoadDataIfNotEqual").Last());
        var copyBefore = Forward(comparison, comparison.Body!).Text;
        upload.Finish(ScriptedWeb.Reply(Forward(upload, upload.Body!).Text));
        Pass(0.1f);
        // The rules go before the comparison is answered, because whatever the sync sends next
        // needs a real answer.
        Web.ForgetRules();
        comparison.Finish(ScriptedWeb.Reply(copyBefore));

        Assert.Equal((SyncResult.Success, timesAsked, (4, 160, 1)), (Finish(sync), Chooser.TimesAsked, OnServer()));
    }

    [Fact]
    public void An_upload_that_arrives_after_the_next_start_is_too_late()
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        // The rule answers 502 without forwarding, so the server has not seen the upload yet. The
        // test keeps the request and delivers it after the next run has synced.
        Web.Answer("/UpdateData", "", 502);
        Play((3, 160, 1));
        UploadWallet();
        var upload = Web.SentTo("/UpdateData").Single();
        Web.ForgetRules();
        Play(Own); // the coins are spent, and both sides look alike again
        BeginNextRun();
        Sync();

        // The device's progress equals the server's again by now, so only the sync of the new run
        // can tell the server that this upload is out of date.
        Assert.False(Forward(upload, upload.Body!).IsSuccess);
        UploadWallet();
        Assert.Equal((true, false, Own), (ImprintaHelper.IsInStep, Alerts.IsOpen, OnServer()));
    }

    /// <summary>They have chosen the device's copy first, and were told that saving failed.</summary>
    [Theory]
    [InlineData(ResolveDataConflictResult.SelectServer)]
    [InlineData(ResolveDataConflictResult.SelectClient)]
    [InlineData(ResolveDataConflictResult.SelectClient, true, 3)] // the device no longer has all that arrives
    internal void A_choice_that_arrives_late_does_not_count_when_the_player_chooses_again(
        ResolveDataConflictResult choice, bool hasLostWallet = false, int timesAsked = 2)
    {
        // The first choice fails with 502 and its request is kept. It reaches the server while the
        // second question is open, after the copies were compared and before the new choice is
        // sent.
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Web.Answer("/ReplaceDataIfNotEqual", "", 502);
        Sync();
        var late = Web.SentTo("/ReplaceDataIfNotEqual").Last();
        Web.ForgetRules();
        UnreadableWallets.AwaitsCloudCopy = hasLostWallet;
        Chooser.Choice = choice;
        Chooser.WhileAsked = () =>
        {
            // The server accepts the late replacement, so its copy changes under the open
            // question. The second choice still has to win on both sides.
            Assert.True(Forward(late, late.Body!).IsSuccess);
            return Task.CompletedTask;
        };

        Assert.Equal((SyncResult.Success, choice), Sync());
        UploadWallet();

        var chosen = choice == ResolveDataConflictResult.SelectServer ? Other : Own;
        // The count covers both syncs: one question in the failed sync and one in the next, or two
        // there if the wallet was lost.
        Assert.Equal((chosen, chosen, timesAsked, true), (OnDevice, OnServer(), Chooser.TimesAsked, ImprintaHelper.IsInStep));
    }

    /// <summary>
    /// An upload with 50 coins is under way when the game closes with 150. Whether it reaches the
    /// server before or after the closing upload, the server must end with the last state.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_closes_behind_an_upload_leaves_its_last_state_whichever_arrives_first(bool isInOrder)
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        Web.KeepSilent("/UpdateData");
        Play((3, 50, 1));
        UploadWallet();
        var upload = Web.SentTo("/UpdateData").Single();
        // The upload that is already held stays unanswered, while what the game sends on closing
        // gets through.
        Web.ForgetRules();
        Play((8, 150, 4)); // the coins have come back

        if (isInOrder)
            Forward(upload, upload.Body!);
        App.End();
        Pass(0.1f);
        if (!isInOrder)
            Forward(upload, upload.Body!);

        Assert.Equal((8, 150, 4), OnServer());
    }

    /// <summary>It may ask for the upload before it saves what the player has won.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_killed_game_knows_its_upload_again_if_it_still_has_what_it_sent(bool hasSaved, int timesAsked)
    {
        Chooser.Choice = ResolveDataConflictResult.SelectClient;
        Sync();
        Web.Answer("/UpdateData", request => Break(request, "answer lost"));
        // The count is changed in memory only, so the disk learns of the 160 coins through Save or
        // not at all before the copy is made.
        Wallet.Get(ItemIds.Coin)!.count = 160;
        if (hasSaved)
            Wallet.Save();
        ImprintaHelper.UploadClientData(SnapshotKeys.Wallet);
        // The disk is copied as it would be at the kill. Without a save no time passes first, so
        // the copy lacks the 160 coins that the upload carries.
        Pass(hasSaved ? 0.1f : 0);
        var disk = CopyDisk();
        // The old game runs on for a moment so that its upload arrives, though the copied disk
        // knows nothing of what happens now.
        Pass(0.1f);
        Assert.Equal(160, OnServer().Coins);
        Web.ForgetRules();

        Restart(disk, null);
        LogIn();
        ImprintaConfig.Section.Config!.useAnonymousSync = true;
        ImprintaHelper.SetDataConflictResolver(Chooser);
        Finish(StartSync());

        Assert.Equal(timesAsked, Chooser.TimesAsked);
    }

    /// <summary>
    /// Copies the disk at every frame of the sync and at two moments within a frame, then starts a
    /// game from each copy. A kill at any of these moments must leave either the old progress
    /// without a stamp or the new progress with one, and no mixture.
    /// </summary>
    [Fact]
    public void The_game_is_killed_while_it_takes_the_servers_copy()
    {
        var disks = new List<string>();
        Chooser.Choice = ResolveDataConflictResult.SelectServer;
        // The handler below finds its moment by a log line, so local logging has to be on.
        R7NLogger.EnableLocalLog = true;
        Wallet.LoadingDoneCallback += () => disks.Add(CopyDisk()); // in the middle: after the levels, before the coins
        Log.Written += (_, line) =>
        {
            if (line.Contains("set LastUpdatedAt", StringComparison.Ordinal))
                disks.Add(CopyDisk());
        };
        var sync = StartSync();
        for (; !sync.IsCompleted; Step())
            disks.Add(CopyDisk());
        disks.Add(CopyDisk());

        // The handlers above can add to the list during a restart, which would end the enumeration
        // with an exception, so it walks a copy.
        var found = disks.ToList().Select(disk =>
        {
            Restart(disk, null);
            return (OnDevice, ImprintaHelper.LastUpdatedAt != "NONE");
        });
        Assert.Equal([(Own, false), (Other, true)], found.Distinct().ToList());
    }

    /// <summary>
    /// Takes a snapshot at each new pair of account and progress during a change of account, then
    /// restarts from each of them. Whatever half was done, neither account's copy on the server may
    /// be overwritten by the other's progress.
    /// </summary>
    [Fact]
    public void The_game_is_killed_while_it_changes_the_account()
    {
        Chooser.Choice = ResolveDataConflictResult.SelectServer;
        Sync();
        var (own, other, rich) = (Elsewhere, Server.NewPlayer(), Other with { Item2 = 9000 });
        UploadOtherCopy(other, static copy => copy[SnapshotKeys.Wallet] = """["coin",9000]"""); // no level tells the two apart
        var credentials = Path.Combine(Device.DataFolder, CredentialStore.FileName);
        var stops = new Dictionary<(string? Account, (int, int, int) Progress), (string Disk, string Login)>();
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Enter a code");
        Type(LinkCode(other) + "\n");
        for (var isOver = false; !isOver; Step())
        {
            // Read before the snapshot, so that the state after the login has completed is looked
            // at once more before the loop ends.
            isOver = login.IsCompleted;
            if (!stops.ContainsKey((TaloranHelper.UserId, OnDevice)))
                stops.Add((TaloranHelper.UserId, OnDevice), (CopyDisk(), File.ReadAllText(credentials)));
        }

        Assert.Contains((other.UserId, Other), stops.Keys); // between its two halves
        foreach (var ((account, progress), (disk, text)) in stops)
        {
            // The login was kept apart from the disk copy and has to be back in its file before
            // the restart, or the game would log in with the account of the previous round.
            File.WriteAllText(credentials, text);
            Restart(disk, null);
            LogIn();
            ImprintaConfig.Section.Config!.useAnonymousSync = true;
            ImprintaHelper.SetDataConflictResolver(new ScriptedChooser()); // the player can't decide
            Finish(StartSync());
            UploadWallet();
            Assert.Equal((account, progress, Other, rich), (TaloranHelper.UserId, OnDevice, OnServer(own), OnServer(other)));
        }
    }

    /// <summary>
    /// The game gets a 502 in all four cases, and the difference lies in what the server has seen:
    /// nothing, the first half of the body, or all of it, with a restart after it for "server
    /// stops". Of a body of 101 bytes, 50 arrive as the half.
    /// </summary>
    NetAnswer Break(NetRequest request, string how)
    {
        if (how != "request lost")
            Forward(request, how == "half of it arrives" ? request.Body![..(request.Body!.Length / 2)] : request.Body!);
        if (how == "server stops")
            Server.Restart();
        return ScriptedWeb.Reply("", 502);
    }

    /// <summary>
    /// Delivers a held request to the server from another client, with its path, body and content
    /// encoding. It does not finish the request, so the game hears nothing until the test calls
    /// Finish or returns an answer from a rule.
    /// </summary>
    BareAnswer Forward(NetRequest request, byte[] body) => Elsewhere.Send(
        HttpMethod.Post, request.Address!.AbsolutePath, body,
        request.Headers.GetValueOrDefault(BackendRequestHeader.CONTENT_ENCODING));
}
