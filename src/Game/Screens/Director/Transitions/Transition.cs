using System.Collections;

namespace Cellora;

/// <summary>How the older director leaves one scene and enters the next. Durations are seconds for one half.</summary>
abstract class Transition
{
    public abstract string Name { get; }

    protected bool NeedLock { get; set; } = true;

    public abstract IEnumerator CoTransitionIn(float duration);

    public abstract IEnumerator CoTransitionOut(float duration);

    public IEnumerator TranslateIn(float duration, object? param) =>
        Half(() => Scene.OnWillEnterScene(param), CoTransitionIn(duration), Scene.OnDidEnterScene);

    public IEnumerator TranslateOut(float duration) =>
        Half(Scene.OnWillLeaveScene, CoTransitionOut(duration), Scene.OnDidLeaveScene);

    IEnumerator Half(Action before, IEnumerator animation, Action after)
    {
        if (NeedLock)
            Scene.Lock();
        try
        {
            before();
            yield return TaskManager.StartCoroutine(animation); // on its own, its failure ends only itself
            after();
        }
        finally
        {
            if (NeedLock)
                Scene.Unlock();
        }
    }
}
