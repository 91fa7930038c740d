namespace Cellora.Tools;

/// <summary>A key of the painter: no block, a block's number, the blocked cell, or the next or the previous decoy.</summary>
sealed class NumberKey : SoundButton
{
    public const int None = -1, NextDecoy = 15, PreviousDecoy = 16;

    readonly HexShape ring = new(), gap = new(), rim = new(), face = new();

    public NumberKey(int number)
    {
        var text = number switch
        {
            < 0 => "b",
            BoardWidgetHandler.Blocked => "*",
            NextDecoy => "f+",
            PreviousDecoy => "f-",
            _ => EditorForm.Text(number),
        };
        (Number, Name, Size) = (number, $"{text},{EditorForm.Text(number)}", new(56, 56 / HexOutline.Regular));
        Add(new Label(text, Fonts.Badge) { Color = Palette.Slate });
    }

    public int Number { get; }

    protected override void Draw(Painter painter)
    {
        var pure = Number < 0 ? Palette.Sand : BoardWidgetHandler.Colors[Number];
        if (Number == EditSceneHandler.selectCursor)
        {
            ring.Draw(painter, Rect.Grow(7), Palette.Cream);
            gap.Draw(painter, Rect.Grow(4), Palette.Ink);
        }
        else
            rim.Draw(painter, Rect with { Y = Rect.Y - 4 }, Color.Lerp(pure, Color.Black, 0.4f));
        rim.Draw(painter, Rect, pure);
        face.Draw(painter, Rect.Grow(State == ControlState.Pressed ? -6 : -3), CellFace.Tint(pure));
    }
}
