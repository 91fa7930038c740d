namespace Cellora;

/// <summary>The ads between screens, for both directors. Where nobody answers for ads there are none.</summary>
[Guarded(GuardFamily.Utility)]
static class ScreenAds
{
    const float TestAdShare = 0.25f;
    const float TestAdSeconds = 3;

    public static bool IsRich => IInterstitials.Link.Other is { IsRich: true };

    public static bool IsDue(string zone, bool isEnter) =>
        IInterstitials.Link.Other is { IsRich: false } ads && ads.IsPossibleToShowInterstitial(zone, isEnter);

    public static bool DrawTestAd() => Chance.Source.NextSingle() < TestAdShare;

    /// <summary>Ends when the ad has closed, or has turned out not to come.</summary>
    public static async Task Show(string zone, bool isEnter)
    {
        if (IInterstitials.Link.Other is not { } ads)
            return;
        var adClosed = false;
        ads.ShowInterstitial(zone, isEnter, () => adClosed = true);
        await Frames.Until(() => adClosed);
    }

    /// <summary>Lets a tester feel where ads would come.</summary>
    public static async Task ShowTestAd()
    {
        using var curtain = new ScreenLock("TEST AD");
        await Frames.Delay(TestAdSeconds);
    }
}
