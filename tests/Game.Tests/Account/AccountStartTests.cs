/*
 * Tests the login from its first request to its outcome, mostly against a scripted web and in some
 * tests against a real built-in server. The constructor prepares the ordinary case: an address,
 * agreed terms, a good answer, and a list that collects each reported LoginResult. A test then
 * changes what it is about, such as a web rule, the stored credentials or the state of the device,
 * runs the login, and checks results, requests and the state of TaloranHelper. Setting Info to
 * null and the state to Disconnected stands for a new start of the game.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Net;
using Cellora.Server;

namespace Cellora.Game.Tests;

/// <summary>The login at the start of the game.</summary>
public sealed class AccountStartTests : GameTest
{
    /// <summary>
    /// One body for both requests: /CreateId takes the user, password and token from it, /Login the
    /// token. The user is called new, so that tests can tell it from the stored user old.
    /// </summary>
    const string Good = """{"result":"success","userId":"new","password":"secret","accessToken":"token"}""";

    readonly List<LoginResult> results = [];

    public AccountStartTests()
    {
        TaloranHelper.OnCompleteInit += (result, _) => results.Add(result);
        Addresses.UseServer("https://server.test");
        AgreeToTerms();
        // Matches all requests to the host. A test may add a rule for a path later, and the later
        // rule is the one that answers.
        Web.Answer("server.test", Good);
    }

    /// <summary>
    /// Computed at each use, because the file depends on the server in use; a test that changes the
    /// server has to keep the path first.
    /// </summary>
    static string CredentialsFile => Path.Combine(Device.DataFolder, CredentialStore.FileName);

    [Fact]
    public void The_first_start_makes_an_account_and_the_next_logs_it_in()
    {
        StartServer();
        var events = RecordedEvents.Listen();
        LogIn();
        var (userId, token) = (TaloranHelper.UserId!, TaloranHelper.AccessToken);

        (TaloranHelper.Info, TaloranHelper.CurrentState) = (null, LoginState.Disconnected);
        // With no info in memory, this run has to read the stored credentials. It ends with the
        // same user but another token, which shows that a second login took place.
        Finish(TaloranHelper.ManualInitAsync());

        Assert.Equal([LoginResult.Success, LoginResult.Success], results);
        Assert.Equal((userId, true), (TaloranHelper.UserId, TaloranHelper.IsReady));
        Assert.NotEqual(token, TaloranHelper.AccessToken);
        Assert.Contains(("TaloranId", userId), events.Properties);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(CredentialsFile));
    }

    [Fact]
    public void A_device_without_an_account_names_itself_and_drops_its_old_social_login()
    {
        TaloranHelper.LoggedInType = LoginBridge.TYPE.GOOGLE;

        LogIn();

        var headers = Assert.Single(Web.SentTo("/CreateId")).Headers;
        // There is no user yet, so the request carries the device's own id and no authorization.
        Assert.Equal((Profile.VID, false), (headers["userId"], headers.ContainsKey("Authorization")));
        Assert.Equal((true, false), (TaloranHelper.IsReady, TaloranHelper.IsSocialLoggedIn));
    }

    [Theory]
    [InlineData(Restrictions.ConsentPopup, true)]
    [InlineData(Restrictions.None, false)]
    internal void Who_may_not_be_asked_about_the_terms_gets_an_account_too(Restrictions restrictions, bool getsOne)
    {
        Platform.IsTOSAgreed = false;
        StartSetups();

        // With ConsentPopup restricted the question cannot be put, so the login goes ahead without
        // it; with None it waits for the player. The terms count as not agreed to in both cases.
        Controllers.Publish(new(true, restrictions, SignificantChangeStatus.Ok, true));
        Pass(1);

        Assert.Equal((getsOne, false), (TaloranHelper.IsReady, Platform.IsTOSAgreed));
    }

    /// <summary>
    /// Each row spoils the answer to one path. A status of 200 is no proof of success: an empty
    /// body, HTML, an array, or an answer without user id or token ends in R7NLoginFail. A bad
    /// status outweighs the body, though: deleted with a 500 is an ordinary failure, while with a
    /// 200 it ends the game.
    /// </summary>
    [Theory]
    [InlineData("/account", 404, "", LoginResult.NetworkError, "Network is not connected")]
    [InlineData("/account", 503, "", LoginResult.ServiceUnavailable, "service unavailable")]
    [InlineData("/CreateId", 503, "", LoginResult.ServiceUnavailable, "service unavailable")]
    [InlineData(
        "/CreateId", 200, """{"result":"no","reason":"full"}""", LoginResult.R7NLoginFail, "error:ServerError message:full")]
    [InlineData(
        "/CreateId", 200, """{"result":"success","password":"p","accessToken":"t"}""", LoginResult.R7NLoginFail, "CreateId fail")]
    [InlineData("/CreateId", 200, "", LoginResult.R7NLoginFail, "NetworkError message:result is empty")]
    [InlineData("/CreateId", 200, "<html>", LoginResult.R7NLoginFail, "DeserializeFailed message:json is invalid")]
    [InlineData("/CreateId", 200, "[1]", LoginResult.R7NLoginFail, "DeserializeFailed")]
    [InlineData("/Login", 200, """{"result":"success"}""", LoginResult.R7NLoginFail, "Login fail. empty AccessToken")]
    [InlineData("/Login", 200, """{"error":"sign in to this network"}""", LoginResult.R7NLoginFail, "")]
    [InlineData("/Login", 500, """{"result":"deleted"}""", LoginResult.R7NLoginFail, "Backend.Login error:NetworkError")]
    [InlineData("/Login", 200, """{"result":"success","accessToken":"t","ban_infos":[null]}""", LoginResult.R7NLoginFail, "")]
    internal void A_run_that_fails_ends_once_and_stores_nothing(
        string path, int status, string answer, LoginResult result, string reason)
    {
        AllowErrors();
        // Only a start with stored credentials calls /Login; without them the run goes to
        // /CreateId.
        if (path == "/Login")
            TaloranHelper.Info = new("old", "secret");
        Web.Answer(path, answer, status);

        LogIn();

        Assert.Equal([result], results);
        Assert.Contains(reason, TaloranHelper.OnCompleteInitFailReason);
        Assert.False(Finish(TaloranHelper.WaitReady()));
        Assert.Equal((path == "/Login" ? "old" : null, false), (TaloranHelper.UserId, TaloranHelper.IsAccountLost));
    }

    /// <summary>
    /// The silent server is given 15.5 seconds, just over the default timeout of 15, while a
    /// switched-off or refusing one fails at once.
    /// </summary>
    [Theory]
    [InlineData("off", 0.1f)]
    [InlineData("refusing", 0.1f)]
    [InlineData("silent", 15.5f)]
    public void Without_an_answer_the_game_goes_on_offline(string server, float seconds)
    {
        if (server == "off")
            Addresses.UseServer(Addresses.Off);
        else if (server == "refusing")
            Web.Refuse("server.test");
        else
            Web.KeepSilent("server.test");

        StartSetups();
        StepUntil(() => TaloranHelper.IsInitFinished, seconds);

        Assert.Equal([LoginResult.NetworkError], results);
        Assert.Equal(server == "off", Web.Sent.Count == 0);
        Assert.False(Alerts.IsOpen || ScreenLock.IsLock);
    }

    /// <summary>
    /// The second value lists the methods expected at /account. A retry first sends a HEAD, and
    /// only if that is answered does the login follow with a HEAD and a POST of its own. Where a
    /// retry cannot help, as without network, in maintenance or with a lost account, nothing is
    /// sent.
    /// </summary>
    [Theory]
    [InlineData("the network is back", "HEAD HEAD POST")]
    [InlineData("still refusing", "HEAD")]
    [InlineData("still silent", "HEAD")]
    [InlineData("refuses the login", "HEAD HEAD POST")]
    [InlineData("no network", "")]
    [InlineData("in maintenance", "")]
    [InlineData("account lost", "")]
    [InlineData("terms not agreed to", "")]
    [InlineData("session expired", "")]
    public void A_failed_login_is_repeated_where_that_can_help_once_for_all_who_ask(string server, string requests)
    {
        TaloranHelper.Info = new("old", "secret");
        if (server == "account lost")
            Web.Answer("/Login", """{"result":"fail","reason":"wrong user id or password"}""");
        else
            Web.Refuse("server.test");
        LogIn();
        Web.ForgetRules();
        Web.Answer("server.test", server == "in maintenance" ? "" : Good, server == "in maintenance" ? 503 : 200);
        if (server == "in maintenance")
            Finish(TaloranHelper.TryAgain()); // which learns of it
        else if (server == "still refusing")
            Web.Refuse("server.test");
        else if (server == "still silent")
            Web.KeepSilent("server.test");
        else if (server == "refuses the login")
            Web.Answer("/Login", "", 502);
        else if (server == "session expired")
            TaloranHelper.SetSessionExpire();
        (Device.IsOnline, Platform.IsTOSAgreed) = (server != "no network", server != "terms not agreed to");
        // Forgets the failed login and, in maintenance, the retry that learned of it, so that only
        // the retries below are counted.
        Web.Sent.Clear();

        for (var time = 0; time < 2; time++)
        {
            // Two callers at once have to share one run: the list of requests is as long as for a
            // single caller.
            var attempts = Task.WhenAll(TaloranHelper.TryAgain(), TaloranHelper.TryAgain());
            Assert.True(server == "the network is back" || TaloranHelper.IsInitFinished); // or others would wait, too
            Assert.All(Finish(attempts), connected => Assert.Equal(server == "the network is back", connected));
            Assert.Equal(requests, string.Join(' ', Web.SentTo("/account").Select(static request => request.Method)));
            // The sent requests are not cleared between rounds, so the expectation adds up. A
            // server that still refuses or keeps silent is asked again, and HEAD becomes HEAD
            // HEAD. In the other cases the second round sends nothing more.
            requests += server.StartsWith("still", StringComparison.Ordinal) ? $" {requests}" : "";
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_request_waits_at_the_door_of_the_built_in_server_and_fails_with_it(bool canStart)
    {
        var complaints = new List<string>();
        var folder = Path.Combine(Device.DataFolder, Addresses.BuiltInFolder);
        if (!canStart)
            File.WriteAllText(folder, "a file in the folder's place");
        using var server = new BuiltInServer(Time, complaints.Add);
        // The address exists from construction on, so the request can be sent before Start. It
        // runs on another thread, so the waiting below is in real time and not by steps of the
        // game.
        var probe = Task.Run(() => new BareClient(server.Address).Send(HttpMethod.Head, "/account"));

        server.Start(folder);

        RealWait.Until("the answer", () => probe.IsCompleted);
        Assert.Equal(canStart, probe.IsCompletedSuccessfully);
        RealWait.Until("the complaint", () => complaints.Count == (canStart ? 0 : 1));
    }

    [Theory]
    [InlineData("lets go")]
    [InlineData("outlasts the game")]
    public void While_another_program_holds_the_server_s_file_requests_wait_at_its_door(string holder)
    {
        var complaints = new List<string>();
        var folder = Directory.CreateDirectory(Path.Combine(Device.DataFolder, Addresses.BuiltInFolder)).FullName;
        using var backup = Database.Connect(Path.Combine(folder, Database.FileName));
        backup.Open();
        Tell("CREATE TABLE kept (value)");
        Tell("BEGIN EXCLUSIVE"); // nobody can see now whether the file is sound
        using var server = new BuiltInServer(Time, complaints.Add);
        var probe = Task.Run(() => new BareClient(server.Address).Send(HttpMethod.Head, "/account"));

        server.Start(folder);
        RealWait.Until("the complaint", () => complaints.Count == 1);
        // A locked file is not a damaged one: it must not be set aside, and the request goes on
        // waiting.
        Assert.Empty(Directory.GetFiles(folder, "*damaged*"));
        Assert.False(probe.IsCompleted);
        if (holder == "lets go")
            Tell("ROLLBACK");
        else
            server.Dispose();

        RealWait.Until("the answer", () => probe.IsCompleted);
        Assert.Equal(holder == "lets go", probe.IsCompletedSuccessfully);
        Assert.Single(complaints);

        void Tell(string sql)
        {
            using var command = backup.CreateCommand();
            command.CommandText = sql;
            command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void Credentials_that_cannot_be_read_are_not_replaced_by_a_new_account()
    {
        WholeFile.Write(CredentialsFile, "{ damaged"u8);

        LogIn();

        // A new account would overwrite the record of the old one, so the run fails instead and
        // leaves the file as it is.
        Assert.Equal([LoginResult.R7NLoginFail], results);
        Assert.Empty(Web.SentTo("/CreateId"));
        Assert.Equal("{ damaged", File.ReadAllText(CredentialsFile));
    }

    [Theory]
    [InlineData("server.db")]
    [InlineData("page in the wrong place")]
    [InlineData("credentials.json")]
    [InlineData("both gone")]
    public void The_game_goes_on_with_a_new_account_when_its_own_server_has_lost_the_old(string damaged)
    {
        var folder = Path.Combine(Device.DataFolder, Addresses.BuiltInFolder);
        // One whole run of the game: it starts a server on the same folder, logs in with what is
        // stored and disposes of the server again, so the next call finds only what reached the
        // disk.
        string Start()
        {
            using var server = new BuiltInServer(Time, static _ => { });
            Addresses.UseServer(server.Address, isBuiltIn: true);
            Web.ForgetRules();
            server.Start(folder);
            (TaloranHelper.Info, TaloranHelper.CurrentState) = (null, LoginState.Disconnected);
            Finish(TaloranHelper.ManualInitAsync());
            return TaloranHelper.UserId!;
        }
        StartSetups();
        Preferences.Set("progress", 12);
        var old = Start();
        Assert.Equal(old, Start());
        var file = Path.Combine(folder, "server.db");
        if (damaged == "both gone")
            File.Delete(file);
        else if (damaged == "page in the wrong place")
        {
            // Copies the seventh block of 4096 bytes over the third, so the file keeps its size
            // and header but holds a wrong page. It must be at least 28,672 bytes long, or AsSpan
            // throws.
            var bytes = File.ReadAllBytes(file);
            bytes.AsSpan(6 * 4096, 4096).CopyTo(bytes.AsSpan(2 * 4096)); // passwords, where accounts are looked up
            File.WriteAllBytes(file, bytes);
        }
        else
            File.WriteAllText(Path.Combine(folder, damaged), "{ damaged, and long enough to be a header of something");

        var account = Start();
        StepUntil(static () => Sight.Shows("Your progress is still here"));
        Click("OK");

        Assert.NotEqual(old, account);
        // Another start returns the same new account, so the change lasts, and it brings no second
        // message.
        Assert.Equal((account, 12, false), (Start(), Preferences.GetInt("progress"), Alerts.IsOpen));
        Assert.NotEmpty(Directory.GetFiles(folder, "*-2026*"));
    }

    [Fact]
    public void The_loss_of_an_account_is_told_once_there_is_a_new_one()
    {
        AllowErrors("disk full");
        Addresses.UseServer("http://127.0.0.1:1", isBuiltIn: true);
        TaloranHelper.Info = new("old", "secret");
        Web.Answer("127.0.0.1", Good);
        Web.Answer("/Login", """{"result":"fail","reason":"wrong user id or password"}""");
        Web.Answer("/CreateId", """{"result":"no","reason":"disk full"}""");
        LogIn();
        Pass(1);
        Assert.Equal((LoginResult.R7NLoginFail, false), (results[^1], Alerts.IsOpen));

        // Only /CreateId changes; /Login goes on refusing the old user.
        Web.Answer("/CreateId", Good);
        (TaloranHelper.Info, TaloranHelper.CurrentState) = (null, LoginState.Disconnected);
        Finish(TaloranHelper.ManualInitAsync());
        StepUntil(static () => Sight.Shows("So you have a new account there"));
    }

    [Theory]
    [InlineData("New account", true)]
    [InlineData("Not now", false)]
    public void On_another_server_the_player_decides_about_a_new_account(string answer, bool beginsAnew)
    {
        TaloranHelper.Info = new("old", "secret");
        Web.Answer("/Login", """{"result":"fail","reason":"wrong user id or password"}""");
        LogIn();
        Assert.Equal((LoginResult.R7NLoginFail, true), (results[^1], TaloranHelper.IsAccountLost));
        StepUntil(static () => Sight.Shows("Account not found"));

        // This server is not built in, so the run stops at the lost account and asks. New account
        // leads to /CreateId, which the general rule answers with the user new; Not now keeps the
        // old credentials and the mark of the loss.
        Click(answer);
        Pass(1);

        Assert.Equal((beginsAnew ? "new" : "old", beginsAnew, !beginsAnew),
            (TaloranHelper.UserId, TaloranHelper.IsReady, TaloranHelper.IsAccountLost));
    }

    [Fact]
    public void Each_server_has_credentials_of_its_own_and_old_ones_leave_the_preferences()
    {
        Preferences.Set("TALORAN_LOGIN_INFO", """{"userId":"old","password":"secret"}""");
        // Reading the user moves the old entry out of the preferences into the credentials of the
        // current server, where the last line finds it again.
        Assert.Equal("old", TaloranHelper.UserId);
        Assert.False(Preferences.Has("TALORAN_LOGIN_INFO"));

        Assert.Null(UserAt("http://127.0.0.1:1", isBuiltIn: true));
        TaloranHelper.Info = new("local", "secret");

        // Built-in servers share one set of credentials whatever their port, so the user stored at
        // port 1 is found at port 2. The same address not marked as built in has none.
        Assert.Equal("local", UserAt("http://127.0.0.1:2", isBuiltIn: true));
        Assert.Null(UserAt("http://127.0.0.1:2"));
        Assert.Equal("old", UserAt("https://server.test"));
    }

    [Fact]
    public void Everybody_who_waits_after_a_maintenance_gets_the_same_new_login()
    {
        Web.Answer(
            "/account", "", 503, ("Retry-After", "Thu, 01 Jan 2026 13:30:00 GMT"), ("Date", "Thu, 01 Jan 2026 12:00:00 GMT"));
        StartSetups();
        Assert.False(Finish(TaloranHelper.WaitReady()));
        Assert.Contains("Jan 1, 1:30 PM", TaloranHelper.GetServiceUnavailableMessage());

        // Two hours take the clock past the announced end, which lies 90 minutes after the
        // server's Date. Both waiting callers then share one new login, so just one Success is
        // added.
        Time.Advance(2 * 3600);
        Web.Answer("/account", Good);

        Assert.Equal([true, true], Finish(Task.WhenAll(TaloranHelper.WaitReady(), TaloranHelper.WaitReady())));
        Assert.Equal([LoginResult.ServiceUnavailable, LoginResult.Success], results);
        Assert.Equal("", TaloranHelper.GetServiceUnavailableCachedDataMessage());
    }

    /// <summary>
    /// A login ban makes the game itself delete the account with one request; an account already
    /// deleted needs none.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"deleted"}""", "Account Deleted", 0)]
    [InlineData("""{"result":"success","accessToken":"t","ban_infos":[{"reason":"LOGIN_BAN"}]}""", "Account Banned", 1)]
    public void An_account_that_is_gone_ends_the_game_and_wipes_the_next_start(string answer, string title, int deletions)
    {
        TaloranHelper.Info = new("old", "secret");
        CredentialStore.Set("FB_LB_INFO", new { token = "token" });
        Preferences.Set("progress", 12);
        var file = CredentialsFile;
        Web.Answer("/Login", answer);
        StartSetups();
        StepUntil(() => Sight.Shows(title));

        Click("Quit Game");

        Assert.False(App.IsRunning);
        Assert.Empty(results);
        Assert.Equal(deletions, Web.SentTo("/DeleteId").Count());
        Addresses.UseServer(Addresses.Off);
        // Plays the part of the next start, which clears the credentials, the preferences and the
        // note that told it to.
        TaloranHelper.CheckAccountDeletion();
        Assert.False(File.Exists(file) || Preferences.Has("progress") || Preferences.Has("ACCOUNT_DELETED_BY_TALORAN"));
    }

    [Fact]
    public void Other_bans_let_the_player_in_and_close_the_store()
    {
        TaloranHelper.Info = new("old", "secret");
        // The case of the reason counts: login_ban is not LOGIN_BAN and lets the player in. Its
        // expiry soon is no date and is shown as empty text, while 09:00 at +09:00 comes out as
        // 00:00 in UTC.
        Web.Answer("/Login", """
            {"result":"success","accessToken":"t","ban_infos":[
                {"reason":"login_ban","expiredAt":"soon"}, {"reason":"IAP_BLOCK","expiredAt":"2026-03-01T09:00:00+09:00"}]}
            """);
        LogIn();
        this.StartStore(new ScriptedStore());

        var output = Finish(Store.Ledgerwick.Purchase("coin120"));

        Assert.True(TaloranHelper.IsReady);
        Assert.Equal((Store.Reason.IAPBanUser, "2026-03-01 00:00:00"), (output.Reason, output.DetailReason));
        Assert.Equal("", TaloranHelper.BanInfos[0].GetExpiredAtLocalString());
    }

    /// <summary>
    /// The phrase alone does not decide: as a bare body it expires the session even with status
    /// 200, but inside a successful answer, here as a name, it is just text.
    /// </summary>
    [Theory]
    [InlineData(401, """{"message":"Invalid authentication credentials"}""", true)]
    [InlineData(200, "Invalid authentication credentials", true)]
    [InlineData(200, """{"result":"success","name":"Invalid authentication credentials"}""", false)]
    public void Only_a_failed_answer_expires_the_session(int status, string answer, bool expires)
    {
        PretendLogin();
        var times = 0;
        TaloranHelper.OnSessionExpired += () => times++;
        Web.Answer("/DeleteId", answer, status);

        Finish(Task.WhenAll(TaloranBackend.DeleteId("token"), TaloranBackend.DeleteId("token")));

        Assert.Equal((expires ? 1 : 0, !expires), (times, TaloranHelper.IsReady));
        Assert.False(Finish(TaloranHelper.ManualInitAsync()));
    }

    /// <summary>
    /// The script in the tag picks Traditional Chinese, zh alone gives Simplified, and a language
    /// without a text of its own falls back to English.
    /// </summary>
    [Theory]
    [InlineData("zh-Hant-TW", "伺服器正在維護中。\n請於 X 之後重試。")]
    [InlineData("zh", "服务器正在维护中。\n请在 X 之后重试。")]
    [InlineData("pt-BR", "O servidor está em manutenção.\nTente novamente após X.")]
    [InlineData("fi-FI", "The server is under maintenance.\nPlease try again after X.")]
    public void The_maintenance_is_told_in_the_language_of_the_system(string language, string message) =>
        Assert.Equal(message, MaintenanceTexts.Of(language).Message("X"));

    [Fact]
    public void Sections_follow_the_environment_and_may_be_written_as_text()
    {
        // The staging section is written as a string that holds JSON, the dev section as an
        // object, and both must be readable. The closing slash of loginUrl goes, the plain http
        // address is turned into none, and the missing timeout becomes 15.
        ConfigManager.Config = Json.Read<R7QXConfig>("""
            {"TargetEnv":"Production","configs":{
                "staging":{"taloran":"{\"loginUrl\":\"https://staging.test/\",\"socialUrl\":\"http://plain.test\"}"},
                "dev":{"taloran":{"timeOutSec":2}}}}
            """);
        Assert.Equal(
            ("https://staging.test", "", 15), (TaloranConfig.LoginUrl, TaloranConfig.SocialUrl, TaloranConfig.TimeOutSec));

        ConfigManager.TargetEnvironment = R7QXEnvironment.Development;
        Assert.Equal(("", 2), (TaloranConfig.LoginUrl, TaloranConfig.TimeOutSec));

        ExpectError("envConfig is null production");
        Assert.Null(ConfigManager.GetConfig<TaloranConfig>(R7QXEnvironment.Production, ConfigKey.Taloran));
    }

    [Fact]
    public void Each_service_reads_its_own_section_and_one_without_a_section_is_off()
    {
        ConfigManager.Config = Json.Read<R7QXConfig>("""
            {"configs":{"staging":{
                "pemba":{"url":"https://pemba.test"},
                "imprinta":{"url":"https://save.test","timeOutSec":4,"useAnonymousSync":true}}}}
            """);

        Assert.Equal(("https://pemba.test", 15), (PembaConfig.Url, PembaConfig.TimeOutSec));
        Assert.Equal(
            ("https://save.test", 4, true), (ImprintaConfig.Url, ImprintaConfig.TimeOutSec, ImprintaConfig.UseAnonymousSync));
        Assert.Equal(("", 15), (CommonDBConfig.Url, CommonDBConfig.TimeOutSec));
    }

    /// <summary>
    /// Clears the info in memory after the change of server, so that the user is read from what is
    /// stored for that server; null means there is none.
    /// </summary>
    static string? UserAt(string server, bool isBuiltIn = false)
    {
        Addresses.UseServer(server, isBuiltIn);
        TaloranHelper.Info = null;
        return TaloranHelper.UserId;
    }
}
