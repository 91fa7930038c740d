namespace Cellora;

/// <summary>
/// Stands in the place of a list that is empty, locked, loading or out of reach. A button may be added below its text.
/// </summary>
sealed class StateView : Column
{
    readonly Plate plate;
    readonly Icon picture;
    readonly HexSpinner spinner;
    readonly Label headline;
    readonly Label text;

    public StateView(string icon = "", string headline = "", string text = "")
    {
        (Anchor, Align, Spacing) = (Anchor.Fill, Align.Center, 24);
        Add(plate = new Plate(Surface.Strip.Face, 32) { Size = new(112), With = { (picture = new Icon("", 56, Palette.Mist)) } });
        Add(spinner = new HexSpinner());
        Add(new Column
        {
            Spacing = 8,
            With =
            {
                (this.headline = new Label("", Fonts.Title) { Wraps = true, Color = Palette.Cream }),
                (this.text = new Label("", Fonts.Body) { Wraps = true, Markup = true, Color = Palette.Mist }),
            },
        });
        Show(icon, headline, text);
    }

    /// <summary>What is empty is left out. The text may hold tags.</summary>
    public void Show(string icon, string headline, string text = "")
    {
        (picture.Picture, plate.Active, spinner.Active) = (icon, icon.Length > 0, false);
        (this.headline.Text, this.headline.Active) = (headline, headline.Length > 0);
        (this.text.Text, this.text.Active) = (text, text.Length > 0);
        Active = true;
    }

    public void ShowLoading()
    {
        Show("", "", "Loading...");
        spinner.Active = true;
    }
}
