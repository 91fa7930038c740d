namespace Cellora.Ads;

static class AdMobAdRequestFactory
{
    /// <summary>"npa" asks for ads that are not personalised.</summary>
    public static AdRequest Create() =>
        new(new Dictionary<string, string> { ["npa"] = GDPRConsentAgree.AllowsTargeting ? "0" : "1" });
}
