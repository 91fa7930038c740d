namespace Cellora.Engine;

/// <summary>What a text does that is longer than its rectangle.</summary>
public enum Fit
{
    /// <summary>It goes on outside.</summary>
    Overflow,
    /// <summary>It gets smaller, down to half its size.</summary>
    Shrink,
    /// <summary>It ends early, with an ellipsis.</summary>
    Shorten,
}
