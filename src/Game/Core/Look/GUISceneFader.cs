namespace Cellora;

/// <summary>Darkens the whole screen and clears it again. A new one begins a little dark.</summary>
[Guarded(GuardFamily.Utility)]
sealed class GUISceneFader : SingletonComponent<GUISceneFader>
{
    readonly Cover cover = new("fade") { Alpha = 0.3f };

    protected override void Init() => Owner.Add(new Canvas { Order = DrawOrder.SceneFade, With = { cover } });

    public void FadeIn(float sec) => Fade(0, sec);

    public void FadeOut(float sec, float alpha) => Fade(alpha, sec);

    void Fade(float alpha, float seconds)
    {
        if (seconds <= 0)
            return;
        Tweens.Kill(cover);
        cover.FadeTo(alpha, seconds, Ease.Linear);
    }
}
