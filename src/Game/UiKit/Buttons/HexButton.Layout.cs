/*
 * Builds and refreshes what a button carries: a column with a line for icon, label and price, and
 * a caption below. Layout runs once in the constructor, before Look and Size are set, because
 * their setters lead to code that uses its fields. Later changes come through ShowState to
 * ShowContents, while the colours wait for Draw, which calls Tint.
 */
namespace Cellora;

// What stands on the face. Most buttons have neither price nor caption, so these are made when they are first needed.
partial class HexButton
{
    Column lines = null!;
    Row line = null!;
    Image icon = null!;
    Label label = null!;
    Image? coin;
    Label? price;
    Label? caption;

    Element Layout(string text)
    {
        Face.Add(lines = new Column
        {
            Anchor = Anchor.Fill,
            Align = Align.Center,
            With =
            {
                (line = new Row
                {
                    Align = Align.Center,
                    With = { (icon = new Image { KeepAspect = true }), (label = new Label(text, Font) { Fit = Fit.Shrink }) },
                }),
            },
        });
        return Face;
    }

    void ShowContents()
    {
        // Icon keeps its name under the lock, so the picture returns once Locked is false.
        icon.Picture = Locked ? "icon_lock" : Icon;
        icon.Active = icon.Picture.Length > 0;
        (label.Font, label.Active) = (Font, Text.Length > 0);
        ShowPrice();
        ShowCaption();
        SizeContents();
        // Such a button is as wide as its contents, which may just have changed.
        if (OwnsNoWidth)
            OnResized();
    }

    /// <summary>
    /// Asks the base, since the override here answers with the width of the contents and would hide
    /// a 0.
    /// </summary>
    bool OwnsNoWidth => base.PreferredSize.X <= 0;

    void ShowPrice()
    {
        if (Price is not null && price is null)
        {
            line.Add(coin = new Image("coin") { KeepAspect = true });
            line.Add(price = new Label("", Font));
        }
        // Without a price so far there is nothing to update; one that was taken away goes on and
        // is hidden.
        if (coin is null || price is null)
            return;
        coin.Active = price.Active = Price is not null;
        (price.Text, price.Font) = (Digits.Group(Price ?? 0), Font);
    }

    void ShowCaption()
    {
        if (Caption.Length > 0 && caption is null)
            lines.Add(caption = new Label("", Fonts.Caption with { Weight = 600 }) { Fit = Fit.Shrink });
        if (caption is not null)
            (caption.Text, caption.Active) = (Caption, Caption.Length > 0);
    }

    void SizeContents()
    {
        var isAlone = Text.Length == 0 && Caption.Length == 0 && Price is null;
        var margin = isAlone ? 0 : Height * HexOutline.Point * 0.75f;
        lines.Padding = new(margin, 0, margin, 0);
        line.Spacing = Font.Size * IconGap;
        // A lone icon is measured by the button, 0.54 of a regular hexagon's width; beside other
        // contents it follows the font, as the coin does.
        icon.Size = new(isAlone ? Height * HexOutline.Regular * SingleIcon : Font.Size * IconSize);
        coin?.Size = new(Font.Size * IconSize);
    }

    void Tint(Color text)
    {
        // Asks for the picture shown, not for Icon, so that the lock is tinted too.
        icon.Color = icon.Picture.StartsWith("icon_", StringComparison.Ordinal) ? text : Color.White;
        label.Color = text;
        price?.Color = text;
        caption?.Color = text;
    }
}
