/*
 * Checks the record that goes straight to the critical-log address, one web request each, by
 * reading the addresses which the scripted web has collected. The constructor sets that address
 * and agrees to the terms, so a test that needs open terms has to take the agreement back. A
 * record also needs an account in TaloranHelper.Info and an answer registered for the address.
 * DispatchLog is awaited through Finish and gives a result, while the logger calls are followed by
 * a Step before the requests are read.
 */
using Cellora.Account;
using Cellora.Analytics;

namespace Cellora.Game.Tests;

public class CriticalLogTests : GameTest
{
    const string Address = "https://critical.test";

    public CriticalLogTests()
    {
        StartSetups();
        PlatformContext.ConfigurationTable.critical_log_address = Address;
        Platform.IsTOSAgreed = true;
    }

    [Fact]
    public void Nothing_names_the_account_before_the_terms_are_confirmed()
    {
        // Account and answer are both in place here, so the missing agreement is the one thing
        // left that can stop the record.
        Platform.IsTOSAgreed = false;
        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");

        Assert.False(Finish(FastlogLight.DispatchLog("early", new Dictionary<string, string?>())));
        Assert.Empty(Web.SentTo(Address));
    }

    [Fact]
    public void Repeats_are_counted_and_a_later_one_carries_the_count()
    {
        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");

        // Four equal calls make three requests: the one 2 seconds later is held back, the one
        // after 4 more seconds goes out with a count of 3 that includes itself, and the last
        // starts afresh without a count.
        foreach (var pause in new[] { 0, 2, 4, 0 })
        {
            Time.Advance(pause);
            OnOtherThread(() =>
            {
                R7NLogger.SendCriticalLog!(["a&b", 1.5, null]);
                return true;
            });
            Step();
        }

        var sent = Web.SentTo(Address).Select(request => request.Url).ToList();
        // The ampersand has to arrive as %26 or it would split the query, and null leaves v3
        // empty. What follows v3 is the count, if there is one.
        Assert.Equal(["", "&duplicate_count=3", ""], sent.Select(url => url.Split("&v1=a%26b&v2=1.5&v3=")[1]));
        Assert.Matches("/\\?event=critical&logdate=.*%20GMT&a=.*&vid=empty&.*&taloran_id=player7&agreed_ad_targeting=false&", sent[0]);
        Assert.DoesNotContain(Console, line => line.Text.Contains("player7", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("ad-id", "ad-id")]
    [InlineData(null, "empty")]
    public void A_phone_is_named_as_advertisers_know_it(string? advertisingId, string name)
    {
        ScriptedAndroid.Use().AdvertisingId = advertisingId;
        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");
        Assert.True(Finish(FastlogLight.DispatchLog("critical", new Dictionary<string, string?>())));
        Assert.Contains($"&vid={name}&", Assert.Single(Web.SentTo(Address)).Url);
    }

    [Fact]
    public void A_record_that_does_not_arrive_is_a_failure()
    {
        bool Send(string name) => Finish(FastlogLight.DispatchLog(name, new Dictionary<string, string?>()));

        ExpectError("logdata is EMPTY");
        AllowErrors("no account yet");
        // Without an account the call fails before any request is made, which the empty list
        // confirms.
        Assert.False(Send("early"));
        Assert.Empty(Web.SentTo(Address));

        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");
        Assert.True(Send("taken"));
        Web.Refuse(Address);
        Assert.False(Send("refused"));
    }

    [Fact]
    public void A_value_that_fails_to_say_what_it_is_fails_no_caller_and_takes_no_other_along()
    {
        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");
        AllowErrors();
        R7NLogger.Critical(new Unwritable(), "a");
        Debugger.Critical(new Unwritable(), "b");
        Step();
        // The value whose ToString throws becomes an empty v1, and v2 beside it still arrives, by
        // either logger.
        Assert.Equal(["a", "b"], Web.SentTo(Address).Select(static sent => sent.Url.Split("&v1=&v2=")[1]));
    }

    [Fact]
    public void A_critical_line_is_sent_again_at_once_when_a_consent_has_changed()
    {
        TaloranHelper.Info = new("player7", "secret");
        Web.Answer(Address, "");
        AllowErrors();

        R7NLogger.Critical("lost");
        Step();
        // No time is advanced between the two equal lines, so the second would count as a repeat
        // if this setting did not make the record differ.
        Preferences.Set("Targeting_Ads_Agreed", "yes");
        R7NLogger.Critical("lost");
        Step();

        Assert.Collection(
            Web.SentTo(Address),
            first => Assert.Matches("&agreed_ad_targeting=false&agreed_tos=true&.*&v1=lost$", first.Url),
            second => Assert.Matches("&agreed_ad_targeting=true&agreed_tos=true&.*&v1=lost$", second.Url));
    }

    sealed class Unwritable
    {
        public override string ToString() => throw new InvalidOperationException();
    }
}
