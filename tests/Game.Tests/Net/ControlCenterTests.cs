/*
 * Follows messages with gifts from their arrival, by a fetch or by a push, to the moment the
 * wallet is credited. ControlCenter raises OnMessageArrived, which the constructor ties to the
 * list arrived, and UseMessage then grants the gift and marks the message as used. FakeWallet
 * stands behind IGiftWallet.Link and writes down what it is given. The constructor runs anew for
 * each test, so terms, wallet and listener are in place before the first message.
 */
using Cellora.Net;
using Msg = Cellora.Net.ControlCenter.Msg;

namespace Cellora.Game.Tests;

public sealed class ControlCenterTests : PlatformTest
{
    const string Url = "https://example.com/api/v2/profile?data=";

    readonly FakeWallet wallet = new();
    readonly List<Msg> arrived = [];

    public ControlCenterTests()
    {
        PlatformContext.ConfigurationTable.control_address = "https://example.com";
        AgreeToTerms();
        IGiftWallet.Link.Connect(wallet);
        ControlCenter.OnMessageArrived += arrived.Add;
    }

    [Fact]
    public void The_start_and_each_return_bring_the_level_and_the_unused_messages()
    {
        // Message b has neither item nor desc and is dropped with the expected error, so two of
        // the three arrive.
        var answer = Encryptor.Encrypt("""
            {"userLv":2048,"message":[{"idx":"a","desc":"한글"},{"idx":"b"},{"idx":"c","item":"coin","amount":"5"}]}
            """)!;
        var server = Listen(call => call.Answer(answer));
        PlatformContext.ConfigurationTable.control_address = server.Address;
        ExpectError("ControlCenter.ValidateMessage item or desc is null");
        ControlCenter.BeforeSceneLoad();
        Start();
        StepUntil(() => arrived.Count == 2);

        // Once used, a is left out of the next fetch while c comes again, which gives a, c, c.
        ControlCenter.UseMessage(arrived[0]);
        Platform.InvokeOnEnterFromApplicationPause();
        // This return starts no fetch of its own, so the server counts two calls: the start and
        // the first return.
        Platform.InvokeOnEnterFromApplicationPause(); // while the first one waits
        Pass(1);

        Assert.Equal(["a", "c", "c"], arrived.Select(msg => msg.idx));
        Assert.Equal((2048, 2), (Profile.UserLv, server.Calls.Count));
        // The query was encrypted first and escaped afterwards, so it is undone in the opposite
        // order.
        var query = server.Calls[0].Target.Split("/api/v2/profile?data=")[1];
        Assert.Equal($"protocolVer=2.1&vid={Profile.VID}", Encryptor.Decrypt(UrlEscape.Unescape(query)));
    }

    [Fact]
    public void Where_consent_is_needed_no_id_is_sent()
    {
        Fake.Country = "DE";
        // The level is set to 2048 beforehand to show that the fetch puts it back to 1024 without
        // any request.
        Profile.SetUserLv(2048);
        Finish(ControlCenter.GetControlCenterInfo());
        Assert.Equal((1024, 0), (Profile.UserLv, Web.Sent.Count));
    }

    /// <summary>
    /// The rows are text that is no JSON, a level of the wrong type and an array in place of an
    /// object. Two requests must be counted, as a fetch that failed must not leave the next one
    /// blocked.
    /// </summary>
    [Theory]
    [InlineData("no JSON")]
    [InlineData("""{"userLv":"high"}""")]
    [InlineData("[1]")]
    public void A_bad_answer_changes_nothing_and_blocks_no_later_fetch(string answer)
    {
        Profile.SetUserLv(2048);
        Web.Answer(Url, Encryptor.Encrypt(answer)!);
        Finish(ControlCenter.GetControlCenterInfo());
        Finish(ControlCenter.GetControlCenterInfo());
        Assert.Equal((2048, 2), (Profile.UserLv, Web.Sent.Count));
    }

