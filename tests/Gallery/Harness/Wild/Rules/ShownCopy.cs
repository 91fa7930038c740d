/*
 * Reads the copies of the progress from the labels of an open question, so that what the player
 * saw can be compared with what the game loads afterwards.
 */
using System.Globalization;
using Cellora.Settings;

namespace Cellora.Gallery;

/// <summary>A copy of the progress as a question shows it to the player.</summary>
sealed record ShownCopy(string Title, Holdings Figures)
{
    /// <summary>From left to right.</summary>
    public static ShownCopy[] AllOn(IHandler question) =>
    [
        .. ((ScreenHandler)question).Owner.FindAllBelow<DataSyncDataInfo>(inactive: false)
            .OrderBy(static info => Sight.PointOf(info).X).Select(static info => Read(info.FindAllBelow<Label>(inactive: false))),
    ];

    public override string ToString() => FormattableString.Invariant($"{Title}: {Figures.Stars} stars and {Figures.Coins} coins");

    static ShownCopy Read(List<Label> labels) => new(labels[0].Text, new(Figure(labels[1]), Figure(labels[2])));

    /// <summary>
    /// Only ASCII digits are kept, so "1,250" gives 1250; a text without any digit makes the parse
    /// throw.
    /// </summary>
    static int Figure(Label label) =>
        int.Parse(string.Concat(label.Text.Where(char.IsAsciiDigit)), CultureInfo.InvariantCulture);
}
