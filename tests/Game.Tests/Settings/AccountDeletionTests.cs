/*
 * Follows the deletion of an account from the dialogue in the settings through the server's answer
 * to the cleaning of the local files at the next start. A confirmed deletion only sets a mark in
 * the preferences, and CheckAccountDeletion, which the tests call in place of a new start, does
 * the wiping. Other tests stop the server, hold a file open, lose an answer or leave the dialogue
 * at each step. Delete and Press click through the dialogue as a player would.
 */
using Cellora.Account;
using Cellora.Consent;
using Cellora.Net;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class AccountDeletionTests : CloudTest
{
    [Fact]
    public void Deleting_leaves_nothing_on_the_server_and_after_the_next_start_nothing_here()
    {
        Begin();
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Press("Make a new code");
        Finish(login);
        Sync();
        var (user, log) = (TaloranHelper.UserId!, Path.Combine(ILogHandler.Folder, "log.zip"));
        var ranking = Path.Combine(Device.DataFolder, "r7nplatform/caches/billboard_players.es3");
        WholeFile.Write(log, [1]);
        WholeFile.Write(ranking, [1]);
        var ownServer = Path.Combine(Device.DataFolder, Addresses.BuiltInFolder, "server.db"); // from a time with that one
        WholeFile.Write(ownServer, [1]);
        var former = Server.NewPlayer();
        former.Post("/board/players/update", new { name = "Ada Lovelace", score1 = 1, score2 = 0, country = "GB" });
        // This earlier account still has an entry in the ranking. Deleting must clear it along
        // with the present one, so its name is looked for in the server's data below.
        TaloranHelper.LeftAccounts = new() { [former.UserId] = former.Token }; // while the ranking could not be reached
        Assert.Contains(user, Server.Dump());

        Delete();
        StepUntil(() => Sight.Shows("Account deleted"));
        Assert.DoesNotContain(user, Server.Dump());
        Assert.DoesNotContain("Ada Lovelace", Server.Dump());
        // At this point only the mark exists. The local files go at the next start, so the game
        // has to be quit first.
        Assert.Equal(1, Preferences.GetInt("ACCOUNT_DELETED"));
        Press("Quit game");
        Assert.False(App.IsRunning);

        // Written after the deletion, to show that the next start also wipes what was stored in
        // between.
        Preferences.Set("progress", 1);
        TaloranHelper.CheckAccountDeletion();
        Assert.False(Preferences.Has("progress") || Preferences.Has("ACCOUNT_DELETED") || File.Exists(log));
        Assert.False(File.Exists(Path.Combine(Device.DataFolder, CredentialStore.FileName)) || File.Exists(ranking));
        Assert.False(File.Exists(ownServer));
    }

    [Fact]
    public void No_file_with_the_players_name_is_left_however_the_game_was_stopped()
    {
        UseDisk();
        Preferences.Set("name", "Ada Lovelace");
        TaloranHelper.WipeAtNextStart();
        // The copy is taken right after the wipe was ordered and before anything was cleaned, like
        // a disk after the game was killed.
        var killed = CopyDisk();
        Directory.Delete(Disk, recursive: true);
        var file = Path.Combine(killed, "preferences.db");
        // SQLite keeps recent changes in the file ending in "-wal", so copies of it carry the
        // name. They get the names of damaged, new and spare databases, all of which have to go
        // too.
        foreach (var copy in (string[])["preferences.db.damaged-20260101-120000-000", "preferences.db.new", "preferences-spare.db"])
            File.Copy(file + "-wal", Path.Combine(killed, copy));

        Preferences.UseFolder(killed);
        TaloranHelper.CheckAccountDeletion();

        // The search goes through the contents of each file in each folder, so a leftover under an
        // unexpected name is found as well.
        Assert.DoesNotContain(Directory.GetFiles(Device.DataFolder, "*", SearchOption.AllDirectories),
            static path => File.ReadAllText(path).Contains("Ada Lovelace", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_another_program_holds_open_goes_at_a_later_start_and_until_then_no_new_account_begins(bool isBuiltIn)
    {
        Addresses.UseServer("https://server.test", isBuiltIn);
        string[] files = ["crash-reports.txt", "LogDumps/log.zip", "server/server.db", "r7nplatform/caches/billboard_players.es3"];
        foreach (var file in files)
            WholeFile.Write(Path.Combine(Device.DataFolder, file), [1]);
        var held = Path.Combine(Device.DataFolder, CredentialStore.FileName);
        // A folder under the name of the credential file makes its deletion fail, which does the
        // work of a file held open by another program.
        Directory.CreateDirectory(held); // can't be deleted as a file
        var elsewhere = Path.Combine(Device.DataFolder, "elsewhere", "letter.txt");
        WholeFile.Write(elsewhere, [1]);
        // The link leads out of the wiped folder. Cleaning must remove the link without following
        // it, or the letter would be lost.
        if (!OperatingSystem.IsWindows()) // where links take an administrator
            Directory.CreateSymbolicLink(Path.Combine(Device.DataFolder, "LogDumps", "link"), Path.GetDirectoryName(elsewhere)!);
        Preferences.Set("progress", 1);
        TaloranHelper.WipeAtNextStart();

        TaloranHelper.CheckAccountDeletion();
        Assert.DoesNotContain(files, static file => File.Exists(Path.Combine(Device.DataFolder, file)));
        Assert.True(File.Exists(elsewhere));
        // One file is left, but the preferences are already empty and the server is switched off,
        // so no new account can begin beside the old one's credentials.
        Assert.Equal((false, ""), (Preferences.Has("progress"), Addresses.Server));
        Step();
        Assert.True(Sight.Shows(Path.GetFileName(held)), Sight.Describe());

        Directory.Delete(held);
        WholeFile.Write(held, [1]);
        // This belongs to the time after the first wipe. The second attempt may remove only what
        // was left over, so the 2 must survive and the server must be usable again.
        Preferences.Set("progress", 2);
        Addresses.UseServer("https://server.test");
        TaloranHelper.CheckAccountDeletion();
        Assert.Equal((false, 2, "https://server.test"), (File.Exists(held), Preferences.GetInt("progress"), Addresses.Server));

        WholeFile.Write(held, [1]); // a new account's
        // With the leftover gone nothing is pending any more, so this start must keep the new
        // credentials.
        TaloranHelper.CheckAccountDeletion();
        Assert.True(File.Exists(held));
    }

    [Fact]
    public void The_question_can_be_closed_in_a_window_that_was_made_narrow()
    {
        StartSetups();
        Screen.Resize(1400, 900);
        var answer = AccountDeletionHelper.Show();
        Pass(0.5f);
        // The window changes from wide to tall while the dialogue is open. The close button must
        // still be in reach afterwards.
        Screen.Resize(430, 930);
        Click("close");

        Assert.False(Finish(answer));
    }

    [Fact]
    public void Without_the_servers_word_nothing_is_marked_and_the_settings_go_on()
    {
        Begin();
        Server.Stop();
        Delete();
        StepUntil(() => Sight.Shows("Deletion failed"));
        Press("OK");
        // A mark set without the server's word would wipe the device while the account lives on
        // there. The lock must be gone too, or the settings could not be closed.
        Assert.False(Preferences.Has("ACCOUNT_DELETED") || ScreenLock.IsLock);
        Press("close");
        Assert.Null(PopupManager.CurrentPopup);
    }

    [Fact]
    public void A_silent_server_is_waited_for_once()
    {
        Begin();
        TaloranHelper.LeftAccounts = new() { ["former"] = "token" };
        Web.KeepSilent("/");
        Delete();
        // Both the former and the present account would have to be deleted, and neither gets an
        // answer. The limit covers the whole deletion, so the waits must not add up.
        StepUntil(() => Sight.Shows("Deletion failed"), seconds: 16);
    }

    [Fact]
    public void A_deletion_counts_although_its_answer_is_lost()
    {
        Begin();
        AllowErrors("HTTP 502");
        Web.Answer("/DeleteId", _ =>
        {
            // The account is really deleted on the server before the reply turns into a 502, so
            // the game sees a failure and has to find out that the deletion took place.
            Elsewhere.Post("/account/DeleteId", new { });
            return ScriptedWeb.Reply("", 502);
        });

        Delete();
        StepUntil(() => Sight.Shows("Account deleted"));
        Assert.Equal(1, Preferences.GetInt("ACCOUNT_DELETED"));
    }

    [Theory]
    [InlineData("https://server.test", false, "Please check your connection")]
    [InlineData(Addresses.Off, true, "This game plays without a server.")]
    public void Without_a_network_or_a_server_the_question_is_not_even_asked(string server, bool isOnline, string reason)
    {
        StartSetups();
        Addresses.UseServer(server);
        Device.IsOnline = isOnline;
        PopupManager.Show("SettingPopup");
        Press("Delete account");

        // The reason appears in place of the question, so the player never gets to confirm
        // something that can't be carried out.
        Assert.Equal((true, false), (Sight.Shows(reason), Sight.Shows("Delete your account?")));
    }

    [Fact]
    public void It_takes_both_switches_and_the_exact_word_and_each_step_leads_back()
    {
        StartSetups();
        var answer = AccountDeletionHelper.Show();
        Press("data");
        // Only one of the two switches is on, so this click must lead nowhere.
        Click(Sight.PointOf("Continue"));
        Assert.False(Sight.Shows("Are you sure?"));

        Press("purchases", "Continue");
        // The digit never gets into the box, which then reads "delete". That still is not enough,
        // because the word has to be in capitals.
        Type("del3ete"); // the box has the caret already
        Click(Sight.PointOf("Delete for good"));
        Assert.Contains("delete", Sight.Texts);
        // This goes back one step, to the first question. Its switches are still on, so Continue
        // works at once, and the answer stays open until the first question is closed as well.
        AccountDeletionHelper.ClosePopup();
        Press("Continue", "close");
        Assert.False(answer.IsCompleted);

        Press("close");
        Assert.False(Finish(answer) || ScreenLock.IsLock);
        Assert.Empty(AccountDeletionHelper.CancelablePopups);
    }

    [Fact]
    public void The_back_key_closes_one_window_at_a_time()
    {
        Begin();
        PopupManager.Show("SettingPopup");
        Press("Delete account", "data", "purchases", "Continue");
        PressEscape(); // takes the caret out of the box
        Pass(1);

        // The windows are listed from the top down. Each must be visible before its key press and
        // gone after it, so one press that closed two would fail in the next round.
        foreach (var title in (string[])["Are you sure?", "Delete your account?", "Delete account"])
        {
            Assert.True(Sight.Shows(title), title);
            PressEscape();
            Pass(1);
            Assert.False(Sight.Shows(title), title);
        }
    }

    [Fact]
    public void A_dialogue_that_cannot_be_built_is_a_no_and_frees_the_screen()
    {
        StartSetups();
        ExpectError("no layout");
        // Which layout is built depends on the shape of the window, so both are made to fail.
        foreach (var shape in (string[])["portrait", "landscape"])
            Templates.Replace("AccountDeletion/AccountDeletionConsent." + shape, static () => throw new IOException("no layout"));
        Assert.False(Finish(AccountDeletionHelper.Show()) || ScreenLock.IsLock);
    }

    [Fact]
    public void A_new_scene_ends_the_dialogue_but_not_the_notice_of_an_expired_session()
    {
        Begin();
        var answer = AccountDeletionHelper.Show();
        Templates.Add("Elsewhere", static () => new SceneObject());
        Scenes.Open("Elsewhere");
        // The dialogue belonged to the old scene, so its answer becomes no and the lock is lifted.
        Assert.False(Finish(answer) || ScreenLock.IsLock);

        TaloranHelper.SetSessionExpire();
        Scenes.Open("Elsewhere");
        Pass(0.5f);
        // An expired session leaves no way to play on, so its notice keeps the lock through the
        // change of scene and still offers to quit.
        Assert.True(ScreenLock.IsLock);
        Click("Quit game");
        Assert.False(App.IsRunning);
    }

    /// <summary>
    /// Begin must have run before. The order counts: both switches have to be on before Continue
    /// works, and the box needs the caret before the word is typed.
    /// </summary>
    void Delete()
    {
        PopupManager.Show("SettingPopup");
        Press("Delete account", "data", "purchases", "Continue", "Type it here");
        Type("DELETE");
        Press("Delete for good");
    }

    void Press(params string[] targets)
    {
        foreach (var target in targets)
        {
            Click(target);
            // The pause lets a window open or close before the next target is looked for.
            Pass(0.3f);
        }
    }
}
