namespace Cellora;

/// <summary>What players who prefer less motion get in place of a movement: a short fade.</summary>
static class LessMotion
{
    const float Seconds = 0.12f;

    public static float Shorten(float seconds) => Device.PrefersLessMotion ? Math.Min(seconds, Seconds) : seconds;

    public static Task FadeIn(SceneObject thing) => thing.OpacityTo(1, Seconds, Ease.Linear).From(0).AsTask();

    /// <summary>The caller hides it at the end; it is whole again for the next time.</summary>
    public static async Task FadeOut(SceneObject thing)
    {
        await thing.OpacityTo(0, Seconds, Ease.Linear);
        thing.Opacity = 1;
    }
}
