using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class ProfileTests : PlatformTest
{
    const int LogLocal = 0x20000000;

    [Theory]
    [InlineData(0, 1024, false, 1)]
    [InlineData(-5, 1024, false, 1)]
    [InlineData(1, 1, false, 0)]
    [InlineData(LogLocal | 0x4F00, LogLocal | 0x4F00, true, 3.75)]
    [InlineData(0x08000000, 0x08000000, false, 0)]
    public void The_user_level_switches_what_it_names(int given, int level, bool logs, float adFrequency)
    {
        Profile.SetUserLv(given);
        Assert.Equal((level, logs, adFrequency), (Profile.UserLv, Profile.IsLogLocal, Profile.AdFrequency));
        Assert.Equal(logs, R7NLogger.EnableLocalLog);
        Assert.Equal(level > LogLocal, Profile.IsIapWhale);
        Assert.False(Profile.IsEnableCheat);
    }

    [Fact]
    public void An_update_is_told_once()
    {
        var heard = new Listener();
        Scenes.Add(new SceneObject("page") { heard });
        Preferences.Set("InstallVersion", "1.0.0");
        Preferences.Set("CurrentVersion", "1.1.0");

        Start();
        Assert.Equal(["OnAppVersionChanged 1.1.0 1.2.3"], heard.Messages);
        Assert.True(Profile.IsVersionChanged);
        Assert.Equal("1.2.3", Preferences.GetText("CurrentVersion"));
    }

    [Fact]
    public void The_variant_of_the_first_version_outlives_an_update()
    {
        Profile.SetPrefix(".A");
        Assert.Equal(".A", Profile.InstallPrefix);
        Fake.Version = "2.0.0";
        Profile.SetPrefix(".B");
        Assert.Equal(".A", Profile.InstallPrefix);
    }

    [Fact]
    public void The_install_time_is_fixed_by_the_first_look()
    {
        Time.Set(new(2023, 12, 31, 23, 30, 0, TimeSpan.Zero));
        Assert.Equal("2023-12-31+23%3a30%3a00+GMT", Profile.InstallTimeStr);
        Assert.Equal(0, Profile.DaysAfterInstall);
        Time.Advance(30 * 60);
        Assert.Equal(1, Profile.DaysAfterInstall);
        Assert.Equal(new(2023, 12, 31, 23, 30, 0), Profile.InstallTime);

        Preferences.Set("InstallTime", "yesterday");
        Assert.Equal(new(2024, 1, 1), Profile.InstallTime);
        Assert.Equal("2024-01-01+00%3a00%3a00+GMT", Preferences.GetText("InstallTime"));
    }

    [Fact]
    public void The_time_of_a_day_grows_until_midnight()
    {
        Start();
        Pass(10);
        Assert.Equal(10, Profile.DailySessionTime, 1);
        App.SetPaused(true);
        Pass(60);
        App.SetPaused(false);
        Pass(10);
        Assert.Equal(20, Profile.DailySessionTime, 1);
        Profile.UpdateSessionStartTime();
        Pass(5);
        Time.Advance(24 * 60 * 60);
        Assert.Equal(5, Profile.DailySessionTime, 1);
    }

    [Fact]
    public void The_frame_rate_is_the_mean_of_the_last_minutes()
    {
        Assert.Equal(1e9f, Profile.FPS);
        Profile.UpdateFPSHistory(5000);
        for (var i = 0; i < 120; i++)
            Profile.UpdateFPSHistory(60);
        Assert.Equal(60, Profile.FPS);
    }

    [Theory]
    [InlineData("""{"country":"KR"}""", "KR")]
    [InlineData("""{"city":"Seoul"}""", "ZZ")]
    [InlineData("no JSON", "ZZ")]
    [InlineData("", "ZZ")]
    public void A_server_may_know_the_country(string answer, string country)
    {
        new NetSetup().AssembliesLoaded();
        Web.Answer("example.com", answer);
        Finish(Profile.GetUserCountry());
        Assert.Empty(Web.Sent); // no address, no question

        PlatformContext.ConfigurationTable.geolocation_address = "https://example.com";
        Finish(Profile.GetUserCountry());
        Finish(Profile.GetUserCountry());
        Assert.Equal((2, country), (Web.Sent.Count, Profile.UserCountry));
    }

    [Fact]
    public void The_first_start_stores_the_install_time_also_where_consent_is_still_missing()
    {
        Fake.Country = "DE";
        Start();
        Assert.True(Preferences.Has("InstallTime"));
    }

    sealed class Listener : Component, IMessageReceiver
    {
        public List<string> Messages { get; } = [];

        public void OnMessage(string message, object? param) => Messages.Add($"{message} {string.Join(' ', (string[])param!)}");
    }
}
