/*
 * Plays the Facebook and Google bridges against a scripted sign-in service, so that each test
 * decides when a login ends and with what. A bridge's Login hands the service a callback, the test
 * calls it through service.Answer, and the bridge's verdict lands in answers. Login therefore has
 * to come before Answer. What a bridge remembers is often read back through a newly made bridge,
 * which shows that it was stored and not just held in memory.
 */
using Cellora.Account;

namespace Cellora.Game.Tests;

/// <summary>The bridges before a sign-in service as phones have it.</summary>
public sealed class LoginBridgeTests : GameTest
{
    readonly ScriptedSignIn service = new();
    readonly List<bool> answers = [];

    public LoginBridgeTests()
    {
        HearWarnings();
        StartPlatform();
        ISignIn.Link.Replace(service);
    }

    static FacebookLoginBridge Facebook => (FacebookLoginBridge)TaloranHelper.GetLoginBridge(LoginBridge.TYPE.FACEBOOK)!;

    /// <summary>
    /// Without the limit, the picture's url is taken from the queried text. With it there is no
    /// text, and the picture comes from the profile in Reply. An answer that is empty or no JSON
    /// turns a sign-in that had a token into a failed login.
    /// </summary>
    [Theory]
    [InlineData(false, """{"data":{"url":"from the query"}}""", "from the query")]
    [InlineData(true, null, "from the profile")]
    [InlineData(false, "{}", null)]
    [InlineData(false, "no json", null)]
    public void A_login_is_remembered_only_when_the_service_has_told_who_it_is(bool isLimited, string? text, string? picture)
    {
        ATTChecker.PretendedStatus = isLimited ? ATTrackingAuthorizationStatus.DENIED : null;
        service.Reply = new() { Text = text, Profile = new("7") { Picture = "from the profile" } };

        Facebook.Login(answers.Add);
        // This profile carries an id but no picture, so the expected picture can only have come
        // from the reply that follows.
        service.Answer!(new() { Token = "token", Profile = new("7") });

        Assert.Equal([picture != null], answers);
        Assert.Equal((isLimited, picture), (service.Request!.IsLimited, new FacebookLoginBridge().Info?.picture));
        Assert.False(Preferences.Has("FB_LB_INFO"));
    }

    [Theory]
    [InlineData(LoginBridge.TYPE.FACEBOOK)]
    [InlineData(LoginBridge.TYPE.GOOGLE)]
    internal void Every_failure_calls_back_once(LoginBridge.TYPE type)
    {
        var bridge = TaloranHelper.GetLoginBridge(type)!;
        // A token alone is not enough: without a profile the login fails just like a null answer
        // or an error.
        foreach (var answer in new SignInAnswer?[] { null, new() { Error = "no" }, new() { Token = "without a profile" } })
        {
            bridge.Login(answers.Add);
            service.Answer!(answer);
        }
        ExpectError("no service to sign in at");
        ISignIn.Link.Replace(null);
        // With no service linked nobody is left to call Answer, so the bridge has to report the
        // fourth false by itself.
        bridge.Login(answers.Add);

        Assert.Equal([false, false, false, false], answers);
    }

    [Fact]
    public void The_next_start_knows_who_has_signed_in_until_they_sign_out()
    {
        new GoogleLoginBridge().Login(answers.Add);
        service.Answer!(new() { Token = "token", Profile = new("7") { Email = "ada@example.com" } });

        // The text is compared whole, so the order of the fields and the written nulls count too.
        Assert.Equal("""{"email":"ada@example.com","id":"7","idToken":null,"serverAuthCode":null,"displayName":null}""",
            Preferences.GetText("GO_LB_INFO"));
        Assert.Equal("7", new GoogleLoginBridge().UniqueId);
        new GoogleLoginBridge().Logout();
        Assert.Null(new GoogleLoginBridge().UniqueId);
    }

    [Fact]
    public void An_account_is_not_deleted_when_the_fresh_sign_in_fails()
    {
        PretendLogin();
        TaloranHelper.LoggedInType = LoginBridge.TYPE.FACEBOOK;

        var deletion = TaloranHelper.DeleteUser();
        // The deletion is still waiting for the sign-in here. These eleven seconds make it slow
        // enough for the one warning expected below.
        Pass(11);
        service.Answer!(null);

        Assert.Equal("Login Failed", Finish(deletion).Reason);
        Assert.Contains("DeleteUser took", Assert.Single(Warnings));
        Assert.Empty(Web.SentTo("/DeleteId"));
    }

    [Fact]
    public void A_player_who_comes_back_without_an_answer_waits_three_seconds()
    {
        Facebook.Login(answers.Add);
        Facebook.OnApplicationPause(false);
        Pass(2.5f);
        Assert.Empty(answers);

        // Now 3.5 seconds have passed since the return, so the bridge has given up with false. The
        // answer that comes afterwards must neither add a second verdict nor sign the player in.
        Pass(1);
        service.Answer!(new() { Token = "too late", Profile = new("7") });

        Assert.Equal([false], answers);
        Assert.Null(Facebook.UniqueId);
    }

    [Fact]
    public void Friends_come_as_plain_ids()
    {
        TaloranHelper.LoggedInType = LoginBridge.TYPE.FACEBOOK;
        // The two friends have id and name in different order, so the ids must be found by key and
        // not by position.
        service.Reply = new() { Text = """{"data":[{"id":"1","name":"Ada"},{"name":"Bo","id":"2"}]}""" };
        Assert.Equal(["1", "2"], Finish(TaloranHelper.GetFriends()));

        service.Reply = new() { Error = "no" };
        Assert.Empty(Finish(TaloranHelper.GetFriends())!);
    }

    [Fact]
    public void A_service_that_never_starts_does_not_hold_up_a_logout()
    {
        (TaloranHelper.LoggedInType, Facebook.Info, service.IsReady) = (LoginBridge.TYPE.FACEBOOK, new() { userId = "7" }, false);

        // The service is not ready and stays so, yet the logout has to end and clear the login on
        // this side.
        Finish(TaloranHelper.SocialLogout());

        Assert.Equal((false, null), (TaloranHelper.IsSocialLoggedIn, Facebook.UniqueId));
    }

    sealed class ScriptedSignIn : ISignIn
    {
        public SignInRequest? Request { get; private set; }

        public Action<SignInAnswer?>? Answer { get; private set; }

        public SignInAnswer Reply { get; set; } = new() { Text = """{"data":{}}""" };

        public bool IsReady { get; set; } = true;

        public bool IsSignedIn => true;

        public string? Proof => null;

        /// <summary>
        /// Keeps the callback without calling it, unlike Query and CurrentProfile, which answer
        /// with Reply before they return.
        /// </summary>
        public void SignIn(SignInRequest request, Action<SignInAnswer?> answer) => (Request, Answer) = (request, answer);

        public void SignOut(bool revokesAccess) { }

        public void Query(string path, Action<SignInAnswer> answer) => answer(Reply);

        public void CurrentProfile(Action<SignInAnswer> answer) => answer(Reply);
    }
}
