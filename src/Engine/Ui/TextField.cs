namespace Cellora.Engine;

/// <summary>
/// Takes text from the player: typed, pasted, or composed by an input method. It draws only the text; put it on a picture. The keys
/// that it uses are hidden from the rest of the game.
/// </summary>
public partial class TextField(Font font, string placeholder = "") : Control
{
    readonly TextEditor editor = new();
    string composing = "";
    string textBefore = "";

    /// <summary>The field that takes what is typed.</summary>
    public static TextField? Current { get; private set; }

    public string Text
    {
        get => editor.Text;
        set
        {
            if (value == editor.Text)
                return;
            editor.Reset(value);
            OnChanged();
        }
    }

    /// <summary>The most characters that the player can enter; 0 is no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Which characters the player can enter; all of them, unless somebody says otherwise.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>Wraps its text, and the enter key starts a new line.</summary>
    public bool MultiLine { get; set; }

    public bool IsEditing => Current == this;

    /// <summary>The text is another one now, by the player or by code. A listener may correct it.</summary>
    public event Action? Changed;

    /// <summary>The player pressed enter; <see cref="Ended"/> came before.</summary>
    public event Action? Submitted;

    /// <summary>The player is done with this field.</summary>
    public event Action? Ended;

    /// <summary>Starts taking what is typed, with the caret at the end of the text.</summary>
    public void Edit()
    {
        if (IsEditing || !Interactable)
            return;
        Current?.EndEdit();
        Current = this;
        textBefore = Text;
        editor.MoveTo(Text.Length);
        ShowCaret();
        ShowState();
    }

    public void EndEdit()
    {
        if (!IsEditing)
            return;
        Current = null;
        composing = "";
        editor.MoveTo(0);
        ShowCaret();
        ShowState();
        Ended?.Invoke();
    }

    internal static void Forget() => Current = null;

    /// <summary>The player presses something else.</summary>
    internal void LeaveFor(Element? target)
    {
        if (target != this)
            EndEdit();
    }

    protected virtual void OnChanged()
    {
        ShowCaret();
        Changed?.Invoke();
    }
}
