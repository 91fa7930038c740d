namespace Cellora.Consent;

/// <summary>
/// One of the documents that the player agrees to, shown inside the game. It knows as much Markdown as they use: a title,
/// headings, paragraphs and lists.
/// </summary>
sealed class LegalPage : Canvas
{
    public LegalPage(string resource) : base(nameof(LegalPage))
    {
        var blocks = Blocks(Resources.Text(resource) ?? throw new FileNotFoundException($"'{resource}' does not ship."));
        var text = new ScrollColumn { Name = "document", Body = { Spacing = 12, Padding = new(0, 8, 16, 0) } };
        foreach (var block in blocks[1..])
            text.Body.Add(Draw(block));
        text.Add(new ScrollBar { Color = Palette.Clay });
        Add(new PopupFrame(blocks[0].TrimStart('#', ' ')) { Closed = Destroy, Body = { text } });
        text.Height = text.Body.Height; // where the window is lower, the card gives way
    }

    static string[] Blocks(string markdown) =>
    [
        .. markdown.ReplaceLineEndings("\n").Replace("\n- ", "\n\n- ").Replace("`", "")
            .Split("\n\n", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(block => block.Replace('\n', ' ')),
    ];

    static Element Draw(string block) => block switch
    {
        ['#', ..] => new Column
        {
            Padding = new(0, 0, 0, 16), With = { Words(block.TrimStart('#', ' '), Fonts.Name, Palette.Slate) },
        },
        ['-', ' ', .. var item] => new Row
        {
            Align = Align.TopLeft, Spacing = 12,
            With = { new Label("•", Fonts.Body) { Color = Palette.Umber }, Words(item, Fonts.Body, Palette.Umber, grows: true) },
        },
        _ => Words(block, Fonts.Body, Palette.Umber),
    };

    static Label Words(string text, Font font, Color color, bool grows = false) =>
        new(text, font) { Grows = grows, Wraps = true, Align = Align.Left, Color = color };
}
