/*
 * Builds the parts of a package's row, from left to right: the emblem, a growing column of texts,
 * and the arrow or the padlock. The parts for open and for locked packages are all made here;
 * ShowLock only switches them on and off, so a row can go from one kind of package to the other
 * without being built again.
 */
namespace Cellora.Flow;

partial class PackageWidgetHandler
{
    /// <summary>
    /// For the condition, and through ShowLock also for the name and its icon.
    /// </summary>
    static readonly Color lockedText = Color.Hex("#C9DEDD");

    PackageEmblem emblem = null!;
    Label nameText = null!;
    Icon kind = null!;
    Icon crown = null!;
    Pill badge = null!;
    ProgressBar bar = null!;
    Row progress = null!;
    Label desc = null!;
    /// <summary>
    /// The star beside the count, or an open lock until UnLockAnimation has swapped it.
    /// </summary>
    Icon icon = null!;
    Label clearText = null!;
    /// <summary>
    /// Takes the place of progress and desc while the package is locked.
    /// </summary>
    Row condition = null!;
    Icon starToOpen = null!;
    Label textLocked = null!;
    HexButton arrow = null!;
    Badge noti = null!;
    Icon padlock = null!;

    /// <summary>
    /// Called by the constructor, since SetData relies on these fields being filled.
    /// </summary>
    void Layout()
    {
        (Body.Spacing, Body.Padding) = (20, new(24, 0, 24, 0));
        Body.Add(emblem = new PackageEmblem());
        Body.Add(new Column
        {
            Grows = true, Spacing = 3,
            With =
            {
                new Row
                {
                    Height = 32, Spacing = 12,
                    With =
                    {
                        (nameText = new Label("", Fonts.Name) { Fit = Fit.Shorten }),
                        (kind = new Icon("", 28)),
                        (crown = new Icon("crown", 34)),
                        (badge = new Pill("New", Palette.Coral, Color.White) { Height = 30 }),
                    },
                },
                (progress = new Row
                {
                    Height = 28, Spacing = 6,
                    With =
                    {
                        (bar = new ProgressBar { Grows = true }),
                        new Element { Width = 2 },
                        (icon = new Icon("star", 24)),
                        (clearText = new Label("", Fonts.Caption with { Weight = 600 }) { Color = Palette.Umber }),
                    },
                }),
                (desc = new Label("", Fonts.Caption) { Fit = Fit.Shrink, Color = Palette.Umber }),
                (condition = new Row
                {
                    Height = 28, Spacing = 10,
                    With =
                    {
                        (starToOpen = new Icon("star", 24)),
                        (textLocked = new Label("", Fonts.Caption) { Fit = Fit.Shrink, Color = lockedText }),
                    },
                }),
            },
        });
        // Does the same as a click on the row itself. Its badge is a child, so it vanishes with
        // the arrow on a locked row.
        Body.Add(arrow = new HexButton(ButtonLook.Petrol, "icon_next", 76)
        {
            Clicked = OnClick_Self, With = { (noti = new Badge { Offset = new(10, 0) }) },
        });
        // As wide as the arrow it stands in for, so the column between keeps its width.
        Body.Add(padlock = new Icon("icon_lock", 44, Palette.IdleText) { Width = 76 });
    }
}
