namespace Cellora.Flow;

/// <summary>The picture of all scenes before the title page. It is the same in each, so nothing jumps when they change.</summary>
sealed class LoadingScreen : Canvas
{
    const float FadeSeconds = 0.25f;
    const float BarWidth = 400;

    /// <summary>Where the title page has it too, and above the questions of the start.</summary>
    const float WordmarkLine = 220;

    readonly ProgressBar bar;
    readonly Label percent;
    readonly Element picture;

    /// <param name="hasBar">None while the game waits for the player.</param>
    public LoadingScreen(bool hasBar = true) : base("loading")
    {
        Order = DrawOrder.Loading;
        Add(picture = new Element
        {
            Anchor = Anchor.Fill,
            With =
            {
                new Backdrop { HasMotifs = false, Look = SeasonLook.Usual },
                new Image("wordmark") { Anchor = Anchor.Top, Y = -WordmarkLine, Scale = 0.84f },
                (bar = new ProgressBar { Y = -56, Width = BarWidth, Active = hasBar }),
                (percent = new Label("0%", Fonts.Caption) { Y = -96, Color = Palette.Mist, Active = hasBar }),
            },
        });
    }

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => bar.Value;
        set => (bar.Value, percent.Text) = (value, FormattableString.Invariant($"{(int)(value * 100)}%"));
    }

    /// <summary>The page below can be used meanwhile.</summary>
    public void FadeAway() => picture.OpacityTo(0, FadeSeconds).OnComplete(Destroy);
}
