namespace Cellora;

/// <summary>A button that is heard. By itself it has no picture: whatever is put into it can be clicked as a whole.</summary>
class SoundButton(string name = "") : Button(name)
{
    public const string ClickSound = "se_btnclick";

    const float PressSeconds = 0.07f;
    const float ReleaseSeconds = 0.14f;

    /// <summary>Lets a released face spring 4 % beyond its place.</summary>
    const float Spring = 1.04f;

    float target;
    Tween? sinking;

    /// <summary>Null for a button that is silent, or whose listener plays a sound of its own.</summary>
    public string? Sound { get; set; } = ClickSound;

    /// <summary>How far its face has given way.</summary>
    protected float Sunk { get; private set; }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (Interactable && Sound is not null)
            CustomJxSoundHelper.Play(Sound);
        base.OnPointerClick(pointer);
    }

    /// <summary>The face gives way under the finger and springs back, with all that it carries.</summary>
    protected void Sink(Element carried, float depth)
    {
        if (target == depth)
            return;
        target = depth;
        sinking?.Kill();
        if (!ActiveInTree)
            Show(depth);
        else if (depth > Sunk)
            sinking = Tween.Number(Sunk, depth, PressSeconds, Show, Ease.OutCubic).Unscaled();
        else
            sinking = Tween.Number(Sunk, depth, ReleaseSeconds, Show, Ease.OutBack).Overshoot(Spring).Unscaled();

        void Show(float down) => (Sunk, carried.Y) = (down, -down);
    }
}
