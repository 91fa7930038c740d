namespace Cellora;

/// <summary>A button made of plain pictures and texts, which are all tinted together by its state.</summary>
[Guarded(GuardFamily.Utility)]
sealed class ButtonGraphics : Button
{
    List<(Element Graphic, Color Own)>? graphics;

    public ButtonGraphics(string name = "") : base(name) => Add(new Waking());

    /// <summary>Without them it keeps its looks.</summary>
    public ColorBlock? Colors { get; set; } = new();

    /// <summary>What is tinted, with all below it: the whole button, unless a part is given.</summary>
    public Element? TargetGraphic { get; set; }

    /// <summary>Those that were active at the first tint, with their own colours.</summary>
    List<(Element Graphic, Color Own)> Graphics =>
        graphics ??= (TargetGraphic ?? this).FindAllBelow<Element>(inactive: false)
            .ConvertAll(static graphic => (graphic, graphic.Color));

    public void DoStateTransition(bool instant)
    {
        if (ActiveInTree && Colors is not null)
            StartColorTweenRecursive(Colors.Of(this), instant);
    }

    /// <summary>Goes on while game time stands still.</summary>
    public void StartColorTweenRecursive(Color targetColor, bool instant)
    {
        foreach (var (graphic, own) in Graphics)
        {
            Tweens.Kill(graphic, TweenKinds.Color);
            if (instant)
                graphic.Color = own * targetColor;
            else
                graphic.ColorTo(own * targetColor, Colors?.FadeDuration ?? 0, Ease.Linear).Unscaled();
        }
    }

    protected override void ShowState() => DoStateTransition(instant: false);

    /// <summary>Its state may have changed while it was hidden.</summary>
    sealed class Waking : Component
    {
        protected override void OnEnabled() => ((ButtonGraphics)Owner).DoStateTransition(instant: true);
    }
}
