/*
 * Lays out the kit's buttons on one sheet, so that looks, sizes and states can be compared: with
 * and without icon, price or badge, locked, and not interactable. Buttons returns one centred
 * column whose rows come from Line; the small buttons and the switches share a panel at the end.
 */
namespace Cellora.Gallery;

static class ButtonSamples
{
    [Sample]
    static Column Buttons() => new()
    {
        Spacing = 24,
        Align = Align.Center,
        With =
        {
            new HexButton(ButtonLook.Amber, "Play") { Size = new(432, 120), Font = Fonts.Headline, Caption = "Meadow, level 12" },
            Line(new HexButton(ButtonLook.Petrol, "Hint", "icon_hint"), new HexButton(ButtonLook.Coral, "Reset", "icon_reset")),
            Line(
                new HexButton(ButtonLook.Amber, "Wait") { Interactable = false },
                new HexButton(ButtonLook.Petrol, "Rotate") { Font = Fonts.Name, Locked = true, With = { new Badge("New") } }),
            Line(
                new HexButton(ButtonLook.Petrol, "Remove", "icon_remove") { Font = Fonts.Name, Price = 1200, Width = 368 },
                new HexButton(ButtonLook.Petrol, "", "icon_hint") { Font = Fonts.Name, Price = 25, Width = 180 }),
            Line(
                new HexButton(ButtonLook.Petrol, "icon_back", 84),
                new HexButton(ButtonLook.Amber, "icon_next", 76),
                new HexButton(ButtonLook.Petrol, "icon_quest", 104) { new Badge("2") },
                new HexButton(ButtonLook.Petrol, "icon_hint", 84) { new Badge("3", isAmber: true) },
                new HexButton(ButtonLook.Bare, "icon_copy", 68)),
            new Panel
            {
                Line(
                    new SmallButton(ButtonLook.Petrol, "View"),
                    new SmallButton(ButtonLook.Amber, "Pending") { Interactable = false }),
                Line(
                    new SmallButton(ButtonLook.Quiet, "Decline", "icon_close"),
                    new SmallButton(ButtonLook.QuietLoss, "Leave", "icon_leave")),
                Line(new HexSwitch { IsOn = true }, new HexSwitch(), new HexSwitch { Interactable = false }),
            },
        },
    };

    /// <summary>
    /// Takes any number of elements and keeps their order, 16 units apart and centred on each
    /// other, so that buttons of 84, 76 and 104 can stand in one row.
    /// </summary>
    static Row Line(params Element[] things)
    {
        var row = new Row { Spacing = 16, Align = Align.Center };
        foreach (var thing in things)
            row.Add(thing);
        return row;
    }
}
