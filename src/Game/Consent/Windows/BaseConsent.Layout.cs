namespace Cellora.Consent;

// What all the windows are made of. A label is named after its text in resources/texts/JxConsentLocalization.json, and shows that
// name until the text comes.
partial class BaseConsent
{
    public static SceneObject Template<T>() where T : BaseConsent, new()
    {
        var window = new T();
        var frame = window.Layout();
        foreach (var label in frame.FindAllBelow<Label>())
            label.Name = label.Text;
        frame.Card.Add(new TextLinker());
        frame.Add(new FindAndLocalizeAllText());
        frame.Add(window);
        return frame;
    }

    protected abstract PopupFrame Layout();

    protected static Label Words(string key) =>
        new(key, Fonts.Body) { Markup = true, Wraps = true, Align = Align.Left, Color = Palette.Umber };

    /// <summary>Only the switch itself reacts, since the words beside it have links.</summary>
    protected static Field Question(string key, HexSwitch answer)
    {
        var words = Words(key);
        (words.Grows, words.Font, words.Color) = (true, Fonts.Caption, Palette.Slate);
        return new() { Height = 0, With = { words, answer } };
    }
}
