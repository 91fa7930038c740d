namespace Cellora.Game.Tests;

public sealed class PlatformToolsTests : GameTest
{
    [Theory]
    [InlineData(0, "Right Now!")]
    [InlineData(-1, "One Second Ago")]
    [InlineData(1.5, "in one second")]
    [InlineData(-30, "30 Seconds Ago")]
    [InlineData(-90, "A Minute Ago")]
    [InlineData(-44 * 60, "44 Minutes Ago")]
    [InlineData(50 * 60, "In An Hour")]
    [InlineData(-100 * 60, "1 Hours Ago")]
    [InlineData(-30 * 3600, "Yesterday")]
    [InlineData(73 * 3600, "In 3 Days")]
    [InlineData(-45 * 86400, "One Month Ago")]
    [InlineData(-200 * 86400, "6 Months Ago")]
    [InlineData(-362 * 86400, "One Year Ago")]
    [InlineData(-800 * 86400, "2 Years Ago")]
    public void Moments_are_told_from_now(double seconds, string text) =>
        Assert.Equal(text, DateTimeHelper.GetFriendlyRelativeTime(Clock.UtcNow.AddSeconds(seconds)));

    [Theory]
    [InlineData(0.5, "Seconds")]
    [InlineData(2.5, "2 Min")]
    [InlineData(-180, "3 Hrs from Now")]
    [InlineData(20 * 1440, "20 Days")]
    [InlineData(40 * 1440, "a Month")]
    [InlineData(100 * 1440, "3 Months")]
    [InlineData(1100 * 1440, "3 Years")]
    public void Spans_are_told_in_short(double minutes, string text) =>
        Assert.Equal(text, DateTimeHelper.ToRelativeDate(TimeSpan.FromMinutes(minutes)));

    [Theory]
    [InlineData("2026-12-23", DayOfWeek.Monday, "2026-12-21")]
    [InlineData("2026-12-27", DayOfWeek.Sunday, "2026-12-27")]
    public void A_week_has_a_first_day(string day, DayOfWeek first, string start) =>
        Assert.Equal($"{start} 00:00:00", $"{day} 15:00:00".ToExactDateTime().StartOfWeek(first).ToExactString());

    [Fact]
    public void Preferences_keep_dates_truth_values_and_records()
    {
        ExpectError("JsonException");
        var date = new DateTime(2026, 2, 28, 13, 14, 15);
        PreferenceUtil.SetDateTime("date", date);
        PreferenceUtil.SetBool("yes", true);
        PreferenceUtil.SetObject("list", new List<int> { 1, 2 });
        Assert.Equal((date, true), (PreferenceUtil.GetDateTime("date"), PreferenceUtil.GetBool("yes")));
        Assert.Equal([1, 2], PreferenceUtil.GetObject<List<int>>("list")!);

        Preferences.Set("date", "2026-02-30 00:00:00");
        Preferences.Set("list", "no JSON");
        Assert.Equal((date, true), (PreferenceUtil.GetDateTime("date", date), PreferenceUtil.GetBool("none", true)));
        Assert.Null(PreferenceUtil.GetObject<List<int>>("list", []));
    }

    [Fact]
    public void Objects_are_kept_whole_and_changed_by_name()
    {
        ExpectError("MissingMemberException");
        ExpectError("NullReferenceException");
        ExpectError("JsonException");
        PreferenceSerializer.Save("level", new Level { Number = 7, Title = "Bee" });
        var level = PreferenceSerializer.Load<Level>("level")!;
        level.SetPropValue("Number", 8);
        level.SetFieldValue("Title", "Wasp");
        Assert.Equal((8, "Wasp"), (level.GetPropValue<int>("Number"), level.Title));

        level.SetPropValue("Missing", 1);
        Assert.Equal((false, null), (level.HasProperty("Missing"), level.GetPropValue<string>("Missing")));
        Assert.Null(PreferenceSerializer.Decode<Level>("no Base64"));
    }

    [Fact]
    public void Arrays_are_read_as_plain_values()
    {
        ExpectError("JsonException");
        Assert.Equal([1, "a", true, 2.5], """[1, "a", true, 2.5]""".ArrayListFromJson()!);
        Assert.Null("""{"a":1}""".ArrayListFromJson());
    }

    [Fact]
    public void A_full_queue_forgets_its_oldest()
    {
        ExpectError("ArgumentOutOfRangeException");
        var queue = new CircularQueue<string>(3) { "a", "b", "c", "d" };
        Assert.Equal(["b", "c", "d"], queue);
        Assert.Equal(("d", "c", "b", null), (queue.Pop(), queue.Pop(), queue.Pop(), queue.Pop()));
    }

    [Theory]
    [InlineData("Hello", "h*O", true)]
    [InlineData("Hello", "H?lo", false)]
    [InlineData("axb", "a.b", false)]
    [InlineData("", "*", true)]
    [InlineData(@"a\b", @"a\*", true)]
    public void Wildcards_stand_for_letters(string text, string wildcard, bool matches) => Assert.Equal(matches, text.Like(wildcard));

    [Theory]
    [InlineData("", true)]
    [InlineData("abc", false)]
    [InlineData(" SGk+/w==\n", true)]
    [InlineData("A===", true)]
    [InlineData("====", false)]
    [InlineData("SG=k", false)]
    [InlineData("SGk+\nSGk", false)]
    [InlineData("SG-_", false)]
    [InlineData(null, false)]
    public void Base64_is_known_by_its_letters_and_length(string? text, bool isBase64)
    {
        AllowErrors("NullReferenceException");
        Assert.Equal(isBase64, text!.IsBase64String());
    }

    [Fact]
    public void Axes_are_set_in_the_space_of_the_parent_and_the_others_stay()
    {
        var badge = new Element { Anchor = Anchor.TopRight };
        var panel = new Element { badge, new SceneObject("Form") { new SceneObject("title") { new Recycler() } } };
        (panel.Size, panel.Rotation, panel.Scale, panel.X) = (new(100), 90, 2, 7);
        Scenes.Add(new Canvas { panel });

        badge.Position = new(1, 2, 3);
        badge.SetLocalPositionX(10);
        badge.AddLocalPositionX(-4);
        badge.AddLocalPositionY(5);
        badge.AddLocalPositionZ(1);
        Assert.Equal(new(6, 7, 4), badge.Position);
        badge.SetLocalPositionXY(1, 2);
        badge.SetLocalPositionZ(9);
        badge.SetLocalPositionY(8);
        badge.SetLocalScaleXY(4, 5);
        Assert.Equal((new(1, 8, 9), new(4, 5)), (badge.Position, badge.ScaleXY));

        Assert.NotNull(panel.GetChildComponentNamed<Recycler>("Form/title"));
        Assert.Null(panel.GetChildComponentNamed<Recycler>("Form") ?? panel.GetChildComponentNamed<Recycler>("Form/text"));
    }

    [Theory]
    [InlineData(null, "", null)]
    [InlineData(new[] { 1, 2 }, "12", null)]
    [InlineData(new object[] { 1, "a", 2 }, "1", "InvalidCastException")]
    [InlineData(7, "", "InvalidCastException")]
    public void Whatever_can_be_walked_is_walked_up_to_an_element_of_another_type(object? thing, string seen, string? error)
    {
        if (error != null)
            ExpectError(error);
        var heard = "";
        AotSafe.ForEach<int>(thing, number => heard += number);
        Assert.Equal(seen, heard);
    }

    sealed class Level
    {
        public string Title = "";

        public int Number { get; set; }
    }
}
