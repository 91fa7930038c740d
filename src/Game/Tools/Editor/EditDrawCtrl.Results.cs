namespace Cellora.Tools;

// What becomes of a drawing: a level, or the shape for the generator.
partial class EditDrawCtrl
{
    /// <summary>In a template, unlike on the generator's boards.</summary>
    public const int Painted = 0, Unpainted = -1;

    /// <summary>The template last built, by column and row.</summary>
    public int[][]? board;

    /// <summary>A single block and no more: then the generator, which takes only the shape, leaves nothing out.</summary>
    public bool IsPlainShape => editInfo.Where(static cell => !cell.isHinder)
        .Select(static cell => (cell.boardWidget!.idx, cell.boardWidget.fakeIdx))
        .Distinct().ToArray() is [(not BoardWidgetHandler.Blocked, < 0)];

    /// <summary>Blocks come in the order of their first cell, decoys by their number.</summary>
    public LevelAndEtc GetLevelAndEtc()
    {
        if (editInfo.Count == 0)
            return new(0, 0, [], null, null, []);
        var (min, max) = Frame();
        var width = max.X - min.X + 1;
        // Where the frame begins with a raised column, the columns change their roles, and the raised ones move up a row.
        var cells = editInfo.Where(static cell => !cell.isHinder).Select(cell => (
            cell.boardWidget!.idx, cell.boardWidget.fakeIdx,
            Number: cell.point.X - min.X + (cell.point.Y - min.Y + (min.X & cell.point.X & 1)) * width)).ToArray();
        var height = cells.Select(cell => cell.Number / width + 1).Append(max.Y - min.Y + 1).Max();
        var kinds = cells.ToLookup(static cell => cell.idx, static cell => (byte)cell.Number);
        var blocks = kinds.Where(static kind => kind.Key != BoardWidgetHandler.Blocked).ToArray();
        byte[] hinder = [.. kinds[BoardWidgetHandler.Blocked]];

        var maxFake = cells.Select(static cell => cell.fakeIdx).Append(-1).Max();
        Log.Info($"max fake : {maxFake}");
        var marks = cells.ToLookup(static cell => cell.fakeIdx, static cell => (byte)cell.Number);
        var decoys = new byte[maxFake + 1][];
        for (var decoy = 0; decoy <= maxFake; decoy++)
            Log.Info($"{decoy}on fake len : {(decoys[decoy] = [.. marks[decoy]]).Length}");

        return new(width, height, [.. blocks.Select(static block => block.ToArray())],
            hinder.Length > 0 ? hinder : null, maxFake >= 0 ? decoys : null,
            [.. blocks.Select(static block => $"block {block.Key}"), .. decoys.Select(static (_, decoy) => $"decoy {decoy}")]);
    }

    /// <summary>The frame around the drawing as a template; nothing without a drawing.</summary>
    public int[][]? GetBoard()
    {
        if (editInfo.Count == 0)
            return board = null;
        var (min, max) = Frame();
        min.X &= ~1; // or raised and lowered columns would change places, and tear the shape
        board = EditBoard.Create(max.X - min.X + 1, max.Y - min.Y + 1, Unpainted);
        foreach (var cell in editInfo)
            board[cell.point.X - min.X][cell.point.Y - min.Y] =
                cell.boardWidget is { idx: not BoardWidgetHandler.Blocked } ? Painted : EditBoard.Hinder;
        return board;
    }

    /// <summary>Logs the template, the top row first, and answers that text.</summary>
    public string DebugBoard()
    {
        var text = EditBoard.Describe(board ?? []);
        Log.Info(text);
        return text;
    }

    (Point Min, Point Max) Frame() => (
        new(editInfo.Min(static cell => cell.point.X), editInfo.Min(static cell => cell.point.Y)),
        new(editInfo.Max(static cell => cell.point.X), editInfo.Max(static cell => cell.point.Y)));

    /// <param name="names">What the designer calls each block, then each decoy.</param>
    public sealed record LevelAndEtc(int width, int height, byte[][] level, byte[]? hinder, byte[][]? fakelevels, string[] names);
}
