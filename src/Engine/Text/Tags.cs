using System.Globalization;
using System.Text;

namespace Cellora.Engine;

/// <summary>Reads the tags b, color, link and sprite. What is no tag, or closes nothing, stays as it was written.</summary>
sealed class Tags
{
    /// <summary>Stands in the text where a sprite goes.</summary>
    const char IconMark = '\uFFFC';

    readonly StringBuilder text = new();
    readonly List<(int Start, TextStyle Style)> styles = [(0, default)];
    readonly Stack<TextStyle> bold = [], colors = [], links = [];
    readonly IReadOnlyList<string> icons;
    TextStyle style;

    Tags(IReadOnlyList<string> icons) => this.icons = icons;

    public static StyledText Read(string source, IReadOnlyList<string> icons)
    {
        var tags = new Tags(icons);
        for (var at = 0; at < source.Length;)
            at += tags.ReadNext(source.AsSpan(at));
        return new(tags.text.ToString(), tags.styles);
    }

    /// <summary>The text as it is, also inside a text with tags: for names and messages that other players wrote.</summary>
    public static string Escape(string text) => text.Replace("<", "<<", StringComparison.Ordinal);

    int ReadNext(ReadOnlySpan<char> rest)
    {
        if (rest.StartsWith("<<"))
        {
            text.Append('<');
            return 2;
        }

        var end = rest.IndexOf('>');
        if (rest[0] == '<' && end > 0 && Apply(rest[1..end]))
            return end + 1;

        var length = rest[1..].IndexOf('<') + 1;
        length = length == 0 ? rest.Length : length;
        text.Append(rest[..length]);
        return length;
    }

    bool Apply(ReadOnlySpan<char> tag)
    {
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"').ToString();
        return (equals < 0 ? tag : tag[..(equals + 1)]) switch
        {
            "b" => Open(bold, style with { Bold = true }),
            "/b" => bold.TryPop(out var before) && Set(style with { Bold = before.Bold }),
            "color=" => ReadColor(value) is { } color && Open(colors, style with { Color = color }),
            "/color" => colors.TryPop(out var before) && Set(style with { Color = before.Color }),
            "link=" => Open(links, style with { Link = value }),
            "/link" => links.TryPop(out var before) && Set(style with { Link = before.Link }),
            "sprite=" => AddIcon(value),
            _ => false,
        };
    }

    bool Open(Stack<TextStyle> kind, TextStyle next)
    {
        kind.Push(style);
        return Set(next);
    }

    bool Set(TextStyle next)
    {
        style = next;
        styles.Add((text.Length, next));
        return true;
    }

    bool AddIcon(string name)
    {
        if (int.TryParse(name, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number < icons.Count)
            name = icons[number];
        if (Sprites.Find(name) is not { } icon)
            return true; // the log names it

        var before = style;
        Set(style with { Icon = icon });
        text.Append(IconMark);
        return Set(before);
    }

    /// <summary>"#RRGGBB", with or without alpha, or a name as web pages use it.</summary>
    static Color? ReadColor(string value)
    {
        if (value is ['#', .. var digits])
            return digits.Length is 6 or 8 && digits.All(char.IsAsciiHexDigit) ? Color.Hex(digits) : null;
        var named = System.Drawing.Color.FromName(value);
        return named.IsKnownColor ? new(named.R / 255f, named.G / 255f, named.B / 255f) : null;
    }
}
