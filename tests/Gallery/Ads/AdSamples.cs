/*
 * Shows banner, interstitial and video with practice ads. StartAds sets up a manager and returns
 * once a video can be shown; a sample that needs banners or interstitials must then call Run
 * itself.
 */
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Gallery;

static class AdSamples
{
    [Sample]
    static PageFrame PracticeBanner(SteppedGame game)
    {
        game.StartAds().Run(AdManagerMode.All);
        return new("Levels", "The strip lies in the room that pages keep free");
    }

    [Sample]
    static void PracticeInterstitial(SteppedGame game)
    {
        var ads = game.StartAds();
        ads.Run(AdManagerMode.All);
        game.Time.Advance(3600);
        // Asks with the same scene and flag as the call to show below, so that call comes only
        // when it is possible.
        game.StepUntil(() => ads.IsPossibleToShowInterstitial("PlayScene", false));
        ads.ShowInterstitial("PlayScene", false, null);
    }

    [Sample]
    static void PracticeVideo(SteppedGame game) => game.StartAds().ShowVideo("StoreButton", static _ => { });

    [Sample]
    static void PracticeVideoWatched(SteppedGame game)
    {
        PracticeVideo(game);
        // Lets the whole length of the video go by, so the sample shows the state after it.
        game.Pass(PracticeAds.VideoSeconds);
    }

    [Sample]
    static Backdrop PolicyUpdate()
    {
        PrivacyPolicyPopup.Show(null);
        return new();
    }

    /// <summary>
    /// The ads alone, without the rest of the platform, with a video ready. Nobody has run banner and interstitials yet.
    /// </summary>
    public static AdManager StartAds(this SteppedGame game)
    {
        game.StartSetups();
        // Nothing awaits this check; the game goes on while it runs.
        Controllers.CheckAgeAsync().Forget();
        var ads = new AdManager();
        ads.Initialize();
        game.StepUntil(ads.IsPossibleToShowVideo);
        return ads;
    }
}
