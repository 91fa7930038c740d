/*
 * A canvas that starts inactive and holds a cover that catches the pointer, a spinner and a label.
 * Show attaches it to a camera and fades the cover in; Hide fades the cover out and switches the
 * canvas off only when that fade completes.
 */
namespace Cellora;

/// <summary>Dims what one camera sees, and shows a message there while something goes on.</summary>
sealed class MessageBlock : Canvas
{
    const float FadeSeconds = 0.3f;

    readonly Cover plane;
    readonly Label message;

    public MessageBlock() : base(nameof(MessageBlock))
    {
        (Order, Active) = (DrawOrder.Overlay, false);
        Add(plane = new Cover("plane") { Color = Palette.Ink, CatchesPointer = true });
        Add(new HexSpinner());
        Add(message = new Label("", Fonts.Name) { Y = -120, Color = Palette.Cream });
    }

    /// <summary>How dark it gets.</summary>
    public float FadeTarget { get; init; } = 0.5f;

    public string Text
    {
        get => message.Text;
        set => message.Text = value;
    }

    public void Show(Camera cam)
    {
        AttachTo(cam);
        (Camera, Active) = (cam, true);
        // Stops a fade-out still under way, whose completion would switch off the canvas that was
        // just shown.
        Tweens.Kill(plane);
        JxCommonSceneObjectExt2.FadeIn(plane, FadeSeconds, FadeTarget);
    }

    public void Hide()
    {
        Tweens.Kill(plane);
        JxCommonSceneObjectExt2.FadeOut(plane, FadeSeconds, onComplete: () => Active = false);
    }

    public void SetPlaneColor(Color color) => plane.Color = color;
}
