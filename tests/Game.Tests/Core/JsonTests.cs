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
        Assert.Null(SimpleJsonConverter.Deserialize<Sample>("""{ "list": "none" }"""));
        Assert.Single(Warnings);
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
