/*
 * Turns a click into a sliding knob, a callback and a sound. ShowState moves slid towards 0 or 1,
 * and Draw derives the ground's colour, the knob's place and the strength of the check mark from
 * it, so all three change together. A subclass can move the whole picture by overriding
 * TrackCentre.
 */
using System.Numerics;

namespace Cellora;

/// <summary>On or off: a knob that slides along a stretched hexagon.</summary>
class HexSwitch : Toggle
{
    protected static readonly Vector2 TrackSize = new(96, 52);

    const float Knob = 46;
    const float PressedKnob = 42;
    const float Travel = 16;
    const float Check = 24;
    const float SlideSeconds = 0.12f;

    static readonly Color idleKnob = Color.Hex("#F3EAD5");

    readonly HexShape track = new();
    readonly HexShape knob = new();
    readonly SpriteImage? check = Sprites.Find("icon_check");

    /// <summary>Where the knob is: 0 off, 1 on.</summary>
    float slid;
    Tween? sliding;

    public HexSwitch(string name = "") : base(name) => Size = TrackSize;

    /// <summary>The player has turned it. Setting <see cref="Toggle.IsOn"/> by code does not call this.</summary>
    public Action<bool>? Switched { get; set; }

    /// <summary>Null for a silent one.</summary>
    public string? Sound { get; set; } = SoundButton.ClickSound;

    protected virtual Vector2 TrackCentre => Rect.Center;

    public override void OnPointerClick(PointerEvent pointer)
    {
        // The base decides whether a click turns the switch. Comparing before and after keeps a
        // click without effect silent and unreported.
        var before = IsOn;
        base.OnPointerClick(pointer);
        if (IsOn == before)
            return;
        Switched.Raise(IsOn);
        if (Sound is not null)
            CustomJxSoundHelper.Play(Sound); // afterwards, so that the switch for sounds obeys itself
    }

    protected override void ShowState()
    {
        var end = IsOn ? 1 : 0;
        sliding?.Kill();
        // A new slide starts from where the knob is now, so turning it back halfway makes no jump.
        // Outside the active tree it takes its end at once.
        if (ActiveInTree && slid != end)
            sliding = Tween.Number(slid, end, SlideSeconds, part => slid = part, Ease.OutCubic).Unscaled();
        else
            slid = end;
    }

    protected override void Draw(Painter painter)
    {
        var ground = Interactable ? Color.Lerp(Palette.Clay, Palette.Lagoon, slid) : Palette.IdleOnCream;
        var width = State == ControlState.Pressed ? PressedKnob : Knob;
        // At 0.25 the knob stands 8 left of the centre, at 1 it stands 16 right of it. There its
        // edge reaches 16 + 23 = 39 of the track's 48.
        var centre = TrackCentre + new Vector2(float.Lerp(-Travel, Travel, slid), 0);
        var place = Rect.Around(centre, new(width, width / HexOutline.Regular));
        track.Draw(painter, Rect.Around(TrackCentre, TrackSize), ground);
        // The shadow lies 3 lower and comes first, so that the knob covers it. Both have the same
        // size, so HexShape can use one outline for them.
        if (Interactable)
            knob.Draw(painter, place with { Y = place.Y - 3 }, Color.Black.Fade(0.25f));
        knob.Draw(painter, place, Interactable ? Color.White : idleKnob);
        if (slid > 0 && check is not null)
            painter.Picture(check, Rect.Around(centre, new(Check)), (Interactable ? Palette.Lagoon : Palette.Clay).Fade(slid));
    }
}
