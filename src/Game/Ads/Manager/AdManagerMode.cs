namespace Cellora.Ads;

/// <summary>The kinds of ads that a run asks for, as bits.</summary>
static class AdManagerMode
{
    public const int Banner = 1;
    public const int Interstitial = 16;
    public const int Video = 256;
    public const int All = Banner | Interstitial | Video;
}
