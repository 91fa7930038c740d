/*
 * Checks how Platform stores the player's consents, tells listeners about changes, decides by
 * country whether to ask, and drops consents when the publisher changes. The consents live in
 * Preferences, so the tests write older or foreign keys there first and then read the properties
 * of Platform. OnChangeConsentAgree hears only changes made after subscribing, and
 * PublisherTransfer.Init compares the publisher stored earlier with the configured one.
 */
namespace Cellora.Game.Tests;

public sealed class ConsentTests : PlatformTest
{
    [Theory, InlineData("DE", true), InlineData("US", false)]
    public void The_start_tells_the_answer_about_ads_only_where_it_is_asked_for(string country, bool isTold)
    {
        Fake.Country = country;
        // Set before anybody listens, so the event collected below can only come from the start
        // itself.
        Platform.IsTargetingAdsAgreed = true;
        var heard = new List<(Platform.CONSENT, bool)>();
        Platform.OnChangeConsentAgree += (type, isAgreed) => heard.Add((type, isAgreed));
        Start();
        Assert.Equal(isTold, heard.Contains((Platform.CONSENT.Targeting_Ads_Agreed, true)));
    }

    [Fact]
    public void A_withdrawal_stays_withdrawn_and_everybody_hears_of_it()
    {
        ExpectError("InvalidOperationException");
        var heard = new List<(Platform.CONSENT, bool)>();
        // Comes first and throws, so the second listener is reached only if the failure is caught
        // and logged.
        Platform.OnChangeConsentAgree += (_, _) => throw new InvalidOperationException();
        Platform.OnChangeConsentAgree += (type, isAgreed) => heard.Add((type, isAgreed));
        Assert.False(Platform.IsTOSAgreed);

        Platform.IsTOSAgreed = true;
        Assert.True(Platform.IsTOSAgreed);
        Platform.IsTOSAgreed = false;

        Assert.False(Platform.IsTOSAgreed);
        Assert.Equal([(Platform.CONSENT.TOS_Agreed, true), (Platform.CONSENT.TOS_Agreed, false)], heard);
    }

    [Theory]
    [InlineData("GDPR_Agreed")]
    [InlineData("Jx_TermsAgree")]
    public void The_agreement_of_an_early_version_counts_until_it_is_withdrawn(string key)
    {
        Preferences.Set(key, 1);
        Assert.True(Platform.IsTOSAgreed);
        // Reading the old key has carried the agreement over to the new one.
        Assert.Equal("yes", Preferences.GetText("TOS_Agreed"));

        // The old key is there again and has not been carried over. If the withdrawal changed only
        // the new key, the next read would find the old agreement and bring it back.
        Preferences.Set(key, 1); // nothing has read it yet
        Platform.IsTOSAgreed = false;
        Assert.False(Platform.IsTOSAgreed);
    }

    [Fact]
    public void The_time_of_the_first_agreement_is_kept_until_it_is_withdrawn()
    {
        Assert.False(Platform.IsShownTargetingAdsAgreed);
        Platform.IsTargetingAdsAgreed = true;
        Time.Advance(60);
        Platform.IsTargetingAdsAgreed = true;
        // The second agreement, a minute later, must not replace the time of the first, or this
        // would read 12:01:00.
        Assert.Equal("01/01/2026 12:00:00", Platform.GetTargetingAdsAgreedTime());

        Platform.IsTargetingAdsAgreed = false;
        Assert.Equal("", Platform.GetTargetingAdsAgreedTime());
        // Tells whether the player has ever answered, so a withdrawal empties the time but leaves
        // this true.
        Assert.True(Platform.IsShownTargetingAdsAgreed);
    }

    /// <summary>
    /// Case does not matter, the region "en-150" counts as well, and an unknown country is treated
    /// as one that asks.
    /// </summary>
    [Theory]
    [InlineData("DE", true)]
    [InlineData("GB", true)]
    [InlineData("de", true)]
    [InlineData("en-150", true)]
    [InlineData("US", false)]
    [InlineData("", true)]
    public void Some_countries_ask_for_consent(string country, bool isNeeded)
    {
        Assert.Equal(isNeeded, Platform.IsNeedTargetingAdsAgree(country));
        Fake.Country = country;
        Assert.Equal(isNeeded, Platform.IsNeedTargetingAdsAgree());
    }

    /// <summary>
    /// With nothing stored, the publisher of the first row is taken as the earlier one: the first
    /// row keeps the consent and the last one loses it. A difference in case alone is already a
    /// change, while an empty publisher in the configuration is not.
    /// </summary>
    [Theory]
    [InlineData(null, "cellora", true)]
    [InlineData("cellora", "cellora", true)]
    [InlineData("cellora", "Cellora", false)]
    [InlineData("cellora", "", true)]
    [InlineData(null, "Tarvel", false)]
    public void Consents_end_with_the_publisher_they_were_given_to(string? before, string current, bool isAgreed)
    {
        if (before != null)
            Preferences.Set("publishertransfer_before_publisher_key", before);
        Platform.IsTOSAgreed = true;
        PlatformContext.ConfigurationTable.pubid = current;

        PublisherTransfer.Init();
        Assert.Equal(isAgreed, Platform.IsTOSAgreed);

        // Init must have remembered the current publisher. Otherwise the second call would see the
        // same change again and drop the consent just given anew.
        Platform.IsTOSAgreed = true;
        PublisherTransfer.Init();
        Assert.True(Platform.IsTOSAgreed);
    }
}
