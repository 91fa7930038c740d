/*
 * Checks the small key-value record behind CommonDBPrefs: when it is read from its server or
 * replaced there, how unsent changes are kept, and what becomes of a damaged stored text. The
 * constructor pretends a login and lets a scripted address answer with bare success, so a test
 * overrides just the answer it needs before it reports a sync, logs in or saves. Results are
 * judged by the requests that Web has recorded and by the values read back.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class KeyValueTests : GameTest
{
    const string Success = """{"result":"success"}""";
    const string Record = """{"result":"success","common":{"intDataMap":{"lives":9}}}""";

    public KeyValueTests()
    {
        StartSetups();
        PretendLogin();
        CommonDBConfig.Section.Config = new() { url = "https://values.test" };
        Web.Answer("values.test", Success);
    }

    /// <summary>
    /// The device starts with 1 life and Record holds 9, so 9 proves that the server's record was
    /// taken over. A successful read without a common part leaves the 1 in place.
    /// </summary>
    [Theory]
    [InlineData(SyncResult.Success, ResolveDataConflictResult.None, Record, "/Read", 9)]
    [InlineData(SyncResult.Success, ResolveDataConflictResult.SelectServer, Success, "/Read", 1)]
    [InlineData(SyncResult.Success, ResolveDataConflictResult.SelectClient, Record, "/Replace", 1)]
    [InlineData(SyncResult.Success, ResolveDataConflictResult.Error, Record, "", 1)]
    [InlineData(SyncResult.Fail, ResolveDataConflictResult.SelectClient, Record, "", 1)]
    internal void The_record_follows_the_cloud_save(
        SyncResult result, ResolveDataConflictResult choice, string answer, string call, int lives)
    {
        CommonDBPrefs.SetInt("lives", 1);
        Web.Answer("values.test", answer);

        ImprintaHelper.TellOfSync(result, choice);
        StepUntil(static () => CommonDBPrefs.IsReady);

        // Joining the paths checks their number too: a second call would lengthen the text, and no
        // call gives an empty one.
        Assert.Equal(call, string.Concat(Web.SentTo("values.test").Select(static request => request.Address!.AbsolutePath)));
        Assert.Equal(lives, CommonDBPrefs.GetInt("lives"));
    }

    [Fact]
    public void Without_a_cloud_save_the_login_sends_the_devices_record()
    {
        // The stored form says intData where requests say intDataMap, so it has to be in place
        // before the login reads it.
        Preferences.Set("CommonDBPrefs_production", """{"intData":{"lives":3}}""");
        Addresses.UseServer("https://server.test");
        Web.Answer("server.test", """{"result":"success","accessToken":"token"}""");

        Finish(TaloranHelper.InitAsync());

        StepUntil(static () => CommonDBPrefs.IsReady);
        Assert.Contains("\"lives\":3", ScriptedWeb.BodyOf(Web.SentTo("/Replace").Last()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Changes_that_did_not_arrive_go_out_with_the_next_save(bool wasConnected)
    {
        TaloranHelper.CurrentState = wasConnected ? LoginState.Connected : LoginState.Disconnected;
        Web.Refuse("/Update");
        CommonDBPrefs.SetFloat("pace", 1.5f);
        // Reading an absent key with a default must not create an entry, as the empty intDataMap
        // expected below shows.
        Assert.Equal(5, CommonDBPrefs.GetInt("only read", 5));
        CommonDBPrefs.Save();
        Pass(0.2f);

        // This save changes just the name; pace has to come along from the earlier one, which was
        // refused or made while disconnected.
        TaloranHelper.CurrentState = LoginState.Connected;
        CommonDBPrefs.SetString("name", "Ada");
        CommonDBPrefs.Save();
        Pass(0.2f);

        Assert.Equal("""{"intDataMap":{},"floatDataMap":{"pace":1.5},"stringDataMap":{"name":"Ada"}}""",
            ScriptedWeb.BodyOf(Web.SentTo("/Update").Last()));
    }

    [Fact]
    public void The_access_token_is_the_key_and_its_refusal_ends_the_session()
    {
        var server = Listen(static call => call.Answer(ResponseMessages.SessionExpired));
        CommonDBConfig.Section.Config = new() { url = server.Address };

        Assert.Null(Finish(CommonDBBackend.Create(TaloranHelper.AccessToken)));

        Assert.Equal(
            ("/Create", "token-1", ""), (server.Calls[0].Target, server.Calls[0].Headers["apiKey"], server.Calls[0].Text));
        Assert.Equal(LoginState.SessionExpired, TaloranHelper.CurrentState);
    }

    /// <summary>
    /// A null map beside a good one costs nothing, while a cut-off text or an array counts as
    /// empty; in each case the record still accepts pace.
    /// </summary>
    [Theory]
    [InlineData("""{"intData":{"lives":3},"floatData":null}""", 3)]
    [InlineData("""{"intData":""", 0)]
    [InlineData("[]", 0)]
    public void A_stored_record_is_read_or_begins_anew(string stored, int lives)
    {
        AllowErrors();
        Preferences.Set("CommonDBPrefs_production", stored);

        CommonDBPrefs.SetFloat("pace", 2);

        Assert.Equal((lives, 2), (CommonDBPrefs.GetInt("lives"), CommonDBPrefs.GetFloat("pace")));
    }
}
