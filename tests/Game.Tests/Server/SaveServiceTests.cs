/*
 * Calls the save endpoints of a running test server and checks which uploads get into a player's
 * stored copy. The constructor stores a first copy with two fields for device "a" and keeps the
 * stamp that the server gave it; the tests start from there. An upload can name the state it
 * builds on in lastUpdatedAt, and the stamps that its own game has made in ownStamps, the last of
 * which becomes the copy's stamp if it is taken with a change. Dumps of the database from before
 * and after show whether an upload has changed anything.
 */
using Cellora.Account;

namespace Cellora.Game.Tests;

public sealed class SaveServiceTests : GameTest
{
    const string Replace = "/save/ReplaceDataIfNotEqual";
    const string Update = "/save/UpdateData";

    readonly TestServer server;
    readonly BareClient player;
    readonly string stamp;

    public SaveServiceTests()
    {
        server = StartServer();
        player = server.NewPlayer();
        stamp = player.PostForm(
            Replace, ("deviceId", "a"), ("clientData[one]", "1"), ("clientData[two@2]", "2"))["lastUpdatedAt"]!;
    }

    [Fact]
    public void A_copy_is_equal_only_for_its_stamp_and_its_device()
    {
        // Only the first has both right. The second names another device, the third a stamp that
        // the copy doesn't have.
        Assert.Equal(["true", "false", "false"], new[] { Load("a", stamp), Load("b", stamp), Load("a", "NONE") }
            .Select(static answer => answer["isEqual"]));
        (string, string)[] same = [("deviceId", "a"), ("clientData[two@2]", "2"), ("clientData[one]", "1")];
        // The fields come in another order than in the constructor, which must not count as a
        // difference.
        Assert.Equal("No Need for Data Sync", player.PostForm(Replace, [.. same, ("lastUpdatedAt", stamp)])["result"]);

        Assert.NotEqual(stamp, player.PostForm(Replace, ("deviceId", "b"), ("clientData[one]", "3"))["lastUpdatedAt"]);
        // A replacement drops what it doesn't bring: "two@2" is gone, and only the field from
        // device "b" is left.
        Assert.Equal("""{"one":"3"}""", Load("b", "").Json["serverData"]!.ToJsonString());
    }

    [Fact]
    public void A_stranger_who_knows_user_device_and_stamp_reaches_only_their_own_copy()
    {
        var stranger = server.NewPlayer();
        // The stranger keeps a token of their own and only claims the other's id, here and in the
        // body below.
        stranger.UserId = player.UserId;
        var before = server.Dump();

        var load =
            stranger.Post("/save/LoadDataIfNotEqual", new { deviceId = "a", lastUpdatedAt = stamp, userId = player.UserId });
        // The answer for an account without a copy: the stranger has none, whatever id the body
        // names.
        Assert.Equal("""{"result":"firstSync"}""", load.Text);
        Assert.False(stranger.Post("/save/UpdateDeviceId", new { deviceId = "mine" }).IsSuccess);
        Assert.Equal("Unauthorized device", stranger.PostForm(Update, ("deviceId", "a"), ("maps[one]", "0"))["reason"]);
        Assert.Equal(before, server.Dump());
    }

    [Fact]
    public void An_upload_goes_into_the_copy_that_it_names_or_without_a_name_into_any()
    {
        // Both name the same stamp. The first is taken and gives the copy a new one, so the second
        // comes with a stamp that is out of date.
        var (newer, older) = (Change(stamp), Change(stamp));
        Assert.Equal((true, "Unauthorized device"), (newer.IsSuccess, older["reason"]));
        Assert.True(player.PostForm(Update, ("deviceId", "a"), ("maps[one]", "5")).IsSuccess);
        // The upload without a stamp has changed the copy again, so even the stamp from the newer
        // answer no longer fits.
        Assert.False(Change(newer["lastUpdatedAt"]!).IsSuccess);

        BareAnswer Change(string lastUpdatedAt) =>
            player.PostForm(Update, ("deviceId", "a"), ("maps[one]", "4"), ("lastUpdatedAt", lastUpdatedAt));
    }

