namespace Cellora.Play;

/// <summary>A prize in two pulsing halos. It also brings in the other parts of its popup.</summary>
sealed class Praise : Element
{
    // Seconds from the start of the entrance. Each part starts while the one before still grows.
    const float PrizeAt = 0.2f;
    const float HalosAt = 0.3f;
    public const float MessageAt = 0.4f;
    public const float ButtonsAt = 0.9f;

    const float GrowSeconds = 0.5f;

    readonly Image star;
    readonly Image clearstarbg;
    readonly Image clearstarbg2;

    Sequence? entrance;

    /// <param name="prize">The name of its drawing.</param>
    /// <param name="size">Of the outer halo.</param>
    public Praise(string prize, float size) : base("praise")
    {
        Size = new(size, size / HexOutline.Regular);
        Add(clearstarbg2 = new Image("praise_halo") { Anchor = Anchor.Fill, Color = Palette.Linen });
        Add(clearstarbg = new Image("praise_halo") { Anchor = new(new(0.12f), new(0.88f)), Color = Palette.Sand });
        Add(star = new Image(prize) { Anchor = new(new(0.17f), new(0.83f)), KeepAspect = true });
    }

    /// <summary>The prize with its sound and the title, then the message, then the buttons.</summary>
    public Sequence Enter(string sound, SceneObject title, SceneObject message, SceneObject buttons)
    {
        CommonAnimation.StartFadeInOutAnimation(clearstarbg, 1);
        CommonAnimation.StartFadeInOutAnimation(clearstarbg2, 1.2f);
        return entrance = new Sequence(this)
            .CallAt(PrizeAt, () => CustomJxSoundHelper.Play(sound))
            .Insert(PrizeAt, Grow(star))
            .Insert(PrizeAt, Grow(title))
            .Insert(HalosAt, Grow(clearstarbg))
            .Insert(HalosAt, Grow(clearstarbg2))
            .Insert(MessageAt, Grow(message))
            .Insert(ButtonsAt, Grow(buttons));
    }

    /// <summary>For a player who has seen it often enough.</summary>
    public void Skip() => entrance?.Complete();

    public void Leave()
    {
        entrance?.Kill();
        CommonAnimation.StopFadeInOutAnimation(clearstarbg);
        CommonAnimation.StopFadeInOutAnimation(clearstarbg2);
    }

    static Tween Grow(SceneObject part)
    {
        if (Device.PrefersLessMotion)
            return Tween.Pause(0);
        part.Scale = 0;
        return part.ScaleTo(1, GrowSeconds, Ease.OutBack);
    }
}
