using System.Globalization;
using System.Text;

namespace Cellora.Engine;

/// <summary>A text with a caret and a selection. It moves by what a reader takes for one character, never into the middle of it.</summary>
sealed class TextEditor
{
    int mark; // the end of the selection where it began

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public int Start => Math.Min(Caret, mark);

    public int End => Math.Max(Caret, mark);

    public string Selected => Text[Start..End];

    /// <summary>Another text; the caret stays where it is, as far as there is text.</summary>
    public void Reset(string text)
    {
        Text = text;
        MoveTo(Math.Min(Caret, text.Length));
    }

    public void MoveTo(int index, bool select = false)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!select)
            mark = Caret;
    }

    public void Select(int start, int end)
    {
        MoveTo(start);
        MoveTo(end, select: true);
    }

    /// <summary>Puts a text in the place of the selection, or at the caret.</summary>
    public void Replace(string text)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(End));
        MoveTo(start + text.Length);
    }

    /// <summary>Deletes the selection; without one, what lies between the caret and another place.</summary>
    public void Delete(int to)
    {
        if (Start == End)
            MoveTo(to, select: true);
        Replace("");
    }

    /// <summary>One character or word to the left.</summary>
    public int Before(int index, bool word)
    {
        if (word)
            return WordStart(index);
        var at = 0;
        for (var next = 0; next < index; next += StringInfo.GetNextTextElementLength(Text.AsSpan(next)))
            at = next;
        return at;
    }

    /// <summary>
    /// What the backspace key deletes. In Thai, Hindi or Arabic, whose letters know no capitals, that is the sign that was typed last,
    /// not the syllable that it is drawn with.
    /// </summary>
    public int BeforeLastSign(int index)
    {
        var start = Before(index, word: false);
        if (start == index || CharUnicodeInfo.GetUnicodeCategory(Text, start) != UnicodeCategory.OtherLetter)
            return start;
        Rune last;
        do
        {
            Rune.DecodeLastFromUtf16(Text.AsSpan(start, index - start), out last, out var length);
            index -= length;
        }
        while (index > start && IsVariant(last));
        return index;
    }

    /// <summary>One character or word to the right.</summary>
    public int After(int index, bool word)
    {
        if (!word)
            return index + StringInfo.GetNextTextElementLength(Text.AsSpan(index));
        while (index < Text.Length && IsWord(index))
            index++;
        while (index < Text.Length && !IsWord(index))
            index++;
        return index;
    }

    public void SelectWordAt(int index)
    {
        var end = index;
        while (end < Text.Length && IsWord(end))
            end++;
        Select(index > 0 && IsWord(index - 1) ? WordStart(index) : index, end);
    }

    int WordStart(int index)
    {
        while (index > 0 && !IsWord(index - 1))
            index--;
        while (index > 0 && IsWord(index - 1))
            index--;
        return index;
    }

    /// <summary>It only chooses among the shapes of the sign before it.</summary>
    static bool IsVariant(Rune sign) => sign.Value is >= 0xFE00 and <= 0xFE0F or >= 0xE0100 and <= 0xE01EF;

    bool IsWord(int index) => !char.IsWhiteSpace(Text[index]) && !char.IsPunctuation(Text[index]);
}
