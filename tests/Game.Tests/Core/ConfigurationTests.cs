namespace Cellora.Game.Tests;

public sealed class ConfigurationTests : GameTest
{
    [Fact]
    public void Settings_are_read_in_the_type_that_is_asked_for()
    {
        ExpectError("Double is not supported");
        using var files = Ship("""{ "count": 3, "name": "abc", "list": [1] }""");
        Assert.Equal((3, 3f, "3", true), (Get("count", 0), Get("count", 0f), Get("count", ""), Get("count", false)));
        Assert.Equal(7, Get("list", 7));
        Assert.Throws<FormatException>(() => Get("name", 0));
        Assert.Equal(1.5, Get("count", 1.5));
        Assert.Contains(Console, line => line.Text.Contains("Double is not supported!"));
    }

    [Fact]
    public void The_first_default_holds_until_somebody_sets_the_value()
    {
        using var files = new ResourceFolder();
        Assert.Equal((true, true), (Get("missing", true), Get("missing", false)));
        Configuration.Set("missing", false);
        Assert.False(Get("missing", true));
        Configuration.LoadOrCreate();
        Assert.True(Get("missing", true));
    }

    [Theory]
    [InlineData("[1]")]
    [InlineData("""{ "count": 3""")]
    [InlineData("")]
    public void A_damaged_file_is_reported_once_and_the_defaults_hold(string json)
    {
        ExpectError("cannot be deserialized from JSON.");
        using var files = Ship(json);
        Assert.Equal((7, true), (Get("count", 7), Get("missing", true)));
        Assert.Single(Console, line => line.Text.Contains($"{json} cannot be deserialized from JSON."));

        Configuration.Set("count", 5);
        Configuration.LoadOrCreate();
        Assert.Equal(5, Get("count", 0));
    }

    [Fact]
    public void A_file_that_cannot_be_opened_is_like_none()
    {
        ExpectError("IOException");
        using var files = Ship("""{ "count": 3 }""");
        using var locked = File.Open(
            Path.Combine(Resources.Folder, $"{Configuration.FileName}.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.Equal(7, Get("count", 7));
    }

    static T Get<T>(string key, T defaultValue) => Configuration.Get(key, defaultValue);

    static ResourceFolder Ship(string json) => new((Configuration.FileName + ".json", json));
}
