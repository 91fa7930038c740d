namespace Cellora.Ads;

/// <summary>A place where an interstitial may come.</summary>
/// <param name="Name">That of a page or popup, or "resume".</param>
/// <param name="Interval">Seconds that must have passed since the last ad.</param>
sealed record InterstitialZone(string Name, InterstitialZone.WHEN When, int Interval)
{
    /// <summary>On entering the screen, or on leaving it.</summary>
    public enum WHEN
    {
        NONE,
        IN,
        OUT,
    }

    public bool IsStatusMatch(string condition, WHEN when) => Name == condition && When == when;

    public override string ToString() => $"Zone ({Name}) When ({When}) Interval ({Interval})";
}
