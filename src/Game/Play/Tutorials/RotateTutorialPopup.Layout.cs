/*
 * Lays out the lesson on turning blocks: a sample block with a finger over it, a caption and an OK
 * button. Cells draws the same shape twice, once as the outline and once as the coloured block,
 * and both hang under one element so that they can be moved or turned together.
 */
using System.Numerics;
using Cellora.Flow;

namespace Cellora.Play;

partial class RotateTutorialPopupHandler
{
    const float CellWidth = 70.4f;

    /// <summary>In columns and rows from the cell that is tapped.</summary>
    static readonly Vector2[] shape = [new(0, 0), new(0, 1), new(1, -0.5f), new(-1, -0.5f), new(2, 0)];

    static string Tap => BootWaits.IsPhone ? "Tap" : "Click";

    Element block = null!;
    Element outline = null!;
    Element boxWidget = null!;
    Image finger = null!;
    /// <summary>
    /// Starts invisible, with its place and size already settled.
    /// </summary>
    Label textTap = null!;
    /// <summary>
    /// Stands in an element of fixed height, so the card's height does not depend on the button.
    /// </summary>
    HexButton okButton = null!;

    protected override SceneObject Layout() => new PopupFrame("Turn the blocks", 544)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                new Plate(Palette.DeepWater, 24)
                {
                    Size = new(480, 368),
                    With =
                    {
                        new Element("demo")
                        {
                            // The shape reaches one column left and two right of the tapped cell,
                            // so its middle lies 26.4 units to the right; the shift to the left
                            // about undoes this.
                            Offset = new(-28, -36),
                            With =
                            {
                                (block = new Element("block")
                                {
                                    (outline = Cells(TileArt.Rim)),
                                    (boxWidget = Cells("block_pink")),
                                }),
                                (finger = new Icon("finger", 224)),
                            },
                        },
                        (textTap = new Label($"{Tap}!", Fonts.Title) { Offset = new(-156, 132), Opacity = 0 }),
                    },
                },
                new Label($"{Tap} a block to turn it.\nThen drag it onto the board.", Fonts.Body) { Color = Palette.Slate },
                new Element { Height = 84, With = { (okButton = new HexButton(ButtonLook.Amber, "OK") { Clicked = Close }) } },
            },
        },
    };

    /// <summary>
    /// Columns of hexagons stand 0.75 of a width apart and rows 0.866, with every other column half
    /// a row off. At 70.4 wide, the place (1, -0.5) comes to about (52.8, -30.5).
    /// </summary>
    static Element Cells(string picture)
    {
        // The picture must exist, as its size is read for each cell; all cells share the one
        // drawing.
        var (cells, drawing) = (new Element(picture), SpriteCacheHelper.Get(picture)!);
        foreach (var place in shape)
            cells.Add(new Image
            {
                Drawing = drawing, Size = drawing.Size * CellWidth / Screen.UnitsPerWorld,
                Offset = place * new Vector2(0.75f, 0.866f) * CellWidth,
            });
        return cells;
    }
}
