using Cellora.Ads;
using Cellora.Analytics;

namespace Cellora.Shop;

/// <summary>One promoted app while it is shown: what is reported about it, and what a tap does.</summary>
[Guarded]
sealed class CrossPromotion(CrossPromotionSettings.PromotedApp app)
{
    public string App_id => app.Id;

    public string Af_ad => app.Ad;

    public string RepoName => app.Ad.Split('-')[0];

    public string Picture => app.Picture;

    /// <summary>The screen that has shown it last.</summary>
    public string Zone { get; private set; } = "";

    public bool IsImpressed { get; private set; }

    static string Af_siteid => CrossPromotionSettings.IdPrefix + CrossPromotionSettings.Instance.RepositoryName;

    /// <summary>The link lists them in this order. The sender fills the empty ones.</summary>
    Dictionary<string, string> Info => new()
    {
        ["appid"] = App_id, ["af_siteid"] = Af_siteid, ["af_ad"] = Af_ad, ["pid"] = "",
        ["af_cost_model"] = "", ["af_cost_currency"] = "", ["af_cost_value"] = "0.0", ["c"] = Zone,
    };

    public void Activate(string zone) => (Zone, IsImpressed) = (zone, false);

    public void Impress()
    {
        IsImpressed = true;
        R7NLogger.Log("Impress " + App_id);
    }

    public void OnClick()
    {
        R7NLogger.Log("OnClick " + App_id);
        AdManager.Instance?.SkipInterstitialOnce(); // whoever comes back from the store shall not run into an ad
        AppsFlyerCustomSender.SendCPClickEvent(Info);
        NativeInterface.OpenStore(App_id);
    }
}
