/*
 * Builds the bar and turns the state of the other half of the class into positions and colours.
 * ResetProgress calls PlaceMarks for a new set of places, and each change of Progress calls
 * ShowProgress, so Layout has to run before either.
 */
namespace Cellora.Play;

partial class BrainProgressBarControl
{
    const float Length = 496;
    const float Thickness = 16;

    readonly List<(Plate Ring, Plate Dot)> marks = [];

    Plate fill = null!;
    Walker walker = null!;

    public Element Layout() => new Plate(Surface.Strip.Face, Surface.Strip.Radius)
    {
        Name = "brainBar", Anchor = Anchor.Fill,
        With =
        {
            new Plate(Palette.Lagoon)
            {
                Y = -32, Size = new(Length, Thickness),
                With =
                {
                    (fill = new Plate(Palette.Amber) { Anchor = Anchor.Left, Pivot = new(0, 0.5f), Height = Thickness }),
                    Marks(),
                    new Icon("star", 46) { X = Length / 2, Y = 1 },
                    (walker = new Walker { Y = 46 }),
                },
            },
            this,
        },
    };

    /// <summary>All but the last, which is the star.</summary>
    Element Marks()
    {
        // The marks are made once, for the longest level, and PlaceMarks hides those that a
        // shorter one doesn't need.
        var row = new Element("marks");
        while (marks.Count < BrainMarks.Most - 1)
        {
            var dot = new Plate(Palette.Mist, 6) { Size = new(12) };
            marks.Add((new Plate(Palette.Lagoon, 14) { Size = new(28), With = { dot } }, dot));
            row.Add(marks[^1].Ring);
        }
        return row;
    }

    /// <summary>
    /// With three places LastMark is 2, so marks 0 and 1 show. The index is capped because the
    /// hidden marks have no place of their own.
    /// </summary>
    void PlaceMarks()
    {
        foreach (var (index, (ring, _)) in marks.Index())
            (ring.Active, ring.X) = (index < LastMark, Along(places[Math.Min(index, LastMark)]));
    }

    void ShowProgress()
    {
        (fill.Active, fill.Width, walker.X) = (Progress > 0, Progress * Length, Along(Progress));
        // Needs a mark for each place but the last, so places may hold at most BrainMarks.Most
        // entries.
        for (var i = 0; i < LastMark; i++)
            (marks[i].Ring.Color, marks[i].Dot.Color) =
                places[i] <= Progress ? (Palette.Amber, Palette.Cream) : (Palette.Lagoon, Palette.Mist);
    }

    /// <summary>
    /// Measured from the bar's middle: 0 gives -248, 0.5 gives 0 and 1 gives 248.
    /// </summary>
    static float Along(float part) => (part - 0.5f) * Length;
}
