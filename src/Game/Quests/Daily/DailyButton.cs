/*
 * Shows one mode of the daily menu as a hexagon with a picture, a name and a marker of its state.
 * The menu assigns Progress, whose setter has ShowProgress recolour the parts and choose the
 * marker. Draw reads the same state to choose between the flat shape and the base button.
 */
using System.Numerics;

namespace Cellora.Quests;

/// <summary>A mode in the daily menu. A locked one lies flat, but still reacts: the player is told what opens it.</summary>
sealed class DailyButton : HexButton
{
    const float Wide = 204;

    readonly HexShape flat = new();
    readonly Icon picture;
    readonly Label caption;
    readonly Pill open = new("", Palette.Amber, Palette.Slate, "icon_gift") { Y = -50 };
    readonly Pill finished = new("", Palette.Ink.Fade(0.6f), Palette.Cream, "crown") { Y = -50 };
    readonly Icon padlock = new("icon_lock", 36, Palette.IdleTextOnCream) { Y = -50 };

    public DailyButton(string name, string drawing) : base(ButtonLook.Petrol, "", Wide)
    {
        Name = name;
        picture = new(drawing, drawing.StartsWith("icon_", StringComparison.Ordinal) ? 56 : 72) { Y = 46 };
        caption = new(name, Fonts.Name) { Y = -6 };
        foreach (var part in (Element[])[picture, caption, open, finished, padlock])
            Face.Add(part);
    }

    public DailyState Progress
    {
        get;
        set
        {
            // Stored first, because ShowProgress reads it back through the property.
            field = value;
            ShowProgress();
        }
    }

    /// <summary>The hexagons stand so close that their rectangles overlap.</summary>
    protected override bool Holds(Vector2 point) =>
        base.Holds(point) && Math.Abs(point.X) + 2 * HexOutline.Point * Math.Abs(point.Y) <= Width / 2;

    protected override void Draw(Painter painter)
    {
        // The flat shape replaces the base drawing entirely and is shifted by Sunk.
        if (Progress.IsLocked)
            flat.Draw(painter, Rect with { Y = Rect.Y - Sunk }, Palette.IdleOnCream * Color);
        else
            base.Draw(painter);
    }

    void ShowProgress()
    {
        var (isLocked, solved, count) = Progress;
        caption.Color = isLocked ? Palette.IdleTextOnCream : Palette.Cream;
        // An "icon_" picture takes the caption's colour; a drawing keeps its own and only fades to
        // 0.6 when locked.
        picture.Color = picture.Picture.StartsWith("icon_", StringComparison.Ordinal)
            ? caption.Color
            : Color.White.Fade(isLocked ? 0.6f : 1);
        open.Text = finished.Text = FormattableString.Invariant($"{solved}/{count}");
        // The three markers share one place, so exactly one is active: the padlock wins even over
        // a cleared state.
        open.Active = !isLocked && !Progress.IsCleared;
        finished.Active = !isLocked && Progress.IsCleared;
        padlock.Active = isLocked;
    }
}
