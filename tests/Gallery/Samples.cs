namespace Cellora.Gallery;

/// <summary>
/// One sample of each page, popup and widget, with plausible data. The gallery shows and photographs them, and the tests click
/// through them.
/// </summary>
public static class Samples
{
    static readonly Dictionary<string, Func<SceneObject>> builders = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Birthday"] = Birthday,
        ["Buttons"] = Buttons,
        ["IndicatorWithMessage"] = Indicator,
    };

    public static IEnumerable<string> Names => builders.Keys.Concat(Templates.Names).Distinct().Order(StringComparer.Ordinal);

    /// <summary>A sample, or else a template of the game as it is.</summary>
    public static SceneObject? Make(string name) => builders.TryGetValue(name, out var build) ? build() : Templates.Make(name);

    static SceneObject Birthday()
    {
        NativeInterface.ShowDateOfBirthPicker("Birthday", "When were you born? Some offers are not for children.", "OK", null);
        return new();
    }

    static Column Buttons() => new()
    {
        Spacing = 24,
        Align = Align.Center,
        FitsWidth = true,
        FitsHeight = true,
        With =
        {
            new HexButton(ButtonLook.Amber, "Play"),
            new HexButton(ButtonLook.Petrol, "Hint", "icon_hint"),
            new HexButton(ButtonLook.Coral, "Reset", "icon_reset"),
            new HexButton(ButtonLook.Amber, "Play") { Interactable = false },
            new HexButton(ButtonLook.Petrol, "icon_back", 84),
        },
    };

    static IndicatorWithMessage Indicator()
    {
        var indicator = new IndicatorWithMessage();
        indicator.Show(true, null, true);
        return indicator;
    }
}
