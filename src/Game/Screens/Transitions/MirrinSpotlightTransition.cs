namespace Cellora;

/// <summary>Changes pages through a round hole that closes and opens.</summary>
[Guarded(GuardFamily.Utility)]
sealed class MirrinSpotlightTransition(float duration = 1) : IPageTransition
{
    readonly TransitionCover cover = new("[SpotlightTransition]", DrawOrder.PageTransition, Hole.Disc);

    public async Task TransitionIn(IPageHandler? page) => await cover.Open(duration / 2);

    public async Task TransitionOut(IPageHandler? outPage) => await cover.Close(duration / 2);
}
