/*
 * Shows effects of the kit: a popup, coins in flight, animated decorations and drifting particles.
 * Samples that return an element only build a tree, while the others show their popup or add to
 * the scene themselves.
 */
using System.Numerics;

namespace Cellora.Gallery;

static class EffectSamples
{
    [Sample]
    static void NoNetworkPopup() => PopupManager.Show("NoNetworkPopup");

    /// <summary>A click on the chest sends its coins to the counter.</summary>
    [Sample]
    static Element CoinFlight()
    {
        var counter = new Pill("1 240", Palette.Ink, Palette.Cream, "coin") { Anchor = Anchor.TopRight, Offset = new(-90, -72) };
        var chest = new SoundButton("chest") { Size = new(128), Y = -200, With = { new Image("chest_closed") } };
        var host = chest.Add<CanvasButtonTweener>();
        chest.Clicked = Fly;
        // One flight starts by itself after 0.6 seconds, so the effect is seen without a click.
        host.Later(0.6f, Fly);
        return new Element { Anchor = Anchor.Fill, With = { counter, chest } };

        // The canvas and both positions are looked up at take-off, since the chest and the counter
        // have no parent yet while they are being made. The callback sets a fixed text, so a
        // second flight leaves the counter at 1 290.
        void Fly() => CanvasCoinFlight.Fly(
            host, chest.FindAbove<Canvas>(), chest.WorldPosition, counter.WorldPosition, "coin", new(64), () =>
                counter.Text = "1 290");
    }

    [Sample]
    static Element Decorations()
    {
        // Kept in a variable because it is needed twice: as a child of the sheet and as the word
        // that the logo animation works on.
        var logo = new Image("wordmark") { Y = 280 };
        var ruled = new Element { Y = -400 };
        ruled.Add<LinePainter>().DrawHorizontalLine(new(-200, 0), new(200, 0), 8);
        return new Element
        {
            Anchor = Anchor.Fill,
            With =
            {
                new CanvasBubbles { bubbleSprite = "bubble" },
                new CelloraLogoAnimation { titleWord = logo },
                logo,
                new Image("gift_closed") { X = -210, With = { new AnimateScaleUpAndDown() } },
                new Image("crown") { X = -70, With = { new AnimateUpAndDown { amplitude = 12 } } },
                new Image("star") { X = 70, With = { new AnimateBlink { delayMax = 0.5f } } },
                new Icon("icon_settings", 96) { X = 210, With = { new AnimateShine() } },
                new Image("coin") { Y = -200, Size = new(128), FillsRound = true, Fill = 0.66f },
                new LineStrip { Y = -340, Points = [new Vector2(-200, 0), new(200, 0)], StartWidth = 2, EndWidth = 12,
                    EndColor = Palette.Amber },
                ruled,
            },
        };
    }

    [Sample]
    static void DriftingParticles()
    {
        var camera = Scenes.Add(new Camera { Background = Palette.NightMiddle });
        Scenes.Add(new SceneObject { new ParticleAnimation { cam = camera, particleTemplate = static () => new("bubble") } });
    }
}
