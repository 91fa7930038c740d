namespace Cellora;

/// <summary>What screens ask of ads and store about ads between them. A zone is the name of a page or popup.</summary>
interface IInterstitials
{
    static Link<IInterstitials> Link { get; } = new();

    /// <summary>The player has paid for something, and never sees one.</summary>
    bool IsRich { get; }

    bool IsPossibleToShowInterstitial(string zone, bool isEnter);

    /// <summary>Must call back once, shown or not: the screen is locked until then.</summary>
    void ShowInterstitial(string zone, bool isEnter, Action onClose);
}
