namespace Cellora.Tools;

/// <summary>The picture of a cell in the editor: tinted by its block, with a ground for its label. Without a view it is bare.</summary>
sealed class CellFace : Element
{
    /// <summary>A cell is drawn this wide, so that the usual fonts suit it.</summary>
    const float Wide = 84;

    readonly HexShape shape = new();
    readonly BoardWidgetHandler? view;

    public CellFace(BoardWidgetHandler? view)
    {
        this.view = view;
        (Scale, Size) = (1 / Wide, new(Wide - 4, (Wide - 4) / HexOutline.Regular));
        if (view is not null)
            (view.sprite.Visible, view.txt.Scale, view.txt.Color) = (false, Scale, Palette.Cream);
    }

    public static Color Tint(Color pure) => Color.Lerp(Palette.Linen, pure, 0.22f);

    protected override void Draw(Painter painter)
    {
        var pure = view?.txt.Color ?? Palette.Cream;
        var isNumbered = view is { txt.Text.Length: > 0 } && pure != Palette.Cream;
        shape.Draw(painter, Rect, view is null ? Palette.Tide.Fade(0.25f) : isNumbered ? Tint(pure) : Palette.Linen);
        if (view is not { txt.Text.Length: > 0 })
            return;
        var ground = isNumbered && view.idx is 2 or 11 or 12 or 13 ? Palette.Cream : Palette.Ink;
        var label = Rect.Around(Rect.Center, new(Math.Max(32, view.txt.PreferredSize.X + 12), 32));
        new Surface(ground, 16).Draw(painter, label);
    }
}
