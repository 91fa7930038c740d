/*
 * Lays out the practice ad: a backdrop and a framed card with a small scene, texts and a button.
 * One layout serves both kinds of ad, and IsVideo decides whether the gift and the progress bar
 * appear. ShowState changes the elements kept in fields as a video runs, while an interstitial
 * keeps the headline and the button given here.
 */
namespace Cellora.Ads;

partial class PracticeAdCard
{
    /// <summary>
    /// ShowState moves the walker between these two as a video runs: half watched puts it at -70.
    /// </summary>
    const float WalkStart = -150;
    const float WalkEnd = 10;

    Icon walker = null!;
    Icon gift = null!;
    ProgressBar progress = null!;
    Label headline = null!;
    HexButton leave = null!;

    /// <summary>
    /// Reads IsVideo, so seconds must be set before. ShowState needs the fields that are filled
    /// here, so Open calls it later.
    /// </summary>
    Canvas Layout() => new(nameof(PracticeAdCard))
    {
        Order = DrawOrder.Ad,
        With =
        {
            new Backdrop(),
            new PopupFrame(PracticeAds.Mark, 544)
            {
                Closed = Close,
                Body =
                {
                    Spacing = 20,
                    With =
                    {
                        new Plate(Palette.Lagoon, 16)
                        {
                            Size = new(480, 272),
                            With =
                            {
                                new Plate(Palette.DeepWater, 12) { Size = new(IsVideo ? 416 : 200, 24), Y = -76 },
                                (gift = new Icon("gift_closed", 128) { X = 144, Y = -16, Active = IsVideo }),
                                (walker = new Icon("walker_idle", 160)),
                            },
                        },
                        (progress = new ProgressBar { Active = IsVideo }),
                        (headline = new Label("A short break", Fonts.Title) { Color = Palette.Slate }),
                        new Label("It stands in for a real ad. It has no link and knows nothing about you.", Fonts.Body)
                        {
                            Wraps = true, Color = Palette.Umber,
                        },
                        (leave = new HexButton(ButtonLook.Amber, "Continue") { Width = 480, Clicked = Close }),
                    },
                },
            },
        },
    };
}
