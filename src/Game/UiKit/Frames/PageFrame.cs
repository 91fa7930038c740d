namespace Cellora;

/// <summary>
/// The picture of a page: the backdrop over the whole window, and in its middle a column with the top bar and the body. The strip
/// for the banner stays free until the player has paid.
/// </summary>
sealed class PageFrame : Element
{
    public const float ColumnWidth = 640;
    public const float Margin = 24;
    public const float BarHeight = 112;
    public const float BannerHeight = 100;

    /// <summary>Wider than any window: for a strip that reaches from edge to edge, like the banner's below it.</summary>
    public const float EdgeToEdge = 20_000;

    /// <summary>From the top of the page to the middle of what stands in the bar.</summary>
    public const float BarLine = 78.72f;

    readonly Plate banner;
    readonly Label title;
    readonly Label caption;

    public PageFrame(string title = "", string caption = "")
    {
        Anchor = Anchor.Fill;
        Add(Backdrop = new Backdrop());
        Add(banner = new Plate(Palette.Ink) { Anchor = Anchor.FillBottom, Pivot = new(0.5f, 0), Height = BannerHeight });
        Add(Stage = new Element("stage")
        {
            Anchor = Anchor.FillHeight, Width = ColumnWidth,
            With =
            {
                (Body = new Column("body")
                {
                    Anchor = Anchor.Fill, Padding = new(Margin, 0, Margin, BarHeight + Margin), Spacing = 16, Align = Align.Top,
                }),
                (Heading = new Column("heading")
                {
                    Anchor = Anchor.Top, Y = -BarLine, Width = 300, Align = Align.Top,
                    With =
                    {
                        (this.title = new Label(title, Fonts.Title) { Fit = Fit.Shrink, Color = Palette.Cream }),
                        (this.caption = new Label("", Fonts.Caption) { Fit = Fit.Shrink, Color = Palette.Mist }),
                    },
                }),
                (BackButton = new HexButton(ButtonLook.Petrol, "icon_back", 84)
                {
                    Name = "back", Anchor = Anchor.TopLeft, Offset = new(Margin + 42, -BarLine), Active = false,
                }),
                (Corner = new Row("corner")
                {
                    Anchor = Anchor.TopRight, Pivot = new(1, 0.5f), Offset = new(-Margin, -BarLine), Spacing = 16,
                }),
            },
        });
        Add(new BannerWatch(ShowBanner));
        (Caption, HasBanner) = (caption, true);
    }

    public Backdrop Backdrop { get; }

    /// <summary>The centred column from the top of the window down to the banner, for what is placed by anchors.</summary>
    public Element Stage { get; }

    /// <summary>Stacks what lies below the bar, between the side margins.</summary>
    public Column Body { get; }

    /// <summary>Title and caption. They shrink to its width: narrow it where the bar is full.</summary>
    public Column Heading { get; }

    public HexButton BackButton { get; }

    /// <summary>The right end of the bar: the place of the coin counter.</summary>
    public Row Corner { get; }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    public string Caption
    {
        get => caption.Text;
        set => (caption.Text, caption.Active) = (value, value.Length > 0);
    }

    /// <summary>What the back button does. Without it there is none.</summary>
    public Action? Back
    {
        get => BackButton.Clicked;
        set => (BackButton.Clicked, BackButton.Active) = (value, value is not null);
    }

    /// <summary>Off in a popup: it reaches down to the window's edge, or to a banner that lies above popups too.</summary>
    public bool HasBanner
    {
        get;
        set
        {
            field = value;
            ShowBanner();
        }
    }

    /// <summary>The strip stays free also while no banner is loaded, so that nothing jumps when one comes.</summary>
    void ShowBanner()
    {
        var ads = IBanner.Link.Other;
        var room = HasBanner
            ? ads is { IsGoneForGood: true } ? 0 : BannerHeight
            : (ads?.HeightOverPopupsPx ?? 0) / Screen.Scale;
        (banner.Active, banner.Height) = (room > 0, room);
        (Stage.OffsetMin, Stage.OffsetMax) = (new(-ColumnWidth / 2, room), new(ColumnWidth / 2, 0));
    }

    sealed class BannerWatch(Action show) : Component
    {
        protected override void OnEnabled()
        {
            SubscribeUntilDisabled(() => ScreenEdges.Changed += show, () => ScreenEdges.Changed -= show);
            show();
        }
    }
}
