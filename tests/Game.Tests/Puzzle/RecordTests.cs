using CsCheck;

namespace Cellora.Game.Tests;

public class RecordTests : GameTest
{
    const string FreshLevel = """{"locked":true,"isClear":false,"isReplaying":false,"playTime":999999,"moveCount":999999}""";

    [Fact]
    public void Record_texts_are_fixed_to_the_letter()
    {
        Assert.Equal(FreshLevel, RecordJsonWriter.Write(new Data.Level.Record(), pretty: false));
        Assert.Equal(
            """{"currentVersion":"1.0.0","bgm":true,"sfx":true,"notice":true,"conserveBattery":false,"quickPackageName":"","quickLevelIndex":-1}""",
            RecordJsonWriter.Write(new Data.Options.Record(), pretty: false));
        Assert.Equal(
            """{"isClear":false,"page":0,"isLocked":true,"isAchieveRegist":false,"isNewUnlock":false,"isClearAnimation":false,"isUnlockAnimation":false,"isNew":true}""",
            RecordJsonWriter.Write(new Data.Package.Record(), pretty: false));
    }

    [Theory]
    [InlineData("a/b'&> ~", "\"a/b'&> ~\"")]
    [InlineData("\"\\<\u007Fé\u0001\n\t😀", """
        "\"\\\u003C\u007F\u00E9\u0001\n\t\uD83D\uDE00"
        """)]
    [InlineData(0.00001f, "1E-05")]
    [InlineData(12.3f, "12.3")]
    [InlineData(float.NaN, "null")]
    public void Values_are_written_the_same_in_every_language(object value, string text) =>
        Assert.Equal(text, RecordJsonWriter.Write(value, pretty: false));

    [Fact]
    public void What_a_player_did_is_there_after_a_restart() =>
        Gen.Select(Gen.Bool, Gen.Single, Gen.Int).Sample((isClear, playTime, moveCount) =>
        {
            var level = new Data.Level { key = "level" };
            level.record = new() { isClear = isClear, playTime = playTime, moveCount = moveCount };
            level.SaveContext();

            var again = new Data.Level { key = "level" }.record;
            Assert.Equal(isClear, again.isClear);
            Assert.Equal(float.IsFinite(playTime) ? playTime : Data.Level.NoBest, again.playTime);
            Assert.Equal(moveCount, again.moveCount);
        }, threads: 1);

    [Theory]
    [InlineData("""{"locked":false,"moveCount":7}""", "fields of an older version are missing")]
    [InlineData("""{"stars":[1,{"a":2}],"locked":0,"moveCount":7.0,"playTime":null}""", "unknown members, other kinds of numbers")]
    public void Records_of_other_versions_load(string text, string what)
    {
        Preferences.Set("level", text);
        var record = new Data.Level { key = "level" }.record;
        Assert.True(record is { locked: false, moveCount: 7, isReplaying: false, playTime: Data.Level.NoBest }, what);
    }

    [Theory, InlineData("\"7\""), InlineData("[7]"), InlineData("""{"a":7}"""), InlineData("1e30")]
    [InlineData("""
        "\uD83D"
        """)] // half of an emoji
    public void A_member_that_cannot_be_read_falls_back_alone(string moves)
    {
        Preferences.Set("level", $$"""{"locked":false,"moveCount":{{moves}},"isClear":true}""");
        Assert.True(new Data.Level { key = "level" }.record is { locked: false, moveCount: 999999, isClear: true });
    }

    [Fact]
    public void A_record_that_was_never_read_is_never_overwritten()
    {
        var level = new Data.Level { key = "level" };
        level.SaveContext();
        Assert.False(Preferences.Has("level"));

        new Data.Level().SaveContext();
        _ = new Data.Level().record;
        Assert.False(Preferences.Has("level"));
    }

    [Fact]
    public void A_damaged_record_starts_anew_and_its_text_is_kept() =>
        Gen.Select(Gen.Int[0, FreshLevel.Length - 1], Gen.Char).Sample((position, letter) =>
        {
            Preferences.DeleteAll();
            var text = FreshLevel.Remove(position, 1).Insert(position, letter.ToString());
            Preferences.Set("level", text);

            var record = new Data.Level { key = "level" }.record;

            Assert.NotNull(record);
            Assert.Equal(text, Preferences.GetText("level.broken", text));
        }, iter: 5000, threads: 1);
}
