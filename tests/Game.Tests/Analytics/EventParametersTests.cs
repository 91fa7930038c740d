/*
 * Pins down how the parameters of an event are gathered, copied for a sender, cleaned, read from
 * JSON and written into a web address. Named values live in dict and unnamed ones in array; Build
 * numbers the latter as v1, v2 and so on in a copy, which leaves the source fit for the next
 * sender.
 */
using Cellora.Analytics;

namespace Cellora.Game.Tests;

public sealed class EventParametersTests : GameTest
{
    [Fact]
    public void Each_sender_gets_a_copy_with_the_values_as_texts_that_are_the_same_in_every_language()
    {
        var source = new EventParameters().Add("own", 1.5).SetValues([-3, "a b", null, true, 2.5f]);
        var built = source.Build(new AnalyticsMockSender())!;
        Assert.Equal("""{"own":1.5,"v1":"-3","v2":"a b","v3":"","v4":"True","v5":"2.5"}""", built.ToJson());
        Assert.Equal("1.5", built.GetString("own"));
        Assert.Empty(built.array);
        Assert.Equal(("""{"own":1.5}""", 5), (source.ToJson(), source.array.Length));
        // Even with nothing to number, Build has to return a new object, or a sender could change
        // what the others get.
        Assert.NotSame(source, source.SetValues(null).Build(new AnalyticsMockSender()));
    }

    [Fact]
    public void A_key_that_is_taken_keeps_its_first_value()
    {
        ExpectError("v1");
        var parameters = new EventParameters().Add("v1", "first");
        // A taken key gives null instead of an exception, so a chain of Add calls would break
        // here. Build gives null for the same clash, whereas AddUserProperties passes over the key
        // and adds the rest.
        Assert.Null(parameters.Add("v1", "second"));
        Assert.Null(parameters.SetValues(["third"]).Build(new AnalyticsMockSender()));
        parameters.AddUserProperties(new() { ["v1"] = "fourth", ["vid"] = "me" });
        Assert.Equal("""{"v1":"first","vid":"me"}""", parameters.ToJson());
    }

    [Fact]
    public void No_unsafe_key_stays_even_when_two_become_the_same()
    {
        ExpectError("'a-b' is left out");
        // "a b" and "a-b" would both become a_b, so the later one is dropped with an error. The
        // accented letter is replaced as well.
        var parameters = new EventParameters().Add("a b", null).Add("a-b", 1).Add("x&é", 2).Add("ok", 3);
        parameters.SafeDictToAlphaNumericOrUnderscore();
        Assert.Equal("""{"a_b":"","x__":2,"ok":3}""", parameters.ToJson());
    }

    [Theory]
    [InlineData("""{"a":1,"b":{"c":"d"}}""", """{"a":1,"b":{"c":"d"}}""", 0)]
    [InlineData("""{"dict":{"a":true},"array":[1,"x"]}""", """{"a":true}""", 2)]
    [InlineData("""{"dict":null,"array":null}""", "{}", 0)]
    [InlineData("""{"dict":{},"array":7}""", null, null)]
    [InlineData("[1]", null, null)]
    [InlineData("words", null, null)]
    public void Json_is_read_flat_or_in_the_stored_form(string json, string? named, int? values)
    {
        var parameters = EventParameters.FromJson(json);
        Assert.Equal((named, values), (parameters?.ToJson(), parameters?.array.Length));
    }

    /// <summary>
    /// An existing member is replaced where it stands, new ones go before the fragment, and values
    /// are not escaped again. A part without an equals sign discards the whole old query.
    /// </summary>
    [Theory]
    [InlineData("https://host.test/", "https://host.test/?a=5&b=x%20y")]
    [InlineData("https://host.test:8/p?x=1&a=0#end", "https://host.test:8/p?x=1&a=5&b=x%20y#end")]
    [InlineData("https://host.test/??x=1", "https://host.test/??x=1&a=5&b=x%20y")]
    [InlineData("https://host.test/?x=1&broken", "https://host.test/?a=5&b=x%20y")]
    public void Members_join_a_query_as_they_are(string address, string expected) =>
        Assert.Equal(expected, AnalyticsUtils.AddDict2Uri(address, [new("a", "5"), new("b", "x%20y")]));

    [Fact]
    public void An_address_carries_one_event()
    {
        ExpectError("names an event already");
        // The old v1 is overwritten in place, and null becomes an empty v2. The address then has
        // an e member, so a second event is refused.
        var address = AnalyticsUtils.AddEventQueries2Uri("https://host.test/?v1=0", "win", [1.5, null]);
        Assert.Equal("https://host.test/?v1=1.5&e=win&v2=", address);
        Assert.Null(AnalyticsUtils.AddEventQueries2Uri(address, "lose", []));
    }
}
