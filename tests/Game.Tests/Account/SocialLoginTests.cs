/*
 * Takes the sync code login through its prompts and on to a running server, then compares what the
 * server, the game and the sign-in service each believe. The constructor logs in an account of its
 * own, ownId, and gathers the outcomes of social logins and of starts in results. The field code
 * ties the helpers together: MakeCode replaces it with the one the game made, LinkElsewhere gives
 * it to another account, and EnterCode types it in. A conflict thus needs LinkElsewhere before
 * EnterCode or StartAgain. ScriptedResolver decides how such a conflict ends.
 */
using Cellora.Account;

namespace Cellora.Game.Tests;

/// <summary>The sync code against the real server. The player's other device is a bare client.</summary>
public sealed class SocialLoginTests : GameTest
{
    readonly ScriptedResolver resolver = new();
    readonly List<LoginResult> results = [];
    readonly TestServer server;
    readonly string ownId;
    /// <summary>
    /// The server does not know this code until a test links it, which is what makes it a code from
    /// another server below.
    /// </summary>
    string code = SyncCode.Make();

    public SocialLoginTests()
    {
        server = StartServer();
        TaloranHelper.SetDuplicateLoginResolver(resolver);
        TaloranHelper.SetDuplicateLoginResolver(new ScriptedResolver()); // of the same order, so it is never asked
        LogIn();
        R7NLogger.EnableLocalLog = true;
        // Subscribed after LogIn, so the login of the setup adds nothing to results.
        TaloranHelper.OnCompleteSocialLogin += (result, _) => results.Add(result);
        TaloranHelper.OnCompleteInit += (result, _) => results.Add(result);
        ownId = TaloranHelper.UserId!;
    }

    /// <summary>
    /// The account that holds the code according to the server, or null when no sign-in is stored.
    /// </summary>
    string? Owner => server.Ask(database => database.Value<string>("SELECT user_id FROM sign_ins"));

    [Theory]
    [InlineData(LoginBridge.TYPE.GOOGLE)]
    [InlineData(LoginBridge.TYPE.FACEBOOK)]
    internal void A_new_code_is_linked_kept_secret_and_can_be_disconnected(LoginBridge.TYPE type)
    {
        var login = TaloranHelper.SocialLogin(type);
        Click("Make a new code");

        Assert.Equal(LoginResult.Success, Finish(login));
        // Everything below is checked after a new start, so the link has to outlive the login that
        // made it.
        StartAgain();
        Assert.Equal((ownId, type), (Owner, TaloranHelper.LoggedInType));
        Assert.Empty(Finish(TaloranHelper.GetFriends())!);
        // Proves that the log was written at all. Without this line the search for secrets would
        // also pass on an empty console.
        Assert.Contains(Console, line => line.Text.Contains(ownId, StringComparison.Ordinal));
        string[] secrets = [ISignIn.Link.Other!.Proof!, TaloranHelper.Info!.password, TaloranHelper.AccessToken!];
        foreach (var secret in secrets)
            Assert.DoesNotContain(Console, line => line.Text.Contains(secret, StringComparison.Ordinal));

        // The link has to go in three places: the server's table, the game's login state and the
        // sign-in service.
        Assert.True(Finish(TaloranHelper.DisconnectSocialLogin()));
        Assert.Equal((null, false, false), (Owner, TaloranHelper.IsSocialLoggedIn, ISignIn.Link.Other!.IsSignedIn));
    }

    /// <summary>
    /// Letters of the right length that form no code are refused without asking the server, hence 0
    /// questions. A well-formed code that the server has never seen costs one.
    /// </summary>
    [Theory]
    [InlineData("a slip of the finger", "not a sync code", 0)]
    [InlineData("made on another server", "doesn't know that code", 1)]
    public void A_code_that_leads_nowhere_connects_nothing(string origin, string words, int questions)
    {
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Enter a code");
        Type((origin == "a slip of the finger" ? new string('A', code.Length) : code) + "\n");
        StepUntil(() => Sight.Shows(words));
        // A wrong code leaves the prompt open, so the login ends only with this click and counts
        // as a failure of the sign-in itself.
        Click("Cancel");

        Assert.Equal((LoginResult.NativeLoginFail, null), (Finish(login), Owner));
        Assert.Equal(questions, Web.SentTo("/social").Count());
    }

