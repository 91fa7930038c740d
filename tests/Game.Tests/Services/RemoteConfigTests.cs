using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class RemoteConfigTests : PlatformTest
{
    const string Address = "https://config.test";
    const string Key = R7NRemoteConfigHelper.SKIP_INTERSTITIAL_KEY;

    public RemoteConfigTests() => AgreeToTerms();

    static R7QXRemoteConfig Config => R7QXRemoteConfig.GetInstance;

    [Fact]
    public void Without_an_address_the_defaults_hold_at_once_and_quietly()
    {
        Assert.True(R7NRemoteConfigHelper.InitializeAsync().IsCompletedSuccessfully);
        Assert.True(StoreUpdateHelper.CheckForStoreUpdateAsync("1.0.0").IsCompletedSuccessfully);
        Assert.Equal("ConfigValue[10-DefaultValue]", Config.GetValue(Key).ToString());
        Assert.Equal("ConfigValue[-StaticValue]", Config.GetValue("other").ToString());
        Assert.Empty(Web.Sent);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void A_real_server_is_asked_for_the_platform_and_its_values_replace_the_defaults()
    {
        var server = Listen(call => call.Answer(Success((Key, "25"), ("share", "0.5"), ("on", " TRUE "))));
        UseServer(server.Address);
        PlatformContext.ConfigurationTable.storeType = StoreType.GoogleStore;
        IEnumerable<string> updated = [];
        Config.OnConfigUpdateListener = (_, args) => updated = args.UpdatedKeys;

        Finish(R7NRemoteConfigHelper.InitializeAsync());
        Finish(R7NRemoteConfigHelper.InitializeAsync());

        var call = Assert.Single(server.Calls);
        Assert.Equal(("POST", "/getConfig", """{"platform":"android"}""", "vendor"),
            (call.Method, call.Target, call.Text, call.Headers["apikey"]));
        Assert.Equal([Key, "share", "on"], updated);
        Assert.Equal((25, 0.5, true),
            (Config.GetValue(Key).LongValue, Config.GetValue("share").DoubleValue, Config.GetValue("on").BoolValue));
        Assert.False(Config.GetValue(Key).BoolValue);
        ExpectError("Failed to parse 25 as bool");
    }

    [Theory]
    [InlineData("""{"result":"fail","reason":"closed"}""", 200, "server response:closed")]
    [InlineData("""{"result":"success"}""", 200, "with Exception")]
    [InlineData("""{"result":"success","data":[{"name":"a","value":"1"},{"name":"a","value":"2"}]}""", 200, "with Exception")]
    [InlineData("""{"result":"success","data":[{"value":"1"}]}""", 200, "with Exception")]
    [InlineData("""{"result":"success","data":7}""", 200, "deserialize fail")]
    [InlineData("""{"result":"success","data":[]}""", 500, "error:HTTP 500")]
    [InlineData("<html>", 200, "server response:")]
    [InlineData(" ", 200, "resultString is empty")]
    public void A_bad_answer_is_told_and_changes_nothing(string body, int status, string line)
    {
        UseServer();
        Web.Answer(Address, body, status);
        Finish(R7NRemoteConfigHelper.InitializeAsync());

        Assert.Contains(Warnings, warning => warning.Contains(line, StringComparison.Ordinal));
        Assert.Equal((LastFetchStatus.Failure, FetchFailureReason.Error),
            (Config.Info.LastFetchStatus, Config.Info.LastFetchFailureReason));
        Assert.Equal("10", Assert.Single(Config.AllValues.Values).StringValue);

        Web.Answer(Address, Success());
        Assert.True(Finish(Config.FetchAndActivateAsync(TimeSpan.Zero)));
    }

    [Theory]
    [InlineData(0, 11 * 3600, false, FetchFailureReason.Invalid)]
    [InlineData(0, 12 * 3600, true, FetchFailureReason.Invalid)]
    [InlineData(1, 2, false, FetchFailureReason.Throttled)]
    [InlineData(1, 3, true, FetchFailureReason.Invalid)]
    internal void A_second_fetch_waits_for_cache_and_throttle(
        int cacheSeconds, int later, bool isFetched, FetchFailureReason reason)
    {
        UseServer();
        Web.Answer(Address, _ => ScriptedWeb.Reply(Success(("fetches", $"{Web.Sent.Count}"))));
        Finish(Config.FetchAndActivateAsync(TimeSpan.Zero));
        Time.Advance(later);

        Assert.Equal(isFetched, Finish(Config.FetchAndActivateAsync(TimeSpan.FromSeconds(cacheSeconds))));
        Assert.Equal((isFetched ? 2 : 1, reason), (Config.GetValue("fetches").LongValue, Config.Info.LastFetchFailureReason));
    }

    [Fact]
    public void A_silent_server_holds_the_start_for_its_time_out_and_is_asked_once()
    {
        UseServer();
        Web.KeepSilent(Address);
        var start = R7NRemoteConfigHelper.InitializeAsync();
        Assert.True(R7NRemoteConfigHelper.InitializeAsync().IsCompleted);
        Pass(7.8f);
        Assert.False(start.IsCompleted);
        Pass(0.4f);
        Assert.True(start.IsCompleted);
        Assert.Single(Web.Sent);
    }

    [Theory]
    [InlineData("1.3.0", "1.2.9", true, "", true)]
    [InlineData("1.2", "1.2.0", false, "", false)]
    [InlineData("1.3", "1.2-beta", false, "", false)]
    [InlineData("1.3", "1.2", true, "1.3", false)]
    [InlineData("1.3", "1.2", true, "1.3.0", true)]
    [InlineData("1.3", "1.2", false, "1.3", true)]
    public void The_notice_of_an_update_is_waited_for_and_judged(
        string version, string own, bool isOptionalUpdate, string skipped, bool isNeeded)
    {
        UseServer();
        Web.Answer(Address, Success((StoreUpdate.Key, Json.Write(new { version, isOptionalUpdate, title = "New" }))));
        StoreUpdateHelper.LastSkippedVersion = skipped;
        R7NRemoteConfigHelper.InitializeAsync().Forget();

        var answer = Finish(StoreUpdateHelper.CheckForStoreUpdateAsync(own));
        Assert.Equal((isNeeded, "New"), (answer.isNeeded, answer.update?.Title));
    }

    [Fact]
    public void A_broken_notice_asks_for_no_update()
    {
        UseServer();
        Web.Answer(Address, Success((StoreUpdate.Key, "{\"version\":")));
        Finish(R7NRemoteConfigHelper.InitializeAsync());
        Assert.Equal((false, null), Finish(StoreUpdateHelper.CheckForStoreUpdateAsync("1.0")));
        ExpectError("JsonException");
    }

    [Fact]
    public void Texts_in_several_languages_are_taken_apart() => Assert.Equal(
        new Dictionary<Language, string> { [Language.English] = "Now:\nnew", [Language.Korean] = " Hi" },
        StoreUpdateHelper.ParseLocalizedText(@"English:Old|| KOREAN : Hi|Klingon:x|14:x|German|english:Now:\nnew"));

    static void UseServer(string url = Address) => RemoteConfigSettings.Section.Config =
        new() { url = url, fetchTimeoutInMilliseconds = 8000, minimumFetchIntervalInMilliseconds = 3000 };

    static string Success(params (string name, string value)[] values) =>
        Json.Write(new { result = "success", data = values.Select(pair => new { pair.name, pair.value }) });
}
