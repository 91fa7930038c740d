namespace Cellora.Gallery;

static class ButtonSamples
{
    [Sample]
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
}
