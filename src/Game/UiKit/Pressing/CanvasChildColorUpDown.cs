namespace Cellora;

/// <summary>
/// Darkens everything in a button while it is pressed. Each part goes back to the colour that it had at the start.
/// </summary>
sealed class CanvasChildColorUpDown : Component, IPointerDown, IPointerUp
{
    public const float TweenTime = 0.2f;

    public Color downColor = Color.Hex("#7D7D7D");

    List<(Element Graphic, Color UpColor)>? graphics;
    bool isPressed;

    public void OnPointerDown(PointerEvent pointer)
    {
        Capture();
        SetColors(isDown: true);
    }

    public void OnPointerUp(PointerEvent pointer) => SetColors(isDown: false);

    protected override void OnStarted() => Capture();

    /// <summary>A button that is hidden under the finger hears no release.</summary>
    protected override void OnDisabled()
    {
        if (isPressed)
            SetColors(isDown: false);
    }

    void Capture() => graphics ??= Owner.FindAllBelow<Element>().ConvertAll(static graphic => (graphic, graphic.Color));

    void SetColors(bool isDown)
    {
        isPressed = isDown;
        foreach (var (graphic, upColor) in graphics ?? [])
        {
            Tweens.Kill(graphic, TweenKinds.Color);
            graphic.ColorTo(isDown ? downColor : upColor, TweenTime);
        }
    }
}
