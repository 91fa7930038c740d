/*
 * Draws the banner in the game itself, so Load reports success at once, repeated calls of Show
 * keep one strip, and Hide destroys it until the next Show.
 */
namespace Cellora.Ads;

sealed class PracticeBanner(bool onBottom) : IBannerView
{
    Canvas? canvas;

    public IBannerEvents? Listener { get; set; }

    public AdResponseInfo ResponseInfo => PracticeAds.Source;

    public void Load(AdRequest request) => Listener?.OnBannerAdLoaded();

    public void Show() => canvas ??= Scenes.Keep(PracticeStrip.Make(onBottom));

    public void Hide()
    {
        canvas?.Destroy();
        canvas = null;
    }

    public void Destroy() => Hide();
}
