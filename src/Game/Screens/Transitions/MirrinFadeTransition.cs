/*
 * Runs both halves of a page change on one cover without a hole, which therefore fades, and gives
 * each half of the change half the duration.
 */
namespace Cellora;

/// <summary>Changes pages through a plain colour.</summary>
[Guarded(GuardFamily.Utility)]
sealed class MirrinFadeTransition(float duration = 1) : IPageTransition
{
    readonly TransitionCover cover = new("[FadeTransition]", DrawOrder.PageTransition, Hole.None);

    public Color FadeColor
    {
        get => cover.Color;
        // The cover reads its colour when a half starts, so a change made during a half shows from
        // the next one.
        set => cover.Color = value;
    }

    public async Task TransitionIn(IPageHandler? page) => await cover.Open(duration / 2);

    public async Task TransitionOut(IPageHandler? outPage) => await cover.Close(duration / 2);
}
