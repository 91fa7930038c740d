namespace Cellora.Game.Tests;

/// <summary>Has an ad for one zone and direction, which stays until the test closes it.</summary>
sealed class FakeInterstitials(string dueZone, bool dueOnEnter) : IInterstitials
{
    public bool IsRich { get; init; }

    /// <summary>Set while the ad is showing.</summary>
    public Action? Close { get; private set; }

    public bool IsPossibleToShowInterstitial(string zone, bool isEnter) => (zone, isEnter) == (dueZone, dueOnEnter);

    public void ShowInterstitial(string zone, bool isEnter, Action onClose) => Close = onClose;
}
