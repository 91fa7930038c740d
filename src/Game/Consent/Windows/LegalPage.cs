namespace Cellora.Consent;

/// <summary>
/// One of the documents that the player agrees to, shown inside the game. It knows as much Markdown as they use: a title, headings,
/// paragraphs and lists.
/// </summary>
sealed class LegalPage : Canvas
{
    /// <summary>In a low window the card shrinks.</summary>
    const float WishedHeight = 960;

    public LegalPage(string resource) : base(nameof(LegalPage))
    {
        var blocks = Blocks(Resources.Text(resource) ?? throw new FileNotFoundException($"The document '{resource}' does not ship."));
        var text = new ScrollColumn { Name = "document", Height = WishedHeight, Body = { Spacing = 12 } };
        foreach (var block in blocks[1..])
            text.Body.Add(Draw(block));
        Add(new PopupFrame(blocks[0].TrimStart('#', ' ')) { Closed = Destroy, Body = { text } });
    }

    static string[] Blocks(string markdown) =>
    [
        .. markdown.ReplaceLineEndings("\n").Replace("\n- ", "\n\n- ").Replace("`", "")
            .Split("\n\n", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(block => block.Replace('\n', ' ')),
    ];

    static Element Draw(string block) => block switch
    {
        ['#', ..] => new Column { Padding = new(0, 0, 0, 16), With = { Words(block.TrimStart('#', ' '), Fonts.Name, Palette.Slate) } },
        ['-', ' ', .. var item] => Words($"•  {item}", Fonts.Body, Palette.Umber),
        _ => Words(block, Fonts.Body, Palette.Umber),
    };

    static Label Words(string text, Font font, Color color) => new(text, font) { Wraps = true, Align = Align.Left, Color = color };
}
