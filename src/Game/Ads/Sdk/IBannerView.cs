namespace Cellora.Ads;

/// <summary>The place of a banner. It is out of sight until it is shown.</summary>
interface IBannerView
{
    IBannerEvents? Listener { get; set; }

    AdResponseInfo? ResponseInfo { get; }

    void Load(AdRequest request);

    void Show();

    void Hide();

    void Destroy();
}
