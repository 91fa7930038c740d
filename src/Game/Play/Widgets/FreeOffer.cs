/*
 * Stacks an amber ring on an idle one, with a button and a "Free" pill that both run the same
 * action. It starts inactive, so its user has to show it and drive Progress.
 */
namespace Cellora.Play;

/// <summary>A tool for a video, in a ring that empties while the offer lasts.</summary>
sealed class FreeOffer : Element
{
    public const float Wide = 102;

    public FreeOffer(string name, string icon, Action clicked) : base(name)
    {
        (Size, Active) = (new(Wide, Wide / HexOutline.Regular), false);
        var ring = new Image("offer_ring") { Anchor = Anchor.Fill, Color = Palette.Amber, FillsRound = true };
        Add(new Image("offer_ring") { Anchor = Anchor.Fill, Color = Palette.Idle });
        Add(ring);
        Add(new HexButton(ButtonLook.Petrol, icon, 76) { Y = 3, Clicked = clicked });
        Add(new SoundButton
        {
            Anchor = Anchor.Top, Size = new(Wide, 36), Y = 12, Clicked = clicked,
            With = { new Pill("Free", Palette.Amber, Palette.Slate, "icon_video") },
        });
        // Works on the amber ring alone; the idle ring beneath stays whole and shows the part that
        // is gone.
        Add(Progress = new CanvasPercentProgress { Fill = ring });
    }

    public CanvasPercentProgress Progress { get; }
}
