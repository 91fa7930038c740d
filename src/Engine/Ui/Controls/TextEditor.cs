using System.Globalization;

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

    bool IsWord(int index) => !char.IsWhiteSpace(Text[index]) && !char.IsPunctuation(Text[index]);
}
