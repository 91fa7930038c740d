namespace Cellora;

/// <summary>A dot for each page, between the arrows that lead to its neighbours.</summary>
sealed class PageIndicator : Element
{
    const float DotPitch = 28.8f;
    const float ArrowWidth = 68;

    readonly HexShape dot = new();
    readonly HexShape chosenDot = new();
    readonly HexButton arrowLeft;
    readonly HexButton arrowRight;
    (int Page, int Count) shown;

    /// <param name="turn">Is told -1 for the page before and 1 for the next.</param>
    public PageIndicator(Action<int> turn) : base("indicator")
    {
        Size = new(PageFrame.ColumnWidth, 60);
        Add(arrowLeft = new(ButtonLook.Bare, "icon_back", ArrowWidth) { Name = "previousPage", Clicked = () => turn(-1) });
        Add(arrowRight = new(ButtonLook.Bare, "icon_next", ArrowWidth) { Name = "nextPage", Clicked = () => turn(1) });
    }

    public void Show(int page, int count)
    {
        (shown, Active) = ((page, count), count > 1);
        var reach = (count * DotPitch + ArrowWidth) / 2 + 8;
        (arrowLeft.X, arrowLeft.Active) = (-reach, page > 0);
        (arrowRight.X, arrowRight.Active) = (reach, page < count - 1);
    }

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < shown.Count; i++)
        {
            var (shape, width, color) = i == shown.Page ? (chosenDot, 24f, Palette.Cream) : (dot, 16f, Palette.Tide);
            var centre = Rect.Center with { X = Rect.Center.X + (i - (shown.Count - 1) / 2f) * DotPitch };
            shape.Draw(painter, Rect.Around(centre, new(width, width / HexOutline.Regular)), color);
        }
    }
}
