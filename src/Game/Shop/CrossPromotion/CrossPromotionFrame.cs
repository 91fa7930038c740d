namespace Cellora.Shop;

/// <summary>Shows one promoted app, marked as an ad, and gives way under the finger.</summary>
sealed class CrossPromotionFrame : Button
{
    const float PressedScale = 0.9f;
    const float TweenDuration = 1;

    readonly CrossPromotionManager manager;
    readonly Image picture;
    readonly Element face;
    bool isDown;

    public CrossPromotionFrame(CrossPromotionManager manager) : base("promotion")
    {
        this.manager = manager;
        Clicked = () => manager.StartOnClickCo(CurCP!);
        Add(face = new Plate(Palette.Ink.Fade(0.55f), 16)
        {
            Anchor = Anchor.Fill,
            With =
            {
                (picture = new Image { Anchor = Anchor.Fill, SizeDelta = new(-16), KeepAspect = true }),
                new Pill("Ad", Palette.Ink, Palette.Mist) { Anchor = Anchor.BottomRight, Offset = new(-10, 8), Height = 28 },
            },
        });
    }

    /// <summary>Without one the frame is hidden.</summary>
    public CrossPromotion? CurCP
    {
        get;
        set => (field, Active, picture.Picture) = (value, value is not null, value?.Picture ?? "");
    }

    /// <summary>An app counts as seen once all of its frame has been in this part of the screen.</summary>
    public void ImpressWithin(Element view)
    {
        if (CurCP is { IsImpressed: false } app && WorldCorners().All(corner => view.Rect.Contains(view.FromWorld(corner))))
            app.Impress();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        manager.StopOnClickCo();
        base.OnPointerDown(pointer);
    }

    protected override void ShowState()
    {
        if (isDown == (State == ControlState.Pressed))
            return;
        isDown = !isDown;
        Tweens.Kill(face);
        face.ScaleTo(isDown ? PressedScale : 1, LessMotion.Shorten(TweenDuration), Ease.OutElastic).Elastic(1.2f, 0.15f);
    }
}