    /// <summary>The game that names all its stamps. "x" is one that the server never had.</summary>
    [Theory]
    [InlineData(Update, "a", "", "NOW x new", true)]
    [InlineData(Update, "a", "", "x new", false)]
    [InlineData(Update, "a", "NOW", "x new", true)]
    [InlineData(Update, "b", "NOW", "NOW new", false)]
    [InlineData(Replace, "b", "", "NOW new", true)]
    [InlineData(Replace, "b", "NOW", "x new", true)]
    [InlineData(Replace, "a", "x", "x new", false)]
    public void An_upload_with_a_stamp_of_its_own_goes_only_into_a_copy_that_its_game_knows(
        string path, string device, string lastUpdatedAt, string ownStamps, bool isTaken)
    {
        // NOW stands for the copy's present stamp. With "NOW x new" the game knows the copy and is
        // let in, with "x new" alone it isn't, unless lastUpdatedAt names the present stamp. From
        // device "b" an update is refused even then, but a replacement is taken.
        var before = server.Dump();

        var answer = Send();

        Assert.Equal(isTaken ? "new" : "Unauthorized device", answer[isTaken ? "lastUpdatedAt" : "reason"]);
        Assert.Equal((isTaken, isTaken ? "true" : "false"), (server.Dump() != before, Load(device, "new")["isEqual"]));
        // After the first time the copy has the stamp "new", which ownStamps lists, so the
        // repetition is taken although its lastUpdatedAt may be out of date. What was refused
        // stays refused.
        Assert.Equal(isTaken, Send().IsSuccess); // the network may bring it twice

        BareAnswer Send() => player.PostForm(path,
            ("deviceId", device), (path == Update ? "maps[one]" : "clientData[one]", "new"),
            ("lastUpdatedAt", lastUpdatedAt.Replace("NOW", stamp)), ("ownStamps", ownStamps.Replace("NOW", stamp)));
    }

    /// <summary>Another game that knows the stamp would take a new one for progress.</summary>
    [Theory]
    [InlineData(Update, "NOW new", "NOW")]
    [InlineData(Update, "NOW lost new", "new")]
    [InlineData(Replace, "NOW new", "NOW")]
    [InlineData(Replace, "NOW lost new", "new")]
    public void What_changes_nothing_gets_a_new_stamp_only_to_keep_out_an_upload_that_may_come_late(
        string path, string ownStamps, string left)
    {
        var map = path == Update ? "maps" : "clientData";

        // These are the values from the constructor, so nothing changes. With "NOW new" the stamp
        // stays. With "NOW lost new" the game has also made an upload "lost" that hasn't arrived;
        // the copy takes the stamp "new", which that upload can't list, and so it is refused if it
        // still comes.
        var answer = player.PostForm(path, ("deviceId", "a"), ($"{map}[one]", "1"), ($"{map}[two@2]", "2"),
            ("lastUpdatedAt", stamp), ("ownStamps", ownStamps.Replace("NOW", stamp)));

        Assert.Equal((null, "true"), (answer["reason"], Load("a", left.Replace("NOW", stamp))["isEqual"]));
    }

