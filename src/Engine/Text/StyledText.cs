namespace Cellora.Engine;

/// <summary>A text without its tags, and where in it each style begins.</summary>
sealed record StyledText(string Text, IReadOnlyList<(int Start, TextStyle Style)> Styles)
{
    static readonly (int, TextStyle)[] plain = [(0, default)];

    public static StyledText Plain(string text) => new(text, plain);

    /// <summary>Ends early, with an ellipsis in the style of what it replaces.</summary>
    public StyledText Shorten(int length) =>
        new(Text[..length].TrimEnd() + "…", [.. Styles.Where(style => style.Start <= length)]);
}
