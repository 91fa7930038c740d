namespace Cellora.Engine;

/// <summary>
/// Takes text from the player: typed, pasted, or composed by an input method. It draws only the text; put it on a picture. The keys
/// that it uses are hidden from the rest of the game.
/// </summary>
public partial class TextField(Font font, string placeholder = "") : Control
{
    TextEditor editor = new();
    string composing = "";
    string textBefore = "";
    bool cameByItself;

    /// <summary>
    /// Since the player came here, so enter is not held from before, even if it looks like that: X11 tells of a press only after the input
    /// method has seen it, and in a slow frame the release gets ahead and is lost.
    /// </summary>
    bool wasTypedIn;

    /// <summary>The field that takes what is typed.</summary>
    public static TextField? Current { get; private set; }

    /// <summary>A field has kept what the input method was still composing; that must not deliver it once more.</summary>
    internal static bool TookComposition { get; set; }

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
        (textBefore, wasTypedIn) = (Text, false);
        editor.MoveTo(Text.Length);
        ShowCaret();
        ShowState();
    }

    public void EndEdit()
    {
        KeepComposed();
        if (!IsEditing)
            return;
        Current = null;
        editor.MoveTo(0);
        ShowCaret();
        ShowState();
        Listeners.Tell(Ended, this);
    }

    /// <summary>
    /// The tab key leads to the next field that a click could reach, and with shift to the one before. With other keys it belongs to
    /// the system.
    /// </summary>
    internal static void EditNext(Modifiers held)
    {
        if (held is not (Modifiers.None or Modifiers.Shift))
            return;
        var fields = HitTest.FindFields();
        if (held == Modifiers.Shift)
            fields.Reverse();
        if (fields.Count > 0 && fields[(fields.IndexOf(Current!) + 1) % fields.Count] is { IsEditing: false } next)
            next.TakeOver();
    }

    /// <summary>Takes the caret from another field. Whatever stands here is selected, to be typed over.</summary>
    /// <param name="byItself">The other one was full. Whoever then presses the tab key out of habit is already here.</param>
    internal void TakeOver(bool byItself = false)
    {
        Edit();
        editor.Select(0, Text.Length);
        ShowCaret();
        cameByItself = byItself;
    }

    internal static void Forget() => (Current, TookComposition) = (null, false);

    /// <summary>The player presses somewhere.</summary>
    internal void LeaveFor(Element? target)
    {
        KeepComposed();
        cameByItself = false;
        if (target != this)
            EndEdit();
    }

    internal override void OnCopied()
    {
        var text = Text;
        (editor, composing, scroll) = (new(), "", default);
        editor.Reset(text);
    }

    protected virtual void OnChanged()
    {
        ShowCaret();
        Listeners.Tell(Changed, this);
    }
}
