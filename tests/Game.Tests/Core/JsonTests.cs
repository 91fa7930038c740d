using System.Text.Json;

namespace Cellora.Game.Tests;

public sealed class JsonTests : GameTest
{
    [Fact]
    public void Records_are_written_fields_first_and_with_everything_they_have()
    {
        var any = new Dictionary<string, object?> { ["a"] = null, ["b"] = new object() };
        var text = Json.Write(new Sample { Key = "<é>", any = any });
        Assert.Equal(
            """{"kind":1,"list":[1],"pair":{"Key":"k","Value":2},"any":{"a":null,"b":{}},"Key":"<é>","Note":null}""",
            text);
        Assert.Equal(text, Json.Write(Json.Read<Sample>(text)));
    }

    [Fact]
    public void Servers_may_write_names_in_any_case_and_add_members() =>
        Assert.Equal("a", Json.Read<Sample>("""{ "KEY": "a", "new": { "x": 1 } }""")!.Key);

    [Theory]
    [InlineData("""{ "text": 12.50, "count": 1.0, "on": "True", "day": "friday" }""", "12.50 1 True Friday")]
    [InlineData("""{ "text": true, "count": "-3", "on": 1, "day": "2", /* why not */ }""", "true -3 True Tuesday")]
    [InlineData("""{ "text": null, "count": null, "on": null, "day": null, "share": null }""", " 7 False Monday")]
    public void A_value_is_read_in_any_form_that_means_one_thing(string text, string expected)
    {
        var read = Json.Read<Loose>(text)!;
        Assert.Equal(expected, FormattableString.Invariant($"{read.text} {read.count} {read.on} {read.day}"));
    }

    [Theory]
    [InlineData("count", "1.5")]
    [InlineData("count", "\"many\"")]
    [InlineData("count", "3000000000")]
    [InlineData("day", "\"Someday\"")]
    [InlineData("text", "{}")]
    public void A_value_that_cannot_be_meant_is_named(string member, string value) =>
        Assert.Contains($"$.{member}", Assert.Throws<JsonException>(() => Json.Read<Loose>($"{{\"{member}\":{value}}}")).Message);

    [Fact]
    public void Collections_without_a_setter_are_read_and_derived_members_are_written()
    {
        const string text = """{"days":{"Friday":2},"pets":[],"Numbers":[2,3]}""";
        var home = Json.Read<Home>(text)!;
        Assert.Equal(text, Json.Write(home));

        home.pets.Add(new Dog());
        Assert.Contains("""[{"tricks":2,"legs":4}]""", Json.Write(home));
        Assert.Equal(3, Json.Read<Pet>("""{ "$type": "Dog", "legs": 3 }""")!.legs);
    }

    [Fact]
    public void Plain_values_are_maps_and_lists_all_the_way_down_and_can_be_given_a_type_later()
    {
        var map = Json.Read<Dictionary<string, object?>>("""{ "a": [1, 2.5, { "count": 2 }] }""", Json.Plain)!;
        var list = Assert.IsType<List<object?>>(map["a"]);
        Assert.Equal([1L, 2.5, new Dictionary<string, object?> { ["count"] = 2L }], list);
        Assert.Equal(2, Json.Convert<Loose>(list[2])!.count);
    }

    [Fact]
    public void Cloud_copies_leave_out_what_is_missing_and_name_enumerations()
    {
        var text = SimpleJsonConverter.Serialize(new Sample { any = new Dictionary<string, object?> { ["a"] = null } });
        Assert.Equal("""{"kind":"Monday","list":[1],"pair":{"Key":"k","Value":2},"any":{"a":null},"Key":"made"}""", text);
    }

    [Fact]
    public void A_cloud_copy_replaces_lists_but_no_value_by_null()
    {
        var untouched = SimpleJsonConverter.Deserialize<Sample>("""{ "kind": null, "list": null, "pair": null }""")!;
        Assert.Equal((DayOfWeek.Monday, 1, 2), (untouched.kind, untouched.list.Single(), untouched.pair.Value));

        var sample = SimpleJsonConverter.Deserialize<Sample>("""{ "list": [2, 3], "Key": null, "kind": "Friday" }""")!;
        Assert.Equal([2, 3], sample.list);
        Assert.Equal(("made", DayOfWeek.Friday), (sample.Key, sample.kind));
    }

    [Fact]
    public void Values_of_any_type_arrive_as_plain_ones()
    {
        const string text = """{ "a": 1, "b": 2.5, "c": "x", "d": 3000000000, "e": true, "f": null }""";
        var map = SimpleJsonConverter.Deserialize<Dictionary<string, object?>>(text)!;
        Assert.Equal([1, 2.5, "x", 3000000000L, true, null], map.Values);
    }

    [Fact]
    public void A_text_that_does_not_fit_is_reported()
    {
        ExpectError("JsonException");
        Assert.Null(SimpleJsonConverter.Deserialize<Sample>("""{ "list": "none" }"""));
        Assert.Single(Warnings);
    }

    sealed class Loose
    {
        public string? text = "made";
        public int count = 7;
        public bool on { get; set; }
        public DayOfWeek day = DayOfWeek.Monday;
        public float share = 1;
    }

    sealed class Home
    {
        public readonly Dictionary<DayOfWeek, int> days = [];
        public List<Pet> pets = [];
        public List<int> Numbers { get; } = [1];
    }

    class Pet
    {
        public int legs = 4;
    }

    sealed class Dog : Pet
    {
        public int tricks = 2;
    }

    sealed class Sample
    {
        public string? Key { get; set; } = "made";
        public string? Note { get; set; }
        public DayOfWeek kind = DayOfWeek.Monday;
        public List<int> list = [1];
        public KeyValuePair<string, int> pair = new("k", 2);
        public object? any;
    }
}
