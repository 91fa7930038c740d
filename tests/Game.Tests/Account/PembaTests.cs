/*
 * Checks what PembaHelper sends to its web service and what it makes of the records that come
 * back. The constructor logs in as "me", sets an address and gathers each support fact as
 * "key=value" in facts. The tests then choose the address and set IsReady, which decide whether
 * anything is sent. Most answers are scripted through Web, while the purchase test listens with a
 * server of its own to see the headers and the exact body.
 */
using Cellora.Account;

namespace Cellora.Game.Tests;

public sealed class PembaTests : GameTest
{
    readonly List<string> facts = [];

    public PembaTests()
    {
        StartSetups();
        PretendLogin("me");
        PembaConfig.Section.Config = new() { url = "https://pemba.test" };
        SupportFacts.Found += (key, value) => facts.Add($"{key}={value}");
    }

    [Fact]
    public void A_purchase_goes_out_with_its_price_as_text()
    {
        var server = Listen(call => call.Answer("""{"result":"success"}"""));
        // Replaces the address from the constructor, as the server's own is known only once it
        // listens.
        PembaConfig.Section.Config = new() { url = server.Address };
        PembaHelper.IsReady = true;

        Finish(PembaHelper.UpdatePurchase("coin120", "1.99"));

        // Picked out by its target, so other calls to the same server do not disturb the test.
        var call = Assert.Single(server.Calls, call => call.Target == "/user/UpdatePurchase");
        Assert.Equal("""{"repoId":"cellora","purchaseItem":"coin120","purchaseSum":"1.99"}""", call.Text);
        Assert.Equal(("Bearer token-1", "me"), (call.Headers["Authorization"], call.Headers["userId"]));
    }

    /// <summary>
    /// An empty address switches the service off, and the report has to be over at once. With an
    /// address but no readiness it gets 16 seconds to give up waiting.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("https://pemba.test", 16)]
    public void A_service_that_is_off_or_not_ready_hears_nothing(string url, float seconds)
    {
        PembaConfig.Section.Config = new() { url = url };
        PembaHelper.IsReady = false;
        facts.Clear();

        var report = PembaHelper.UpdatePurchase("coin120", "1.99");
        StepUntil(() => report.IsCompleted, seconds);

        // The purchase marks the player as paying although nothing could be sent.
        Assert.Equal(["pemba_pu=true"], facts);
        Assert.Empty(Web.SentTo("/user"));
    }

    [Fact]
    public void A_social_login_is_told_to_the_record()
    {
        // The login type and the bridge's info must be in place before Replace, because the id
        // that is sent comes from them.
        TaloranHelper.LoggedInType = LoginBridge.TYPE.GOOGLE;
        ((GoogleLoginBridge)TaloranHelper.GetLoginBridge(LoginBridge.TYPE.GOOGLE)!).Info = new() { id = "7" };
        PembaHelper.IsReady = true;

        TaloranHelper.Replace(new("me", "password"), "token");

        Assert.Equal(
            """{"repoId":"cellora","socialId":"7"}""", ScriptedWeb.BodyOf(Assert.Single(Web.SentTo("/user/UpdateSocial"))));
    }

    [Fact]
    public void The_records_of_all_the_players_accounts_add_up()
    {
        // The counts add up to 2 + 1 = 3 and the sums to 3.5 + 1 = 4.5. One rich record makes the
        // whole rich, though the other lacks the field. The last item and the date are those of
        // the record of "me".
        Web.Answer("/user/Read", """
            {"result":"success","user":[
                {"userId":"earlier","isRich":true,"purchaseCount":2,"purchaseSum":3.5,"lastPurchaseItem":"adfree"},
                {"userId":"me","purchaseCount":1,"purchaseSum":1,"lastPurchaseItem":"coin120",
                    "createdAt":"2025-05-01T10:00:00Z"}]}
            """);
        PembaHelper.IsReady = true;

        var data = Finish(PembaHelper.GetData())!;

        Assert.Equal((true, 3, 4.5f), (data.isRich, data.purchaseCount, data.purchaseSum));
        Assert.Equal(("coin120", 2025), (data.lastPurchaseItem, data.createdAt.Year));
        Assert.Equal("pemba_pu=true", facts[^1]);
        // Neither record names this account, so the result is null and not a sum over strangers.
        TaloranHelper.Info = new("somebody else", "password");
        Assert.Null(Finish(PembaHelper.GetData()));
    }

    /// <summary>
    /// One whole purchase makes the player paying, while 0.5 does not, although it is above zero. A
    /// result other than success counts as not paying even with a purchase in it, and so does an
    /// answer that is no JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"result":"success","response":{"purchaseCount":1}}""", "true")]
    [InlineData("""{"result":"success","response":{"purchaseCount":0.5}}""", "false")]
    [InlineData("""{"result":"no","response":{"purchaseCount":1}}""", "false")]
    [InlineData("plain text", "false")]
    public void With_a_social_login_all_our_games_count(string answer, string isPaying)
    {
        TaloranHelper.LoggedInType = LoginBridge.TYPE.GOOGLE;
        Web.Answer("/user/ReadAll", answer);

        // Becoming ready is what starts the reading here, as the test calls nothing else. The
        // login type and the answer have to be set before it.
        PembaHelper.IsReady = true;
        Pass(0.2f);

        Assert.Equal([$"pemba_pu={isPaying}"], facts);
    }
}
