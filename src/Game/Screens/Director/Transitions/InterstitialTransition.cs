using System.Collections;

namespace Cellora;

/// <summary>Starts an ad, and the scenes change behind it.</summary>
sealed class InterstitialTransition : Transition
{
    string? sceneName;
    bool isEnter;

    public override string Name => "Interstitial";

    public void SetCond(string zone, bool entering) => (sceneName, isEnter, NeedLock) = (zone, entering, false);

    public override IEnumerator CoTransitionIn(float duration)
    {
        yield return null;
    }

    public override IEnumerator CoTransitionOut(float duration)
    {
        Debugger.Verbose("InterstitialTransition.CoTransitionOut");
        Debugger.Assert(!string.IsNullOrEmpty(sceneName));
        if (sceneName is not null)
            ScreenAds.Show(sceneName, isEnter).Forget();
        sceneName = null;
        yield return null;
    }
}
