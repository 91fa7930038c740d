using System.Globalization;

namespace Cellora.Tools;

/// <summary>
/// Makes the small controls of the editor's panels. Each is tied to a setting both ways, for commands change the settings too.
/// </summary>
/// <param name="isBusy">While a run goes on, its settings and its files are left alone.</param>
sealed class EditorForm(Func<bool> isBusy)
{
    public const float Tall = 42;
    public const float Gap = 8;

    readonly List<Action> followers = [];

    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    public static Label Heading(string text) => new(text, Fonts.Name) { Align = Align.Left, Color = Palette.Slate };

    public static Label Note(string text) => new(text, Fonts.Caption) { Align = Align.Left, Wraps = true, Color = Palette.Umber };

    public static Element Rule() =>
        new() { Height = 14, With = { new Plate(Palette.Sand) { Anchor = Anchor.FillWidth, Height = 2 } } };

    public static Element Spring() => new() { Grows = true };

    public static Row Line(params Element[] parts)
    {
        var row = new Row { Height = Tall, Spacing = Gap };
        Array.ForEach(parts, row.Add);
        return row;
    }

    /// <summary>Controls of the same width.</summary>
    public static Row Shares(params Element[] parts)
    {
        var row = Line(parts);
        (row.ChildWidth, row.Height) = (ChildSize.Fill, Tall + 4);
        return row;
    }

    public static Label Word(string text) => new(text, Fonts.Caption) { Color = Palette.Umber };

    public static Row Setting(string name, params Element[] controls) => Line([Word(name), Spring(), .. controls]);

    public void Refresh() => followers.ForEach(static follow => follow());

    /// <summary>Shows a value at the next refresh, and again whenever it has changed.</summary>
    public TThing Follow<TThing, T>(TThing thing, Func<T> read, Action<TThing, T> show)
    {
        var (isShown, shown) = (false, default(T));
        followers.Add(() =>
        {
            var value = read();
            if (isShown && EqualityComparer<T>.Default.Equals(value, shown))
                return;
            (isShown, shown) = (true, value);
            show(thing, value);
        });
        return thing;
    }

    public Label Reading(Label label, Func<string> read) => Follow(label, read, static (label, text) => label.Text = text);

    public T ShownWhile<T>(Func<bool> isShown, T thing) where T : SceneObject =>
        Follow(thing, isShown, static (thing, isOn) => thing.Active = isOn);

    public HexButton Button(string text, Action clicked, ButtonLook look = ButtonLook.Petrol, Func<bool>? isEnabled = null) =>
        Enabled(new HexButton(look, text) { Font = Fonts.Badge, Size = new(0, Tall), Clicked = clicked }, isEnabled);

    public Row Switch(string name, Func<bool> read, Action<bool> write)
    {
        var toggle = new HexSwitch(name + " switch") { Scale = 0.75f, Pivot = new(1, 0.5f), Switched = write };
        return Setting(name, Follow(Enabled(toggle), read, static (toggle, isOn) => toggle.IsOn = isOn));
    }

    public TextBox Field(string name, Func<string> read, Action<string> write, float width = 0, string placeholder = "")
    {
        var box = new TextBox(placeholder)
        {
            Name = name + " field", Font = Fonts.Badge, Size = new(width, Tall), Padding = new(12, 4, 8, 4),
        };
        var isShowing = false;
        box.Changed += () =>
        {
            if (!isShowing)
                write(box.Text);
        };
        return Follow(Enabled(box), () => box.IsEditing ? null : read(), (box, text) =>
        {
            isShowing = true;
            box.Text = text ?? box.Text; // nobody writes into what is being typed
            isShowing = false;
        });
    }

    public TextBox Number(string name, Func<int> read, Action<int> write)
    {
        var box = Field(name, () => Text(read()),
            text => write(int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0), width: 64);
        (box.Accepts, box.MaxLength) = (char.IsAsciiDigit, 3);
        return box;
    }

    public Row NumberSetting(string name, Func<int> read, Action<int> write) => Setting(name, Number(name, read, write));

    public Row TextSetting(string name, Func<string> read, Action<string> write) => Setting(name, Field(name, read, write, 150));

    public Row Range(string name, Func<int> readMin, Action<int> writeMin, Func<int> readMax, Action<int> writeMax) =>
        Setting(name, Number(name + " from", readMin, writeMin), Word("to"), Number(name + " to", readMax, writeMax));

    T Enabled<T>(T control, Func<bool>? isEnabled = null) where T : Control =>
        Follow(control, isEnabled ?? (() => !isBusy()), static (control, isOn) => control.Interactable = isOn);
}