    [Theory]
    [InlineData("leads here", "NOW new", true)]
    [InlineData("leads here", "", false)] // an older game, which may not know the copy
    [InlineData("has just left", "NOW new", false)]
    [InlineData("left before the other game was opened", "NOW new", false)]
    public void A_game_saves_on_beside_one_that_was_only_opened_if_their_code_leads_here(
        string state, string ownStamps, bool isTaken)
    {
        var code = SyncCode.Make();
        Link(player);
        // Another account takes the code over, so it no longer leads to this player's copy.
        if (state != "leads here")
            Link(server.NewPlayer());
        // This is what merely opening the game on another device does: the copy now belongs to
        // "b", while the upload below still comes from "a".
        if (state != "has just left")
            player.Post("/save/UpdateDeviceId", new { deviceId = "b" });

        Assert.Equal(isTaken, player.PostForm(
            Update, ("deviceId", "a"), ("maps[one]", "new"), ("ownStamps", ownStamps.Replace("NOW", stamp))).IsSuccess);

        // A code moves only if previousId names the account that has it, which here is the
        // player's.
        void Link(BareClient account) => Assert.True(account.Post("/social/LinkSocialId", new
        {
            socialType = "GOOGLE", socialId = SyncCode.SocialIdOf(code), socialToken = code, previousId = player.UserId,
        }).IsSuccess);
    }

    [Fact]
    public void An_upload_that_comes_after_a_newer_one_of_its_game_changes_nothing()
    {
        Assert.True(Send(Update, $"{stamp} first second", "2").IsSuccess);
        // The copy has the stamp "second" by now. The late upload lists only the stamps up to
        // "first", so it doesn't know the copy and is refused.
        Assert.False(Send(Update, $"{stamp} first", "1").IsSuccess);
        Assert.True(Send(Replace, "second third", "3").IsSuccess);
        // The same late upload as a replacement: the copy is at "third", and it must not get in
        // that way either.
        Assert.False(Send(Replace, $"{stamp} first", "1").IsSuccess);
        Assert.Equal("""{"one":"3"}""", Load("a", "").Json["serverData"]!.ToJsonString());

        BareAnswer Send(string path, string ownStamps, string text) => player.PostForm(path,
            ("deviceId", "a"), (path == Update ? "maps[one]" : "clientData[one]", text), ("ownStamps", ownStamps));
    }

    [Theory]
    [InlineData(Replace, "a", "other", "1", "Invalid input")]
    [InlineData(Replace, "", "clientData[one]", "1", "Invalid input")]
    [InlineData(Replace, "a", "clientData[one]", "", "Invalid input")]
    [InlineData(Update, "a", "maps[]", "1", "Invalid input")]
    [InlineData(Update, "a", "maps[';--]", "1", "Invalid input")]
    [InlineData(Update, "b", "maps[one]", "3", "Unauthorized device")]
    public void A_refused_upload_changes_nothing(string path, string device, string field, string text, string reason)
    {
        // The cases in turn: no data field, no device, an empty value, an empty key, a key with
        // forbidden characters, and a device that the copy doesn't belong to.
        var before = server.Dump();

        var answer = player.PostForm(path, ("deviceId", device), (field, text));

        Assert.Equal(("failure", reason, before), (answer["result"], answer["reason"], server.Dump()));
    }

    [Theory]
    [InlineData('x', 3 << 20)]
    [InlineData('\u0001', 1 << 20)] // an answer needs six letters for it
    public void A_copy_cannot_grow_beyond_what_one_upload_holds_and_goes_with_its_account(char letter, int length)
    {
        // The first case has 3,145,728 plain letters. The second has 1,048,576 control characters,
        // which become 6,291,456 letters in JSON, so the limit has to consider the escaped length
        // too.
        var large = new string(letter, length);
        Assert.True(player.PostForm(Update, ("deviceId", "a"), ("maps[large]", large)).IsSuccess);

        // One such text fits, two don't. The small field travels with the second to show that an
        // upload is taken whole or not at all: "one" stays "1".
        Assert.False(player.PostForm(Update, ("deviceId", "a"), ("maps[one]", "9"), ("maps[more]", large)).IsSuccess);
        Assert.Equal("1", Load("a", "").Json["serverData"]!["one"]!.ToString());

        player.Post("/account/DeleteId");
        Assert.DoesNotContain(player.UserId, server.Dump());
    }

    BareAnswer Load(string deviceId, string lastUpdatedAt) =>
        player.Post("/save/LoadDataIfNotEqual", new { deviceId, lastUpdatedAt });
}
