using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>The boards drawn by hand.</summary>
sealed class BoardBook
{
    readonly List<(string Name, int[][] Cells)> boards = [];

    public BoardBook(string text)
    {
        foreach (var drawing in text.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
        {
            var lines = drawing.Split('\n', StringSplitOptions.RemoveEmptyEntries);
            if (lines[0].StartsWith("# ", StringComparison.Ordinal))
                continue;
            var board = EditBoard.Create(lines.Skip(1).Max(line => line.Length), lines.Length - 1, EditBoard.Outside);
            for (var row = 1; row < lines.Length; row++)
                for (var x = 0; x < lines[row].Length; x++)
                    if (lines[row][x] == '#')
                        board[x][lines.Length - 1 - row] = EditBoard.Free;
            boards.Add((lines[0], board));
        }
    }

    /// <summary>The drawings of a kind such as "letter".</summary>
    public (string Name, int[][] Cells)[] Of(string kind) =>
        [.. boards.Where(board => board.Name.StartsWith(kind + " ", StringComparison.Ordinal))];
}
