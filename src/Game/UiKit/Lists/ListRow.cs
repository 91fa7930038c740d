namespace Cellora;

/// <summary>
/// A card in a list that reacts as a whole. One that only shows something is not <see cref="Control.Interactable"/>.
/// </summary>
class ListRow : SoundButton, IGround
{
    const float PressedDepth = 4;

    SeasonMotif? motif;

    public ListRow()
    {
        Height = 96;
        Add(Body);
    }

    public Surface Surface { get; set; } = Surface.Row;

    /// <summary>What it shows, from left to right.</summary>
    public Row Body { get; } = new("body") { Anchor = Anchor.Fill, Padding = new(24, 0, 24, 0), Spacing = 16 };

    /// <summary>In a season its motif sits on the upper edge: left and right in turn, by the row's place in the list.</summary>
    public void ShowMotif(int place)
    {
        if (motif is null)
            Add(motif = new SeasonMotif(36) { Anchor = Anchor.TopLeft });
        motif.Offset = new(place % 2 == 0 ? 32 : 440, 1);
    }

    protected override void ShowState() => Sink(Body, State == ControlState.Pressed ? PressedDepth : 0);

    protected override void Draw(Painter painter) => Surface.Draw(painter, Rect, Sunk);
}
