using System.Globalization;

namespace Cellora.Engine;

// What keys and input methods do to the text.
partial class TextField
{
    internal void Take(InputEvent item)
    {
        if (item.Key < Key.LeftShift)
            Input.Consume(item.Key);

        if (!Interactable)
            EndEdit();
        else if (item.Kind == InputKind.Compose)
            Compose(item.Text);
        else if (item.Kind == InputKind.Type)
            Type(item.Text);
        else if (item is { Kind: InputKind.KeyRepeat, Key: Key.Enter } && !MultiLine && !wasTypedIn)
            return; // held, it would also submit the next field, unread
        else if (composing.Length == 0) // otherwise the keys belong to the input method
            Press(item.Key, item.Held);
        cameByItself = false;
        wasTypedIn |= item.Text.Length > 0;
        ShowCaret();
    }

    void Press(Key key, Modifiers held)
    {
        var select = held.HasFlag(Modifiers.Shift);
        var word = (held & (Modifiers.Control | Modifiers.Alt)) != 0;
        if (key is Key.Left or Key.Right && Text.Length > 0 && Layout.Carets(LineOf(editor.Caret)).RunsLeft)
            key = key == Key.Left ? Key.Right : Key.Left; // below, left means back
        switch (key)
        {
            case Key.Left when !select && editor.Start < editor.End:
                editor.MoveTo(editor.Start);
                break;
            case Key.Right when !select && editor.Start < editor.End:
                editor.MoveTo(editor.End);
                break;
            case Key.Left:
                editor.MoveTo(editor.Before(editor.Caret, word), select);
                break;
            case Key.Right:
                editor.MoveTo(editor.After(editor.Caret, word), select);
                break;
            case Key.Up or Key.Down:
                editor.MoveTo(LineAway(key == Key.Up ? -1 : 1), select);
                break;
            case Key.Home:
                editor.MoveTo(word ? 0 : LineEnds().Start, select);
                break;
            case Key.End:
                editor.MoveTo(word ? Text.Length : LineEnds().End, select);
                break;
            case Key.Backspace:
                Delete(word ? editor.Before(editor.Caret, word) : editor.BeforeLastSign(editor.Caret));
                break;
            case Key.Delete:
                Delete(editor.After(editor.Caret, word));
                break;
            case Key.Enter when MultiLine && !word:
                Type("\n");
                break;
            case Key.Enter:
                EndEdit();
                Listeners.Tell(Submitted, this);
                break;
            case Key.Tab when !cameByItself:
                EditNext(held);
                break;
            case Key.PageUp or Key.PageDown:
                PointerEvents.Page(key); // the player reads on while writing
                break;
            case Key.Escape:
                Text = textBefore;
                EndEdit();
                break;
            default:
                if (held == Modifiers.Control)
                    Command(key);
                break;
        }
    }

    void Command(Key key)
    {
        switch (key)
        {
            case Key.A:
                editor.Select(0, Text.Length);
                break;
            case Key.C or Key.X when editor.Start < editor.End:
                Device.Clipboard = editor.Selected;
                if (key == Key.X)
                    Delete(editor.Caret);
                break;
            case Key.V:
                Type(Device.Clipboard);
                break;
        }
    }

    void Type(string text)
    {
        var before = Text;
        composing = "";
        editor.Replace(Accepted(text));
        if (Text != before)
            OnChanged();
    }

    /// <summary>What is being composed stands in the place of the selection from its first sign on.</summary>
    void Compose(string text)
    {
        if (text.Length > 0 && editor.Start < editor.End)
            Delete(editor.Caret);
        composing = text;
    }

    /// <summary>The last syllable of a Korean name is still being composed when the player clicks "OK".</summary>
    void KeepComposed()
    {
        if (composing.Length == 0)
            return;
        TookComposition = true;
        Type(composing);
    }

    /// <summary>Deletes the selection, or what lies between the caret and another place.</summary>
    void Delete(int to)
    {
        var before = Text;
        editor.Delete(to);
        if (Text != before)
            OnChanged();
    }

    /// <summary>What this field takes of a text that is put in the place of the selection.</summary>
    string Accepted(string text)
    {
        text = text.ReplaceLineEndings(MultiLine ? "\n" : " ").Replace('\t', ' ');
        var taken = string.Concat(text.Where(letter => (letter == '\n' || !char.IsControl(letter)) && Accepts?.Invoke(letter) != false));
        if (MaxLength <= 0)
            return taken;

        var room = Math.Clamp(MaxLength - (Text.Length - editor.Selected.Length), 0, taken.Length);
        return taken[..StringInfo.ParseCombiningCharacters(taken).Append(taken.Length).Last(start => start <= room)];
    }
}
