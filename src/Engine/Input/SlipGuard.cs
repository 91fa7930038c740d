using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// Keeps slips from the interface. Many people click everything twice, and the second half falls on whatever the first has opened or
/// uncovered. And what costs something may come up under a finger that is already on its way.
/// </summary>
static class SlipGuard
{
    /// <summary>Whoever clicks twice does so within these seconds.</summary>
    const float Slip = 0.5f;

    static int look;
    static (int Control, Vector2 Place, double Time)? lastClick; // no reference: it would keep a closed screen

    static SlipGuard() => App.Resetting += () => (look, lastClick) = (0, null);

    /// <summary>Once a frame, when everything has found its place. While nothing stirs, nothing is uncovered.</summary>
    public static void Watch()
    {
        if (App.IsCalm)
            return;
        look++;
        HitTest.FindSerious(static button => button.InReach =
            (look, button.InReach.Look == look - 1 ? button.InReach.Since : Clock.UnscaledTime));
    }

    /// <summary>A click on something that is off does nothing, so it opens nothing.</summary>
    public static void Remember(SceneObject? clicked, Vector2 place)
    {
        if (clicked is not (null or Control { Interactable: false }))
            lastClick = (clicked.Id, place, Clock.UnscaledTime);
    }

    /// <summary>Whether a press there is one.</summary>
    public static bool IsSlip(SceneObject? target, Vector2 place)
    {
        var control = PointerEvents.Handler<IPointerClick>(target);
        return IsSecondHalf(control, place)
            || control is Button { IsSerious: true, InReach: var seen } && (seen.Look != look || IsFresh(seen.Since));
    }

    /// <summary>
    /// The control that was clicked takes the next click too, as arrows must. A serious one doesn't, nor does a switch, which would
    /// be back where it was.
    /// </summary>
    static bool IsSecondHalf(SceneObject? control, Vector2 place) =>
        lastClick is var (clicked, where, time) && IsFresh(time) && (control?.Id == clicked
            ? control is Button { IsSerious: true } or Toggle
            : PointerPress.IsOnePlace(place, where));

    /// <summary>The time of the last frame counts: a press during a slow one was aimed at what that had shown.</summary>
    static bool IsFresh(double since) => Clock.UnscaledTime - Clock.UnscaledDelta - since < Slip;
}
