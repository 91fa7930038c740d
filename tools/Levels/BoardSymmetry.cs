namespace Cellora.Levels;

/// <summary>
/// A way in which a board can match itself. Cells are named by column and slanted row, where each step leads to the same
/// neighbour from every cell; a generator maps a cell to its counterpart, and all of them together give its family.
/// </summary>
sealed class BoardSymmetry(string name, params Func<(int Q, int R), (int Q, int R)>[] generators)
{
    public static readonly BoardSymmetry[] All =
    [
        new("free"),
        new("mirror", Mirror),
        new("mirror", Mirror),
        new("mirror", Mirror),
        new("flip", Flip),
        new("both", Mirror, Flip),
        new("both", Mirror, cell => (cell.Q, -cell.Q - cell.R - 1)),
        new("point", cell => (-cell.Q, -cell.R)),
        new("point", cell => (1 - cell.Q, -cell.R)),
        new("three", Third),
        new("three", cell => Third(cell) is var turned ? (turned.Q + 1, turned.R) : default),
        new("threefold", Third, Mirror),
        new("threefold", Third, Flip),
        new("six", Sixth),
        new("sixfold", Sixth, Mirror),
    ];

    /// <summary>A ring needs the middle of a cell in its centre, which becomes its hole.</summary>
    public bool Suits(string kind) => kind == "any" || kind == name || (kind == "ring" && Family((0, 0)).Count == 1);

    public List<(int Q, int R)> Family((int Q, int R) cell)
    {
        List<(int Q, int R)> family = [cell];
        for (var i = 0; i < family.Count; i++)
            foreach (var generator in generators)
                if (generator(family[i]) is var counterpart && !family.Contains(counterpart))
                    family.Add(counterpart);
        return family;
    }

    static (int Q, int R) Mirror((int Q, int R) cell) => (-cell.Q, cell.Q + cell.R);

    static (int Q, int R) Flip((int Q, int R) cell) => (cell.Q, -cell.Q - cell.R);

    static (int Q, int R) Sixth((int Q, int R) cell) => (-cell.R, cell.Q + cell.R);

    static (int Q, int R) Third((int Q, int R) cell) => Sixth(Sixth(cell));
}