    /// <summary>
    /// SelectServer moves the player to the other account, which keeps the code. SelectClient keeps
    /// the player's account and moves the code to it. When the step after the choice returns false
    /// or throws (null), account, token and code all stay as they were, whatever the choice.
    /// </summary>
    [Theory]
    [InlineData(ResolveDuplicateLoginResult.SelectServer, true, false, false)]
    [InlineData(ResolveDuplicateLoginResult.SelectClient, true, true, true)]
    [InlineData(ResolveDuplicateLoginResult.SelectServer, false, true, false)]
    [InlineData(ResolveDuplicateLoginResult.SelectServer, null, true, false)]
    [InlineData(ResolveDuplicateLoginResult.Error, false, true, false)]
    internal void The_code_of_another_account_ends_as_the_resolver_says(
        ResolveDuplicateLoginResult choice, bool? follows, bool keepsAccount, bool takesCode)
    {
        AllowErrors(ScriptedResolver.Failure);
        (resolver.Choice, resolver.Follows) = (choice, follows);
        // The token is taken before the code is entered, so that the comparison below can tell
        // whether the account was swapped.
        var (other, ownToken) = (LinkElsewhere(), TaloranHelper.AccessToken);

        EnterCode();

        TaloranHelper.Info = null; // what counts is what is stored
        Assert.Equal([follows == true ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.R7NLoginFail], results);
        Assert.Equal((keepsAccount ? ownId : other, keepsAccount), (TaloranHelper.UserId, TaloranHelper.AccessToken == ownToken));
        Assert.Equal(takesCode ? ownId : other, Owner);
        // Even a failed login leaves the player ready to play with the old account. Only the
        // social login is missing.
        Assert.Equal((true, follows == true), (TaloranHelper.IsReady, TaloranHelper.IsSocialLoggedIn));
        Assert.Equal(follows == true, ISignIn.Link.Other!.IsSignedIn);
    }

    /// <summary>
    /// Either the resolver becomes ready and the player changes to the other account, or the start
    /// stops waiting and goes on with the player's own.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_code_that_was_taken_elsewhere_waits_for_the_title_page(bool getsReady)
    {
        MakeCode();
        // Passing ownId as the previous holder lets the other device take over a code that is
        // already linked.
        var other = LinkElsewhere(previousId: ownId);
        (resolver.IsStartingUp, resolver.IsReadyToResolve, TaloranHelper.CurrentState) = (true, false, LoginState.Disconnected);
        var start = TaloranHelper.ManualInitAsync();
        // While the resolver reports that it is starting up, even 30 seconds do not end the wait.
        Pass(30);
        Assert.Equal(LoginState.DuplicateLogin, TaloranHelper.CurrentState);

        resolver.IsStartingUp = false;
        // The wait for readiness survives these 13 seconds. If the resolver stays unready after
        // them, Finish runs on until the start gives up and succeeds without a change, with
        // IsCodeElsewhere set.
        Pass(13);
        resolver.IsReadyToResolve = getsReady;
        Finish(start);

        Assert.Equal(getsReady ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.Success, results[^1]);
        Assert.Equal((getsReady ? other : ownId, !getsReady), (TaloranHelper.UserId, TaloranHelper.IsCodeElsewhere));
        Assert.Equal(code, ISignIn.Link.Other!.Proof);
    }

    /// <summary>
    /// A failed request and a plain "fail" say nothing about the code, so it is kept. "not found"
    /// is the one answer here that disconnects it. The start succeeds in all three cases.
    /// </summary>
    [Theory]
    [InlineData(500, "", true)]
    [InlineData(200, """{"result":"fail"}""", true)]
    [InlineData(200, """{"result":"not found"}""", false)]
    public void The_start_drops_the_code_only_when_the_server_says_that_nobody_has_it(int status, string answer, bool isKept)
    {
        MakeCode();
        // Scripted after MakeCode, so the code is first linked on the real server and only the
        // question at the next start gets this answer.
        Web.Answer("/GetSocialId", answer, status);

        StartAgain();

        Assert.Equal((LoginResult.Success, isKept), (results[^1], TaloranHelper.IsSocialLoggedIn));
        Assert.Equal(isKept, ISignIn.Link.Other!.IsSignedIn);
    }

    [Fact]
    public void A_code_that_was_entered_for_another_server_does_not_count_as_connected()
    {
        MakeCode();
        CredentialStore.Delete("SYNC_CODE"); // as after a change of server: the preferences stay, the credentials are others

        StartAgain();

        Assert.Equal((LoginResult.Success, false), (results[^1], TaloranHelper.IsSocialLoggedIn));
    }

    [Fact]
    public void A_session_that_expires_on_the_way_stays_expired_and_keeps_the_code()
    {
        MakeCode();
        Web.Answer("/GetSocialId", ResponseMessages.SessionExpired, 401);

        StartAgain();

        // The expired session must not be covered up by a later success, and it is no reason to
        // forget the code either.
        Assert.Equal((LoginResult.R7NLoginFail, LoginState.SessionExpired), (results[^1], TaloranHelper.CurrentState));
        Assert.True(TaloranHelper.IsSocialLoggedIn);
    }

