using System.Numerics;

namespace Cellora;

/// <summary>
/// The picture of a popup: the dimming, and on it a card with title and close button that is as high as its body. Where the window
/// is too low, what <see cref="Element.Grows"/> in the body gives way.
/// </summary>
sealed class PopupFrame : Element
{
    const float Margin = 24;

    readonly Row head;
    readonly Label title;

    /// <param name="title">Empty for a card without a head.</param>
    /// <param name="width">Of the card.</param>
    public PopupFrame(string title = "", float width = 592)
    {
        Anchor = Anchor.Fill;
        Add(Dimming = new SoundButton("dimming")
        {
            Anchor = Anchor.Fill, Sound = null, With = { new Plate(Palette.Dimming) { Anchor = Anchor.Fill } },
        });
        Add(Card = new FittedCard
        {
            Width = width, FitsHeight = true, CatchesPointer = true, Padding = new(32, 32, 32, 24),
            With =
            {
                (head = new Row
                {
                    Height = 68, Spacing = 16,
                    With =
                    {
                        (this.title = new Label(title, Fonts.Title) { Grows = true, Fit = Fit.Shrink, Color = Palette.Slate }),
                        (CloseButton = new HexButton(ButtonLook.Petrol, "icon_close", 68) { Name = "close", Active = false }),
                    },
                }),
                (Body = new Column("body") { Grows = true, Spacing = 16, Align = Align.Top }),
            },
        });
        ShowHead();
    }

    /// <summary>Keeps the pointer from what lies behind. Bind it where a click beside the card closes the popup.</summary>
    public SoundButton Dimming { get; }

    /// <summary>What moves when the popup comes and goes.</summary>
    public Panel Card { get; }

    public Column Body { get; }

    public HexButton CloseButton { get; }

    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            ShowHead();
        }
    }

    /// <summary>What the close button does. Without it there is none, and the title stands in the middle as a headline.</summary>
    public Action? Closed
    {
        get => CloseButton.Clicked;
        set
        {
            (CloseButton.Clicked, CloseButton.Active) = (value, value is not null);
            ShowHead();
        }
    }

    void ShowHead()
    {
        head.Active = CloseButton.Active || Title.Length > 0;
        (title.Font, title.Align) = CloseButton.Active ? (Fonts.Title, Align.Left) : (Fonts.Headline, Align.Center);
    }

    sealed class FittedCard : Panel
    {
        protected override Vector2 Limit(Vector2 fitted) =>
            Parent is Element { Height: > 0 } frame ? new(fitted.X, Math.Min(fitted.Y, frame.Height - 2 * Margin)) : fitted;
    }
}
