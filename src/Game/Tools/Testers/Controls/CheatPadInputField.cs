/*
 * Lets a text box keep its text in the preferences: the base class decides when to load or save,
 * and Read and Write move the text under the key. Layout adds this element to the box and returns
 * both in a titled row.
 */
namespace Cellora.Tools;

sealed class CheatPadInputField(string placeholder = "") : CheatPadElement
{
    public TextBox InputField { get; } = new(placeholder);

    public string Text
    {
        get => InputField.Text;
        set => InputField.Text = value;
    }

    public override bool Interactable
    {
        get => InputField.Interactable;
        set => InputField.Interactable = value;
    }

    public Element Layout(string title)
    {
        InputField.Add(this);
        return CheatPadLabel.Before(title, InputField);
    }

    protected override void Read(string key) => Text = Preferences.GetText(key);

    protected override void Write(string key) => Preferences.Set(key, Text);
}
