using System.Collections;

namespace Cellora;

/// <summary>Closes a round hole over one scene and, after a moment in the dark, opens it over the next.</summary>
class SpotlightTransition : Transition
{
    const float DarkSeconds = 0.2f;

    public override string Name => "Spotlight";

    public override IEnumerator CoTransitionIn(float duration)
    {
        yield return Wait.Seconds(DarkSeconds);
        GUISceneSpotlight.Hide(duration, Name);
        yield return Wait.Seconds(duration);
    }

    public override IEnumerator CoTransitionOut(float duration)
    {
        GUISceneSpotlight.Show(duration, Name);
        yield return Wait.Seconds(duration);
    }
}
