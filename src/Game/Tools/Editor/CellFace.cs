namespace Cellora.Tools;

/// <summary>A cell of the editor, tinted by its block, with a ground for its label. Without a view it is bare.</summary>
sealed class CellFace : Element
{
    /// <summary>A cell is drawn this wide, so that the usual fonts suit it.</summary>
    const float Wide = 84;

    readonly HexShape shape = new();
    readonly SpriteImage? blocked = Sprites.Find("editor_blocked_cell");
    readonly BoardWidgetHandler? view;

    public CellFace(BoardWidgetHandler? view)
    {
        this.view = view;
        (Scale, Size) = (1 / Wide, new(Wide - 4, (Wide - 4) / HexOutline.Regular));
        if (view is not null)
            (view.txt.Scale, view.txt.Color) = (Scale, Palette.Cream);
    }

    public bool IsHinder { get; init; }

    /// <summary>Takes the place of the pictures that a view has on the board.</summary>
    public void Cover(SceneObject cell)
    {
        cell.FindAllBelow<Sprite>().ForEach(static picture => picture.Visible = false);
        cell.Add(this);
    }

    public static Color Tint(Color pure) => Color.Lerp(Palette.Linen, pure, 0.22f);

    protected override void Draw(Painter painter)
    {
        var pure = view?.txt.Color ?? Palette.Cream;
        var isNumbered = view is { txt.Text.Length: > 0 } && pure != Palette.Cream;
        if (blocked is not null && (IsHinder || view is { idx: BoardWidgetHandler.Blocked }))
            painter.Picture(blocked, Rect, Color.White);
        else
            shape.Draw(painter, Rect, view is null ? Palette.Tide.Fade(0.25f) : isNumbered ? Tint(pure) : Palette.Linen);
        if (view is not { txt.Text.Length: > 0 })
            return;
        var ground = isNumbered && view.idx is 2 or 11 or 12 or 13 ? Palette.Cream : Palette.Ink;
        var label = Rect.Around(Rect.Center, new(Math.Max(32, view.txt.PreferredSize.X + 12), 32));
        new Surface(ground, 16).Draw(painter, label);
    }
}
