namespace Cellora.Flow;

// What pages ask before they lay themselves out. The coin bar and what lines up with it are the shop's: CoinBars, TopLine.
partial class Director
{
    public static bool IS_DEPLOY_COIN_UI => true;

    public static bool IS_DEPLOY_BADGE_UI => true;

    /// <summary>Less tall for its width than a phone.</summary>
    public static bool IsIpadLike => (float)Screen.Height / Screen.Width < 1.8f;

    public static float GetGap => IsIpadLike ? -5.5f : -3.5f;
}
