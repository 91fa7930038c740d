namespace Cellora.Engine;

/// <summary>
/// Keeps slips from serious buttons. The second half of a double click falls on whatever the first has uncovered, and a popup may
/// open under a finger that is already on its way.
/// </summary>
static class SlipGuard
{
    /// <summary>Whoever clicks twice does so within these seconds.</summary>
    const float Slip = 0.5f;

    static int look;

    static SlipGuard() => App.Resetting += () => look = 0;

    /// <summary>Once a frame, when everything has found its place. While nothing stirs, nothing is uncovered.</summary>
    public static void Watch()
    {
        if (App.IsCalm)
            return;
        look++;
        HitTest.FindSerious(static button => button.InReach =
            (look, button.InReach.Look == look - 1 ? button.InReach.Since : Clock.UnscaledTime));
    }

    /// <summary>
    /// Whether a press there is one. The time of the last frame counts: a press during a slow one was aimed at what that had shown.
    /// </summary>
    public static bool IsSlip(SceneObject? target) =>
        PointerEvents.Handler<IPointerClick>(target) is Button { IsSerious: true, InReach: var seen }
        && (seen.Look != look || Clock.UnscaledTime - Clock.UnscaledDelta - seen.Since < Slip);
}
