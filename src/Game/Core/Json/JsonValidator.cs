namespace Cellora;

/// <summary>
/// A cheap look at a text before it is parsed: one JSON object or array, whose own brackets balance outside quoted texts.
/// </summary>
static class JsonValidator
{
    public static bool Validate(string? json) => json.AsSpan().Trim() switch
    {
        ['{', .., '}'] text => IsBalanced(text, '{', '}'),
        ['[', .., ']'] text => IsBalanced(text, '[', ']'),
        _ => false,
    };

    static bool IsBalanced(ReadOnlySpan<char> text, char open, char close)
    {
        var depth = 0;
        var quoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\\' && text[i + 1] is '"' or '\\')
                i++; // escaped; a bracket follows at the latest, so there is a next one
            else if (text[i] == '"')
                quoted = !quoted;
            else if (!quoted && text[i] == open)
                depth++;
            else if (!quoted && text[i] == close && --depth < 0)
                return false;
        }
        return depth == 0 && !quoted;
    }
}