    /// <summary>
    /// A 503 is told apart from other failures as ServiceUnavailable. A success that names a user
    /// but brings no password still fails, as nobody could log in with it.
    /// </summary>
    [Theory]
    [InlineData("/GetSocialId", 503, "", LoginResult.ServiceUnavailable, "SocialLogin GetSocialId service unavailable")]
    [InlineData("/GetSocialId", 500, "", LoginResult.R7NLoginFail, "SocialLogin GetSocialId response is null")]
    [InlineData("/GetSocialId", 200, """{"result":"success","userId":"x"}""", LoginResult.R7NLoginFail, "linkedPassword is null")]
    [InlineData(
        "/LinkSocialId", 200, """{"reason":"no"}""", LoginResult.R7NLoginFail, "SocialLogin LinkSocialId fail. ServerError / no")]
    internal void A_refusal_is_told_once_with_its_reason(
        string path, int status, string answer, LoginResult result, string reason)
    {
        Web.Answer(path, answer, status);

        MakeCode();

        // Exactly one entry: a refusal must not be reported a second time on its way out.
        Assert.Equal([result], results);
        Assert.Equal((reason, false), (TaloranHelper.OnCompleteSocialLoginFailReason, TaloranHelper.IsSocialLoggedIn));
    }

    [Fact]
    public void Deleting_removes_the_account_from_the_server()
    {
        MakeCode();
        // Listening starts after the link is made, so only events of the deletions are counted.
        var events = RecordedEvents.Listen();

        Assert.True(Finish(TaloranHelper.DeleteUser()).IsOk);
        Assert.DoesNotContain(ownId, server.Dump());
        Assert.Empty(events.Lines);

        // The account is gone by now, so the second deletion meets an expired session, and this
        // failure records the one event.
        Assert.StartsWith("DeleteId fail. SessionExpired", Finish(TaloranHelper.DeleteUser()).Reason);
        Assert.Single(events.Lines);
    }

    [Fact]
    public void Outside_code_can_change_to_the_account_of_a_sign_in()
    {
        var other = LinkElsewhere();
        var socialId = SyncCode.SocialIdOf(code);
        using var cancel = new CancellationTokenSource();
        var cancelled = TaloranBaseExtern.GetLinkedSocialInfoAsync("GOOGLE", socialId, code, cancel.Token);
        cancel.Cancel();
        // A cancelled request gives null and does not throw.
        Assert.Null(Finish(cancelled));
        // The code belongs to the other account, so linking it to this one is refused.
        Assert.False(Finish(TaloranBaseExtern.LinkSocialInfoToServerAsync("GOOGLE", socialId, code, default)));

        var found = Finish(TaloranBaseExtern.GetLinkedSocialInfoAsync("GOOGLE", socialId, code, default));

        // Asking for the linked account changes nothing yet. The change happens in the replace
        // call that follows.
        Assert.Equal(ownId, TaloranHelper.UserId);
        Assert.True(TaloranBaseExtern.ReplaceCurrentUserInfoWithRequestedInfo(found));
        Assert.Equal($"userId:{other}", TaloranBaseExtern.GetCurrentLoginInfo().ToString());
    }

    /// <summary>
    /// Links the current code to a new player, as another device would, and returns that player's
    /// id. If the code already has an owner, previousId names them; empty stands for a first link.
    /// </summary>
    string LinkElsewhere(string previousId = "")
    {
        var other = server.NewPlayer();
        var socialId = SyncCode.SocialIdOf(code);
        other.Post("/social/LinkSocialId", new { socialType = "GOOGLE", socialId, socialToken = code, previousId });
        return other.UserId;
    }

    void MakeCode()
    {
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Make a new code");
        // Read before the login finishes, so the code is known however the login ends.
        code = ISignIn.Link.Other!.Proof!;
        Finish(login);
    }

    void EnterCode()
    {
        var login = TaloranHelper.SocialLogin(SyncCodeSignIn.LoginType);
        Click("Enter a code");
        // Typed as a person might copy it: a space in front, in groups, in small letters and with
        // the letter o for zero. The login has to recognise the code all the same.
        Type($" {SyncCode.InGroups(code).ToLowerInvariant().Replace('0', 'o')}\n");
        Finish(login);
    }

    /// <summary>
    /// Imitates a new start within the same process. The state has to be Disconnected first, and
    /// other static state stays as it is.
    /// </summary>
    void StartAgain()
    {
        TaloranHelper.CurrentState = LoginState.Disconnected;
        Finish(TaloranHelper.ManualInitAsync());
    }

    sealed class ScriptedResolver : IDuplicateLoginResolver
    {
        public const string Failure = "the resolver breaks";

        public ResolveDuplicateLoginResult Choice { get; set; } = ResolveDuplicateLoginResult.SelectServer;

        /// <summary>Without an answer it throws.</summary>
        public bool? Follows { get; set; } = true;

        public int ExecuteOrder => 0;

        public bool IsReadyToResolve { get; set; } = true;

        public bool IsStartingUp { get; set; }

        public Task<ResolveDuplicateLoginResult> Execute(string client, string clientToken, string server, string serverToken) =>
            Task.FromResult(Choice);

        /// <summary>
        /// The exception is thrown by the call itself and not carried in the task, because the
        /// argument is worked out before a task exists.
        /// </summary>
        public Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result) =>
            Task.FromResult(Follows ?? throw new InvalidOperationException(Failure));
    }
}
