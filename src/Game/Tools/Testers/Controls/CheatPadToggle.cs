/*
 * A titled switch that the preferences keep as 1 or 0; when read, any number but 0 means on.
 * Layout makes the switch, so IsOn and Interactable can't be used before it.
 */
namespace Cellora.Tools;

sealed class CheatPadToggle : CheatPadElement
{
    SwitchRow toggle = null!;

    public bool IsOn
    {
        get => toggle.IsOn;
        set => toggle.IsOn = value;
    }

    public override bool Interactable
    {
        get => toggle.Interactable;
        set => toggle.Interactable = value;
    }

    public Element Layout(string title) =>
        new Row { Height = Field.Tall, With = { (toggle = new(title) { Grows = true, With = { this } }) } };

    protected override void Read(string key) => IsOn = Preferences.GetInt(key) != 0;

    protected override void Write(string key) => Preferences.Set(key, IsOn ? 1 : 0);
}
