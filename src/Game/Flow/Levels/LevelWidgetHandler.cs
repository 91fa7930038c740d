/*
 * Shows one level as a hexagonal button and hands that level on when it is clicked. SetData turns
 * the record into look, sound, number, mark and ring, and sets each of them anew, so a widget can
 * be given another level. Blink then only changes the opacity of a ring that SetData has switched
 * on, and Draw puts a ground under the flat face.
 */
using System.Globalization;
using System.Numerics;
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>A level's hexagon: cream when it is solved, amber when it is next, flat while it is locked.</summary>
[Guarded]
sealed class LevelWidgetHandler : HexButton
{
    public const float Wide = 168;

    readonly Label number = new("", Fonts.Headline);
    readonly Label call = new("", Fonts.Name);
    readonly Icon mark = new("", 36);
    readonly Row foot;
    readonly HexShape ground = new();
    readonly Image hardOutline = new("level_hard_ring") { Active = false };

    Level data = null!;

    public LevelWidgetHandler(Action<Level> chosen) : base(ButtonLook.Petrol, "", Wide)
    {
        // Reads data at the click and not now, so the level given last is the one chosen. SetData
        // must have run before.
        Clicked = () => chosen(data);
        Face.Add(hardOutline);
        Face.Add(number);
        Face.Add(foot = new Row { Spacing = 6, Align = Align.Center, With = { mark, call } });
        number.Y = 14;
    }

    /// <summary>Only a hard level that is still to be solved shows it.</summary>
    [NonTryCatchable]
    public void Blink(float brightness)
    {
        if (hardOutline.Active)
            hardOutline.Opacity = brightness;
    }

    public void SetData(Package package, Level level, bool isNext)
    {
        data = level;
        var isLocked = level.record.locked;
        Name = FormattableString.Invariant($"LevelWidget_{level.num:D3}");
        // The order decides: locked comes before solved, and solved before next.
        Look = isLocked ? ButtonLook.Flat
            : LevelProgress.IsDone(level) ? ButtonLook.Cream
            : isNext ? ButtonLook.Amber : ButtonLook.Petrol;
        Sound = isLocked ? null : ClickSound;
        hardOutline.Active = level.isFake && !level.record.isClear;
        // Needs the Look set above, as does the ink below.
        hardOutline.Color = Look == ButtonLook.Amber ? Palette.HardTag : Palette.HardLight;

        var ink = ButtonColors.Of(Look, ControlState.Normal, isOnCream: false).Text;
        // num counts from zero, so num 4 reads "05", though the widget's name ends in 004.
        number.Text = (level.num + 1).ToString("D2", CultureInfo.InvariantCulture);
        number.Active = !isLocked || Profile.IsEnableCheat;
        number.Color = level.isFake && Look == ButtonLook.Cream ? Palette.Rust : ink;
        (call.Text, call.Active, call.Color) = ("Play", isNext, ink);

        mark.Picture = MarkOf(package, level);
        // Only the plain star is exchanged; "star_hard" stays. The new name begins with "icon_",
        // so it takes the ink colour below.
        if (mark.Picture == "star" && Look == ButtonLook.Amber)
            mark.Picture = "icon_star"; // a won star is amber itself
        mark.Active = mark.Picture.Length > 0;
        mark.Color = mark.Picture.StartsWith("icon_", StringComparison.Ordinal) ? ink : Color.White;
        (mark.Size, foot.Y) = number.Active ? (new Vector2(isNext ? 30 : 38), -36) : (new Vector2(48), 0);
    }

    /// <summary>A locked level's face is a veil, through which no cell of the backdrop shall show.</summary>
    protected override void Draw(Painter painter)
    {
        // Drawn before the base, so that it lies under the face. A widget at height 0 in the frame
        // asks for the night at 0.5, one half a frame height above that for the night at 0.
        if (Look == ButtonLook.Flat && FindAbove<PageFrame>() is { } frame)
            ground.Draw(painter, Rect with { Y = Rect.Y - Sunk },
                frame.Backdrop.NightAt(0.5f - frame.FromWorld(WorldPosition.AsVector2()).Y / frame.Height));
        base.Draw(painter);
    }

    /// <summary>
    /// The first arm that fits wins. An open level that is solved or being replayed has its star
    /// even if it is the last; a locked last level shows the crown and not the lock.
    /// </summary>
    static string MarkOf(Package package, Level level) => level.record switch
    {
        { locked: false } and ({ isClear: true } or { isReplaying: true }) => level.isFake ? "star_hard" : "star",
        _ when LevelProgress.IsLast(package, level) => "icon_crown",
        _ when LevelProgress.HasGift(package, level) => "icon_gift",
        { locked: true } => "icon_lock",
        _ => package.isRotateMode ? "icon_rotate" : "",
    };
}
