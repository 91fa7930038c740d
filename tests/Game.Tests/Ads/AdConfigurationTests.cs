/*
 * Checks how ad settings are read. JSON text goes straight into AdConfiguration.LoadFromJson, the
 * shipped files go through GetConfig store by store, and a damaged copy is met by a started
 * AdManager. Files are looked up through the static Resources.Folder, so Ship builds a changed
 * copy of the shipped folder and points the static at it, and Dispose points it back. Store, files
 * and preferences must be in place before GetConfig or Initialize runs.
 */
using Cellora.Ads;

namespace Cellora.Game.Tests;

public sealed class AdConfigurationTests : AdTest
{
    const string Good =
        """{ "adNetwork": "admob", "adType": "VIDEO", "placementID": ["a"], "primaryKey": 12, "dailyVideoViewLimit": 5 }""";

    /// <summary>
    /// Taken when the test object is built, before Ship can move the folder, so it is both the
    /// source to copy from and the value to restore.
    /// </summary>
    readonly string shipped = Resources.Folder;

    public override void Dispose()
    {
        // The folder is static and would otherwise stay moved for the tests that follow.
        Resources.Folder = shipped;
        base.Dispose();
    }

    /// <summary>A second order, and further settings, beside a good order. The summary is "orders limit size", or none.</summary>
    [Theory]
    [InlineData("\"adType\": \"VIDEO\", \"placementID\": [], \"dailyVideoViewLimit\": \"8\"", "", "2 8 Leaderboard")]
    [InlineData("\"adType\": \"VIDEO\", \"placementID\": [], \"dailyVideoViewLimit\": \"five\"", "", "2 5 Leaderboard")]
    [InlineData("\"adType\": \"BANNER\", \"placementID\": \"abc\"", "", "1 5 Leaderboard")]
    [InlineData("\"adType\": \"BANNER\", \"placementID\": {}", "", "1 5 None")]
    [InlineData("\"adType\": \"video\", \"placementID\": []", "", null)]
    [InlineData("\"placementID\": []", "", null)]
    [InlineData("\"adType\": \"BANNER\", \"placementID\": [], \"lowMemoryKey\": null", "", null)]
    [InlineData("\"placementID\": 1", "\"blackCountryList\": 4,", "1 5 Leaderboard")]
    [InlineData("\"placementID\": 1", "\"blackCountryList\": \"KR\",", null)]
    [InlineData("\"placementID\": 1", "\"blackCountryList\": null,", null)]
    [InlineData("\"placementID\": 1", "\"bannerSize\": \"2\",", null)]
    public void A_wrong_shape_keeps_what_was_read_and_anything_worse_keeps_nothing(string order, string settings, string? summary)
    {
        // A null summary means two things at once: an exception is logged and no configuration
        // comes back.
        if (summary == null)
            ExpectError("Exception");

        // The settings text brings its own trailing comma, so an empty one still leaves valid
        // JSON. The good order comes first: "2 8" means that both orders were kept and the second
        // one's limit of "8" replaced 5, while "five" leaves the 5 standing.
        var config = AdConfiguration.LoadFromJson($$"""
            { "mediation": "admob", "networks": [], "bannerSize": "Leaderboard", {{settings}}
              "order": [{{Good}}, { "adNetwork": "admob", "primaryKey": "k", {{order}} }] }
            """);

        Assert.Equal(summary, config == null ? null : $"{config.Orders.Count} {config.RewardDailyLimit} {config.BannerSize}");
    }

    [Theory]
    [InlineData(StoreType.LinuxStandAlone)]
    [InlineData(StoreType.WindowsStandAlone)]
    [InlineData(StoreType.GoogleStore)]
    [InlineData(StoreType.AppleStore)]
    [InlineData(StoreType.AmazonStore)]
    internal void The_shipped_files_are_sound(StoreType store)
    {
        PlatformContext.ConfigurationTable.storeType = store;
        Assert.Equal("success", AdConfiguration.GetConfig()!.Validate());
    }

    [Theory]
    [InlineData("adconfig.android", "Configurtaion is null", false)]
    [InlineData("InterstitialZone", "zonelist Load done and empty", true)]
    public void A_damaged_file_is_named_and_the_game_goes_on(string name, string error, bool hasVideos)
    {
        StartForAdult();
        PretendGooglePhone();
        // The text breaks off in the middle of an object, so it cannot be parsed at all.
        Ship((name, "[{ \"Name\": "));
        ExpectError(error);
        var warnings = new List<string>();
        R7NLogger.EnableLocalLog = false; // as for a player
        Log.Written += (_, line) => warnings.Add(line);

        new AdManager().Initialize();
        Ads.Run(AdManagerMode.All);
        // An hour passes so that a running interval cannot be the reason why no interstitial is
        // due.
        Time.Advance(3600);
        Pass(0.5f);

        Assert.Contains(warnings, line => line.Contains($"damaged - {name}", StringComparison.Ordinal));
        Assert.Equal((false, hasVideos), (IsDue, Ads.IsPossibleToShowVideo()));
    }

    [Fact]
    public void Zones_come_from_the_server_then_the_last_start_then_the_country()
    {
        PretendGooglePhone();
        Ship(("InterstitialZone_US", Zones("country")));
        RuntimeAdConfig.EnableInterstitialVariantForCountry("B");
        Assert.Equal("country", FirstZone());

        // Each step adds a source that outranks the last one: the country's file, then the stored
        // copy, then the server's text. FirstZone calls GetConfig anew, so each change shows at
        // once.
        Preferences.Set("InterstitialZone", Zones("copy"));
        Preferences.Set("InterstitialZoneRemote", Zones("server"));
        Assert.Equal("server", FirstZone());

        // Unreadable server text is deleted as well as passed over, and the copy takes its place.
        Preferences.Set("InterstitialZoneRemote", "broken");
        Assert.Equal("copy", FirstZone());
        Assert.False(Preferences.Has("InterstitialZoneRemote"));

        // With another game version the stored copy no longer counts, and the country's file is
        // used again.
        Fake.Version = "2.0.0";
        Assert.Equal("country", FirstZone());

        static string Zones(string name) => $$"""[{ "name": "{{name}}", "when": "in", "interval": 1 }]""";
        static string FirstZone() => AdConfiguration.GetConfig()!.ZoneList![0].Name;
    }

    /// <summary>The shipped settings, with one changed or added.</summary>
    void Ship((string Name, string Text) file)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Device.DataFolder, "resources")).FullName;
        // File.Copy refuses to overwrite, so the changed file is written after the loop, and a
        // second Ship in the same data folder would throw.
        foreach (var path in Directory.GetFiles(shipped))
            File.Copy(path, Path.Combine(folder, Path.GetFileName(path)));
        File.WriteAllText(Path.Combine(folder, $"{file.Name}.json"), file.Text);
        Resources.Folder = folder;
    }
}
