/*
 * Checks the typed preferences, which keep one value each under a key in Preferences. Separate
 * instances with the same key share what is stored, while a JsonPreference also holds on to the
 * object it was given.
 */
namespace Cellora.Game.Tests;

public sealed class PreferenceTests : GameTest
{
    static readonly DateTime none = new(2000, 1, 1);

    [Fact]
    public void What_one_stores_another_reads()
    {
        // The argument of Get is only a fallback and is not stored, as the second read still gives
        // 0.
        Assert.Equal((5, 0), (new IntPreference("count").Get(5), new IntPreference("count").Get()));
        new IntPreference("count").Set(7);
        new FloatPreference("volume").Set(0.1f);
        new StringPreference("name").Set("Ann");
        Assert.Equal(7, new IntPreference("count").Get(5));
        Assert.Equal(0.1f, new FloatPreference("volume").Get());
        Assert.Equal("Ann", new StringPreference("name").Get());
    }

    [Fact]
    public void A_date_is_kept_to_the_second()
    {
        var preference = new DateTimePreference("date", none);
        preference.Set(new DateTime(2024, 3, 7, 14, 5, 9, 750));
        // The text is month first and ends with the seconds, so the 750 ms are lost.
        Assert.Equal("03/07/2024 14:05:09", Preferences.GetText("date"));
        Assert.Equal(new DateTime(2024, 3, 7, 14, 5, 9), preference.Get());
    }

    [Theory]
    [InlineData("")]
    [InlineData("tomorrow")]
    public void What_is_no_date_reads_as_the_default(string text)
    {
        Preferences.Set("date", text);
        Assert.Equal(none, new DateTimePreference("date", none).Get());
    }

    [Fact]
    public void A_record_is_read_once_and_stored_when_set()
    {
        var preference = new JsonPreference<Score>("score");
        var fallback = new Score();
        Assert.Same(fallback, preference.Get(fallback));

        var score = new Score { points = 5 };
        preference.Set(score);
        score.points = 6;
        // The same instance returns the very object that was set, now with 6 points, while a new
        // instance reads the 5 that were written at Set.
        Assert.Same(score, preference.Get());
        Assert.Equal(5, new JsonPreference<Score>("score").Get()!.points);
    }

    [Fact]
    public void A_broken_record_is_reported_and_stays_as_it_is()
    {
        ExpectError("JsonException");
        Preferences.Set("score", "{broken");
        // Unreadable text gives null and not the fallback passed in, which serves only when
        // nothing is stored.
        Assert.Null(new JsonPreference<Score>("score").Get(new Score()));
        Assert.Single(Warnings);
        Assert.Equal("{broken", Preferences.GetText("score"));
    }

    sealed class Score
    {
        public int points;
    }
}
