namespace Cellora;

/// <summary>The picture of a popup that says a few words and offers one or two buttons.</summary>
static class QuestionCard
{
    const float Wide = 544;

    /// <param name="title">Of the card.</param>
    /// <param name="closed">What the close button does; without it there is none.</param>
    /// <param name="text">Made by <see cref="Text"/>.</param>
    /// <param name="answers">They share the width.</param>
    public static PopupFrame Of(string title, Action? closed, Label text, params HexButton[] answers)
    {
        var row = new Row { Spacing = 16, ChildWidth = ChildSize.Fill };
        foreach (var answer in answers)
            row.Add(answer);
        return new(title, Wide) { Closed = closed, Body = { Spacing = 32, With = { text, row } } };
    }

    public static Label Text(string text) => new(text, Fonts.Body) { Wraps = true, Align = Align.Left, Color = Palette.Umber };
}
