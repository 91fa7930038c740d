namespace Cellora.Play;

/// <summary>A prize in two pulsing halos. It also brings in the other parts of its popup.</summary>
sealed class Praise : Element
{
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

    /// <summary>When the buttons come, in seconds from the start of the entrance.</summary>
    public float ButtonsAt { get; private set; }

    /// <summary>The prize and the title, then the message, then the buttons.</summary>
    /// <param name="sound">Comes with the prize.</param>
    /// <param name="title">Comes with the prize too.</param>
    /// <param name="message">What the clear has brought.</param>
    /// <param name="buttons">The last to come.</param>
    /// <param name="overlaps">Each part starts while the one before still grows.</param>
    public Sequence Enter(string sound, SceneObject title, SceneObject message, SceneObject buttons, bool overlaps)
    {
        var wait = overlaps ? 0 : GrowSeconds;
        var prizeAt = overlaps ? 0.2f : 0.5f;
        var halosAt = prizeAt + wait + 0.1f;
        var messageAt = halosAt + wait + 0.1f;
        entrance = new Sequence(this)
            .CallAt(prizeAt, () => CustomJxSoundHelper.Play(sound))
            .Insert(prizeAt, Grow(star))
            .Insert(prizeAt, Grow(title))
            .Insert(halosAt, Grow(clearstarbg))
            .Insert(halosAt, Grow(clearstarbg2))
            .Insert(messageAt, Grow(message));
        ButtonsAt = messageAt + wait + 0.5f;
        CommonAnimation.StartFadeInOutAnimation(clearstarbg, 1);
        CommonAnimation.StartFadeInOutAnimation(clearstarbg2, 1.2f);
        return entrance.Insert(ButtonsAt, Grow(buttons));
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
