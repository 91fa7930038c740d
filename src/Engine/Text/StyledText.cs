namespace Cellora.Engine;

/// <summary>A text without its tags, and where in it each style begins.</summary>
sealed record StyledText(string Text, IReadOnlyList<(int Start, TextStyle Style)> Styles)
{
    static readonly (int, TextStyle)[] plain = [(0, default)];

    public static StyledText Plain(string text) => new(text, plain);

    /// <summary>Ends early, with an ellipsis in the style of what it replaces, unless that was a picture.</summary>
    public StyledText Shorten(int length)
    {
        var kept = Text[..length].TrimEnd();
        return new(kept + "…", [.. Styles.Where(part => part.Start < kept.Length || part.Start == kept.Length && part.Style.Icon is null)]);
    }
}
