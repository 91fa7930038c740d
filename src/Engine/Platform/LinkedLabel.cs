/*
 * Builds its markup once, in the constructor: each link's words are wrapped in a tag that holds
 * the link's index in the list. A click reads that index back and opens the address at that place,
 * so the list must keep its order while the label lives.
 */
using System.Globalization;

namespace Cellora.Engine;

/// <summary>A text in which some words open a web page. Links that it doesn't mention follow below it.</summary>
sealed class LinkedLabel : Label, IPointerClick
{
    const string LinkColor = "#1C5663";

    readonly IReadOnlyList<AlertLink> links;

    public LinkedLabel(string text, Font font, IReadOnlyList<AlertLink> links) : base(Mark(text, links), font)
    {
        this.links = links;
        Markup = true;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (LinkAt(pointer.Position) is { } number)
            Device.OpenAddress(links[int.Parse(number, CultureInfo.InvariantCulture)].Address);
    }

    static string Mark(string text, IReadOnlyList<AlertLink> links)
    {
        text = Escape(text);
        foreach (var (number, link) in links.Index())
        {
            // Escaped like the text itself, so that words with markup characters are still found
            // in it.
            var words = Escape(link.Text);
            var marked = $"<link={number}><color={LinkColor}><b>{words}</b></color></link>";
            var at = text.IndexOf(words, StringComparison.Ordinal);
            text = at < 0 ? $"{text}\n{marked}" : text[..at] + marked + text[(at + words.Length)..];
        }
        return text;
    }
}
