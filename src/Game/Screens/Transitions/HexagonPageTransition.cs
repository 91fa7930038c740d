namespace Cellora;

/// <summary>The game's own page change: a hexagon closes over the old page and opens over the new one.</summary>
[Guarded(GuardFamily.Platform)]
sealed class HexagonPageTransition(float duration = 1) : IPageTransition
{
    readonly TransitionCover cover = new("[HexagonSpotlightTransition]", DrawOrder.PageTransition, Hole.Hexagon);

    /// <summary>Seconds for both halves together.</summary>
    public float Duration { get; set; } = duration;

    public async Task TransitionIn(IPageHandler? page) => await cover.Open(Duration / 2);

    public async Task TransitionOut(IPageHandler? outPage)
    {
        await PopupManager.CloseSeenAsync(); // under the lock of the change the player can't do it any more
        await cover.Close(Duration / 2);
    }
}