    /// <summary>
    /// A source that is null or empty means the inventory. An inventory id ending in _pkg is opened
    /// as the shop item without that ending: starter_pkg times 2 gives 2 x 100 coins and 2 x 3
    /// hints. The shop has no "lone", so lone_pkg is granted as it is. The last two rows grant
    /// nothing and expect no error text.
    /// </summary>
    [Theory]
    [InlineData(null, "coin", "5", "coin 5", null)]
    [InlineData("inventory", "starter_pkg", "2", "coin 200, hint 6", null)]
    [InlineData("", "lone_pkg", "2", "lone_pkg 2", null)]
    [InlineData("shop", "starter", "3", "coin 300, hint 9", null)]
    [InlineData("shop", "coin", "1", "", "shop item not found coin")]
    [InlineData(null, "gamemoney", "1", "", "inventory item not found gamemoney")]
    [InlineData(null, "coin", null, "", "amount is Zero")]
    [InlineData(null, "coin", "many", "", null)]
    [InlineData("attic", "coin", "1", "", null)]
    public void A_gift_is_granted_once_and_used_only_then(
        string? source, string item, string? amount, string gains, string? error)
    {
        if (error != null)
            ExpectError(error);
        // The message bears the name of an existing preference, whose value must survive when the
        // message is marked as used.
        Preferences.Set("TOS_Agreed", "yes");
        var msg = new Msg { idx = "TOS_Agreed", source = source, item = item, amount = amount };
        var wasMarkedAtSave = false;
        // The mark has to be set by the time the wallet saves, or a stop right after saving could
        // leave a gift that can be claimed again.
        wallet.Saving = () => wasMarkedAtSave = ControlCenter.IsUsed(msg);

        ControlCenter.UseMessage(msg);
        ControlCenter.UseMessage(msg);

        Assert.Equal(gains, string.Join(", ", wallet.Gains));
        // A gift that was refused stays unused, so it can still be claimed later.
        Assert.Equal((gains != "", gains != ""), (ControlCenter.IsUsed(msg), wasMarkedAtSave));
        Assert.Equal("yes", Preferences.GetText("TOS_Agreed"));
    }

    [Fact]
    public void A_callers_own_grant_runs_once_and_not_before_the_wallet_is_there()
    {
        var (msg, grants) = (new Msg { idx = "a", item = "500coin", amount = "1" }, new List<bool>());
        // The first round finds no loaded wallet and must not use up the message, the second
        // grants, and the third finds it used. The wallet does not know the item 500coin, which
        // doesn't matter when the caller grants by itself.
        foreach (var isLoaded in new[] { false, true, true })
        {
            wallet.IsLoaded = isLoaded;
            ControlCenter.UseMessage(msg, () => grants.Add(isLoaded));
        }
        Assert.Equal([true], grants);
    }

    [Fact]
    public void Pushes_without_an_id_are_gifts_of_their_own()
    {
        var gift = CoinPush("");
        // The push with a title alone never arrives. The one with a body arrives with the body as
        // its desc but has no item, so it credits nothing.
        FirebaseMessageArgs[] others =
            [new() { NotificationTitle = "a" }, new() { NotificationTitle = "a", NotificationBody = "b" }];
        // The same gift is pushed twice. Without an id the two can't be taken for one message, so
        // both are credited.
        foreach (var push in others.Append(gift).Append(gift))
            ControlCenter.OnFIRMessageReceived(null, push);
        arrived.ForEach(msg => ControlCenter.UseMessage(msg));

        Assert.Equal(["b", "", ""], arrived.Select(msg => msg.desc));
        Assert.Equal(["coin 5", "coin 5"], wallet.Gains);
    }

    [Theory]
    [InlineData("For+you%21", "For you!\nCoins x 5")]
    [InlineData("", "Coins x 5")]
    public void Without_a_listener_an_alert_hands_the_gift_over(string desc, string text)
    {
        NativeInterface.Use(new DesktopExt());
        // The constructor's listener has to go, because the alert appears just when nobody
        // listens.
        ControlCenter.OnMessageArrived -= arrived.Add;
        ControlCenter.OnFIRMessageReceived(null, CoinPush(desc));
        Pass(1);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == text);
        Assert.Empty(wallet.Gains);

        Click("OK");
        Pass(1);
        Assert.Equal(["coin 5"], wallet.Gains);
    }

    static FirebaseMessageArgs CoinPush(string desc) =>
        new() { Data = new() { ["title"] = "Gift", ["desc"] = desc, ["item"] = "coin", ["amount"] = "5" } };

    sealed class FakeWallet : IGiftWallet
    {
        public List<string> Gains { get; } = [];

        public Action? Saving { get; set; }

        public bool IsLoaded { get; set; } = true;

        public GiftItem? GetInventoryItem(string id) =>
            id is "coin" or "starter_pkg" or "lone_pkg" ? new(id, "Coins", [(id, 1)]) : null;

        public GiftItem? GetShopItem(string id) => id == "starter" ? new(id, "", [("coin", 100), ("hint", 3)]) : null;

        /// <summary>
        /// Records the product, so 100 coins granted 2 times are listed as "coin 200".
        /// </summary>
        public void Gain(string itemId, int count, int times, string where) => Gains.Add($"{itemId} {count * times}");

        public void Save() => Saving?.Invoke();
    }
}
