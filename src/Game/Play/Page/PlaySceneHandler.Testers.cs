using System.Collections;

namespace Cellora.Play;

// Aids for testers. No page of the game leads here.
partial class PlaySceneHandler
{
    const float SolverPlayTime = 100;

    public static void ReloadSceneWithSolver(PlaySceneParameter param) =>
        SceneBridge.ChangeTo(PageName, param with { isSolver = true });

    public void StartSolver() => Run(CoSolver());

    public void OnClickLevelClear()
    {
        if (Profile.IsEnableCheat)
            OnClear(SolverPlayTime, 0);
    }

    IEnumerator CoSolver()
    {
        do
            yield return Wait.Seconds(0.5f);
        while (puzzleCtrl.Solve());
        yield return Wait.Seconds(1.5f);
        OnClear(SolverPlayTime, 0);
    }
}
