namespace Cellora;

/// <summary>What layouts ask of the ads. When the answer changes, call <see cref="ScreenEdges.Refresh"/>.</summary>
interface IBanner
{
    static Link<IBanner> Link { get; } = new();

    /// <summary>0 while no banner shows.</summary>
    int CurrentBannerHeightPx { get; }

    /// <summary>The player has paid, so no banner will come any more.</summary>
    bool IsGoneForGood => false;
}
