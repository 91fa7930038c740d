namespace Cellora;

/// <summary>What layouts ask of the ads. When the answer changes, call <see cref="ScreenEdges.Refresh"/>.</summary>
interface IBanner
{
    static Link<IBanner> Link { get; } = new();

    /// <summary>0 while no banner shows.</summary>
    int CurrentBannerHeightPx { get; }

    /// <summary>What a popup that fills the window has to leave to it: nothing where the banner steps aside.</summary>
    int HeightOverPopupsPx => CurrentBannerHeightPx;

    /// <summary>The player has paid, so no banner will come any more.</summary>
    bool IsGoneForGood => false;
}
