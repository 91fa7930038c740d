/*
 * Plays the cloud save popups as a player would, by clicking texts and typing codes, then compares
 * the open popup, the login, the screen lock and the copies on the device and on the server. Many
 * tests begin with OpenConnect, go on with Press, and wait with StepUntil for work that ends in
 * its own time. To meet a conflict, a test uploads another copy before it enters a code. Failures
 * come from a stopped server, a blocked file or a scripted answer.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Settings;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>Connecting, with a real server and the player's own hand at the choice.</summary>
public sealed class SyncPopupTests : CloudTest
{
    const string Connect = "DataSyncConnectPopup";

    static string? Popup => PopupManager.CurrentPopup?.GetName();

    /// <summary>
    /// The last two rows give different reasons and expect the same text: there the kind of address
    /// settles the message, and the reason does not.
    /// </summary>
    [Theory]
    [InlineData(null, "Fail", "Connection Failed.\nPlease try again later.")] // there is no address to write to
    [InlineData(SYNC_MESSAGE.RECONNECT, "Notice", "Please Reconnect to save your data.")]
    [InlineData(SYNC_MESSAGE.CONNECTION_FAIL, "Fail", "This game plays without a server.", "http://192.168.1.5:7420")]
    [InlineData(SYNC_MESSAGE.NO_NETWORK, "Fail", "This game plays without a server.", Net.Addresses.Off)]
    internal void The_notice_tells_its_reason(
        SYNC_MESSAGE? reason, string title, string message, string server = "https://server.test")
    {
        StartSetups();
        Net.Addresses.UseServer(server);
        PopupManager.Show(DataSyncFailPopupHandler.PopupName, reason);
        StepUntil(() => Sight.Texts.Contains(title) && Sight.Shows(message));
    }

    [Fact]
    public void The_back_key_closes_the_notice_of_a_missing_network()
    {
        OpenSample("VideoWithoutNetwork");
        PressEscape();
        Pass(1);
        Assert.Null(Popup);
    }

    [Fact]
    public void Nothing_below_hears_the_player_once_the_session_has_expired()
    {
        StartSetups();
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(1);
        using (new ScreenLock()) // of the request that was told so
            OpenSample("AccountSessionExpired");
        PressEscape();
        Pass(1);
        // The current popup is still the one below although the notice is on screen, so the notice
        // lies outside PopupManager, and the escape key closed neither of them.
        Assert.Equal((true, "InstantMessagePopup"), (Sight.Shows("You were logged out."), Popup));
        Click("Quit game");
        Assert.Equal(0, EscapeButtonHandler.Instance.LockCount);
    }

    [Fact]
    public void A_new_code_uploads_the_progress_and_can_be_looked_up_until_the_player_disconnects()
    {
        OpenConnect();
        Assert.True(Sight.Shows("On this computer only"));
        Press("Sync code", "Make a new code");
        StepUntil(() => Sight.Shows("Your sync code"));
        Assert.Equal((Own, true, false), (OnServer(), TaloranHelper.IsSocialLoggedIn, ScreenLock.IsLock)); // it may be entered now
        Press("Copy");
        StepUntil(() => Popup == "DataSyncSuccessPopup");

        Press("OK");
        Pass(2);
        Assert.Equal(("PackageScene", null), (SceneBridge.CurrentSceneName(), Popup));
        PopupManager.Show("SettingPopup");
        Press("Show sync code");
        Assert.True(Sight.Shows(Device.Clipboard));
        Press("OK", "Disconnect");
        StepUntil(() => Popup == "DataSyncDisconnectPopup");
        Press("Disconnect");
        Assert.Equal((false, null), (TaloranHelper.IsSocialLoggedIn, Popup));
    }

    [Fact]
    public void A_code_from_which_a_killed_game_took_the_player_is_shown_again()
    {
        OpenConnect();
        var code = SyncCode.Make();
        // A stored code without a login is what remains when the game dies between the two steps.
        // "Sync code" then leads straight to "Copy", with no "Make a new code" between them.
        CredentialStore.Set("SYNC_CODE", code);

        Press("Sync code", "Copy");
        StepUntil(() => Popup == "DataSyncSuccessPopup");
        Assert.Equal(code, SyncCode.Read(Device.Clipboard));
    }

    /// <summary>
    /// The presses are split at the commas. "Keep server" followed by "close" picks a side without
    /// confirming it, and must end like "close" alone.
    /// </summary>
    [Theory]
    [InlineData("Keep server,Confirm", true, "DataSyncSuccessPopup")]
    [InlineData("Keep device,Confirm", false, "DataSyncSuccessPopup")]
    [InlineData("Keep server,close", false, null)]
    [InlineData("close", false, null)]
    public void Only_a_confirmed_choice_replaces_a_copy(string presses, bool takesServer, string? notice)
    {
        OpenConnect();
        // The first login puts the device's own copy on the server and the code on the clipboard.
        // After the logout another copy takes its place, so entering the same code meets a
        // conflict within one account.
        Press("Sync code", "Make a new code", "Copy");
        StepUntil(() => Popup == "DataSyncSuccessPopup");
        PopupManager.Close();
        Finish(TaloranHelper.SocialLogout());
        var summary = new UserGameData { starCount = 9, coinCount = 715 }; // the upload that it tells of was lost
        UploadOtherCopy(change: copy => copy[SnapshotKeys.UserGame] = summary.ToJsonStr()!);

        PopupManager.Queue(Connect);
        Press("Sync code", "Enter a code");
        Type(Device.Clipboard + "\n");
        StepUntil(() => Popup == "SelectDataPopup");
        Pass(0.5f);
        // Lv 3 and 150 belong to the device, Lv 8 and 700 to the server. The uploaded summary says
        // 9 and 715, so figures taken from it would fail here.
        Assert.All(["Lv 3", "150", "Lv 8", "700"], figure => Assert.Contains(figure, Sight.Texts));
        Press(presses.Split(','));
        Pass(1);
        Assert.Equal(notice, Popup);

        var isConnected = notice == "DataSyncSuccessPopup";
        // "Keep server" ends with Other in both places, "Keep device" with Own in both. Without a
        // confirmation the device keeps Own and the server keeps Other.
        Assert.Equal((takesServer ? Other : Own, isConnected && !takesServer ? Own : Other), (OnDevice, OnServer()));
        Assert.Equal((isConnected, false, false), (TaloranHelper.IsSocialLoggedIn, ScreenLock.IsLock, Sight.Shows("Cloud save")));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("Ada", true)]
    public void Who_backs_out_of_another_accounts_progress_stays_as_they_were(string nameInTeams, bool mayHaveTeam)
    {
        Preferences.Set(Teams.Band.UserNameKey, nameInTeams);
        OpenConnect();
        var (other, ownId) = (Server.NewPlayer(), TaloranHelper.UserId);
        UploadOtherCopy(other);
        Press("Sync code", "Enter a code");
        Type(LinkCode(other) + "\n");
        StepUntil(() => Sight.Shows("belongs to another account"));
        Assert.Equal(mayHaveTeam, Sight.Shows("stays with the account you have now"));

        Press("close");
        Pass(1);

        Assert.Equal((Connect, false, false), (Popup, ScreenLock.IsLock, TaloranHelper.IsSocialLoggedIn));
        Assert.Equal((ownId, Own, Other), (TaloranHelper.UserId, OnDevice, OnServer(other)));
    }

    /// <summary>Two new games look alike, and so do two that were in sync on another server.</summary>
    [Theory]
    [InlineData("no side", false)]
    [InlineData("the device", false)]
    [InlineData("the server", true)]
    [InlineData("a team", true)]
    public void A_code_leads_to_its_own_account_also_when_the_copies_look_alike(string ahead, bool isAsked)
    {
        Preferences.Set(Teams.Band.UserNameKey, ahead == "a team" ? "Ada" : "");
        OpenConnect();
        var (other, quests) = (Server.NewPlayer(), DataContainer.Data.quests);
        // The copy is serialised between the two assignments, so the flag can differ on one side.
        // For "the server" it is true in the copy and false again on the device; for "the device"
        // it is the other way round; otherwise both are false.
        quests[0].record.isRecive = ahead == "the server";
        var copy = ImprintaHelper.SerializeAllClientData()!;
        quests[0].record.isRecive = ahead == "the device";
        UploadOtherCopy(other, whole => copy.ToList().ForEach(piece => whole[piece.Key] = piece.Value));

        Press("Sync code", "Enter a code");
        Type(LinkCode(other) + "\n");
        // A question is due when the server has something the device lacks, or when a team would
        // be left behind; otherwise the login goes through without one.
        if (isAsked)
        {
            StepUntil(() => Sight.Shows("belongs to another account"));
            Press("Keep server", "Confirm");
        }
        StepUntil(() => Popup == "DataSyncSuccessPopup");

        Assert.Equal((other.UserId, true), (TaloranHelper.UserId, ImprintaHelper.IsInStep));
        Assert.Equal(isAsked, Outcomes[^1].Item2 == ResolveDataConflictResult.SelectServer); // which gives up the level in play
        Assert.Equal(other.UserId, Server.Ask(static database => database.Value<string>("SELECT user_id FROM sign_ins")));
        // A flag set on either side survives. With the device ahead nobody is asked, and its
        // progress must reach the other account, which the next comparison checks.
        Assert.Equal(ahead is "the device" or "the server", quests[0].record.isRecive);
        Assert.Equal(ImprintaHelper.SerializeAllClientData()![SnapshotKeys.Quests], SavedBy(other)[SnapshotKeys.Quests]);
    }

    [Fact]
    public void A_question_that_outlasts_a_cancelled_login_leaves_the_screen_free()
    {
        OpenConnect();
        // OpenConnect switches this off, so it has to be set afterwards. The sync below then runs
        // beside the open login, and the question comes from it.
        ImprintaConfig.Section.Config!.useAnonymousSync = true;
        UploadOtherCopy();
        Press("Sync code");
        var sync = StartSync();
        StepUntil(() => Popup == "SelectDataPopup");
        // "Cancel" ends the login while the question is still open, and "close" then answers the
        // question. Finish has to come after both, since the sync waits for that answer.
        Press("Cancel", "close");
        Finish(sync);
        Pass(1);

        Assert.Equal((Connect, false), (Popup, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData("offline", "Please check your connection")]
    [InlineData("server stopped", "Connection Failed.")]
    [InlineData("disk full", "Connection Failed.")]
    [InlineData("cancelled", null)]
    public void After_a_login_that_fails_the_player_can_try_again(string trouble, string? notice)
    {
        OpenConnect();
        // The network must be gone before the first click, because "offline" fails right there;
        // the stopped server and the blocked file take effect one step later, at "Make a new
        // code".
        Device.IsOnline = trouble != "offline";
        Press("Sync code");
        if (trouble == "cancelled")
            Press("Cancel");
        if (trouble == "server stopped")
        {
            Server.Stop();
            Press("Make a new code");
        }
        if (trouble == "disk full")
        {
            AllowErrors("credentials.json.new");
            Directory.CreateDirectory(Path.Combine(Device.DataFolder, CredentialStore.FileName + ".new")); // in the file's way
            Press("Make a new code");
            Assert.False(Sight.Shows("Write it down"));
        }
        if (notice is not null)
        {
            StepUntil(() => Sight.Shows(notice));
            Press("OK");
        }
        Assert.Equal((Connect, false, false), (Popup, ScreenLock.IsLock, TaloranHelper.IsSocialLoggedIn));
    }

    /// <summary>
    /// A failing /GetSocialId leaves the connect popup open for another try; after a failing /save
    /// that popup is gone. Status 503 brings the maintenance texts with their own button, 500 the
    /// plain failure.
    /// </summary>
    [Theory]
    [InlineData("/GetSocialId", 503, Connect)]
    [InlineData("/save", 503, null)]
    [InlineData("/save", 500, null)]
    public void Without_a_sync_the_player_is_told_why_and_is_not_connected(string path, int status, string? popupLeft)
    {
        OpenConnect();
        Web.Answer(path, "", status);
        Press("Sync code", "Make a new code");
        StepUntil(() => Sight.Shows(status == 503 ? MaintenanceTexts.Current.Title : "Connection Failed."));
        Press(status == 503 ? MaintenanceTexts.Current.Button : "OK");

        Assert.Equal((popupLeft, false, false), (Popup, ScreenLock.IsLock, TaloranHelper.IsSocialLoggedIn));
    }

    [Theory]
    [InlineData("nothing", "Connected")]
    [InlineData("no code", "Not connected")]
    [InlineData("not compared", "Not in sync")]
    [InlineData("another copy", "Saved by another copy")]
    [InlineData("no server", "Offline")]
    public void The_settings_say_connected_only_while_progress_is_saved(string trouble, string text)
    {
        Begin();
        Net.Addresses.UseServer(Server.Address);
        AgreeToTerms();
        // The login type is chosen before Sync; the other troubles come after it, because they
        // spoil a state that was in sync.
        TaloranHelper.LoggedInType = trouble == "no code" ? LoginBridge.TYPE.NONE : SyncCodeSignIn.LoginType;
        Sync();
        if (trouble == "not compared")
            BeginNextRun();
        if (trouble == "another copy")
            ImprintaHelper.Gate.SetTakenOver();
        if (trouble == "no server")
            TaloranHelper.CurrentState = LoginState.Disconnected;

        PopupManager.Show("SettingPopup");
        Pass(0.5f);
        Assert.Contains(text, Sight.Texts);
    }

    [Fact]
    public void Beginning_to_sign_in_counts_for_a_quest()
    {
        var quest = DataContainer.Data.quests[^1];
        quest.successmethod = Quests.QuestMethod.SigninPlatform;
        OpenConnect();
        Press("Sync code", "Cancel");

        Assert.True(quest.record.isClear);
    }

    [Fact]
    public void After_a_maintenance_the_account_starts_again_before_the_sign_in()
    {
        OpenConnect();
        (TaloranHelper.CurrentState, TaloranHelper.IsInitFailedByServiceUnavailable) = (LoginState.Disconnected, true);
        // Outcomes from the start are dropped, so that Single counts the one sync which follows
        // the restarted account.
        Outcomes.Clear();
        Press("Sync code", "Make a new code", "OK");
        StepUntil(() => Popup == "DataSyncSuccessPopup");
        Assert.Single(Outcomes);
        Assert.False(DataSyncConnectPopupHandler.IsReconnecting);
    }

    /// <summary>
    /// Stars are padded to three digits, 7 to 007. A cloud without coins shows a dash, and loading
    /// them then leaves the device's 150 alone, where 120 would replace it.
    /// </summary>
    [Theory]
    [InlineData("120", "2024.03.05\n14:07\nStar 007,Coin 120")]
    [InlineData(null, "2024.03.05\n14:07\nStar 007,Coin : -")]
    public void The_summary_shows_both_copies_and_can_take_the_clouds_coins(string? coins, string line)
    {
        Begin();
        Dictionary<string, string> cloud = new() { ["saveTime"] = "2024-03-05 14:07", ["starCount"] = "7" };
        if (coins is null)
            AllowErrors("coinData");
        else
            cloud["coinData"] = coins;
        PopupManager.Show("DataSyncSaveLoad2Popup", new object[] { SYNC_KIND.LOAD, cloud });
        Pass(0.5f);
        Assert.True(Sight.Shows(line) && Sight.Shows("Star 003,Coin 150") && Sight.Shows("Load"));

        ((DataSyncSaveLoad2PopupHandler)PopupManager.CurrentPopup!).OnDidCoinLoad();
        Assert.Equal(coins is null ? 150 : 120, Wallet.GetItemCount(ItemIds.Coin));
    }

    /// <summary>Away from the title page, as after a level.</summary>
    void OpenConnect()
    {
        Begin();
        // With anonymous sync on, progress could reach the server before a login, and a test could
        // no longer tell what the login did.
        ImprintaConfig.Section.Config!.useAnonymousSync = false;
        ImprintaHelper.SetDataConflictResolver(new PastTheStart());
        PopupManager.Show(Connect);
        Pass(0.5f);
    }

    /// <summary>
    /// Clicks the targets in order and waits 0.6 seconds after each, the last included, so that a
    /// popup opened by one click is there for the next.
    /// </summary>
    void Press(params string[] targets)
    {
        foreach (var target in targets)
        {
            Click(target);
            Pass(0.6f);
        }
    }

    /// <summary>The game's own resolver, without the wait for the first title page.</summary>
    sealed class PastTheStart : IDataConflictResolver
    {
        readonly DataConflictResolver real = new();

        /// <summary>
        /// This and the two methods below hand their calls on unchanged, so the questions and
        /// answers stay the game's own.
        /// </summary>
        public bool IsReadyToResolve => real.IsReadyToResolve;

        public bool MayChangeAccount(SnapshotSet client, SnapshotSet server) => real.MayChangeAccount(client, server);

        public Task<ResolveDataConflictResult> Execute(
            string ours, SnapshotSet client, string? theirs, SnapshotSet server, bool changesAccount) =>
            real.Execute(ours, client, theirs, server, changesAccount);
    }
}
