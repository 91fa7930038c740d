/*
 * Puts the coin counter into a page's corner, with two buttons in the body that play its
 * animations. Effect hands the clicked button to Collect or Pay.
 */
using Cellora.Shop;

namespace Cellora.Gallery;

static class CoinBarSamples
{
    [Sample]
    static PageFrame CoinBar(SteppedGame game)
    {
        game.StartStore();
        var coins = new CoinUIControl();
        return new("Coins")
        {
            Corner = { coins },
            Body = { Spacing = 24, With = { new Element { Height = 400 }, Effect("Collect", Collect), Effect("Pay", Pay) } },
        };

        // The position is read at the click, when the page has been laid out.
        void Collect(HexButton from) => coins.CoinAnimation(from.WorldPosition, null);

        void Pay(HexButton to) => coins.RunParticle(-1.5f, to.WorldPosition, 5, 0.1f, false);
    }

    static HexButton Effect(string text, Action<HexButton> run)
    {
        var button = new HexButton(ButtonLook.Petrol, text);
        button.Clicked = () => run(button);
        return button;
    }
}
