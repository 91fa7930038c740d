using System.Text.Json;

namespace Cellora.Tools;

sealed partial class PackageReader
{
    /// <summary>Reads a level's board and remembers how far it came, so that an error can name the field.</summary>
    public sealed class ErrorChecker
    {
        const int DefaultWidth = 9, DefaultHeight = 7;

        JsonElement blocks;

        /// <summary>Decoys follow the real blocks, and may lie beside the board.</summary>
        int realBlocks;

        public string? key { get; private set; }
        public bool level { get; private set; }
        public int curLvWidth { get; private set; } = -1;
        public int curLvHeight { get; private set; } = -1;

        public void ClearData() => (key, level, curLvWidth, curLvHeight) = ("", false, -1, -1);

        /// <summary>The key of a level in a package file, whose board can then be had.</summary>
        public string? Read(JsonElement entry)
        {
            ClearData();
            key = entry.GetProperty(nameof(key)).GetString();
            entry.TryGetProperty(nameof(level), out blocks);
            realBlocks = entry.TryGetProperty("blockcount", out var count) ? count.GetInt32() : int.MaxValue;
            level = true;
            curLvWidth = entry.TryGetProperty("width", out var width) ? width.GetInt32() : DefaultWidth;
            curLvHeight = entry.TryGetProperty("height", out var height) ? height.GetInt32() : DefaultHeight;
            return key;
        }

        public int[][] GetBoard()
        {
            var board = EditBoard.Create(curLvWidth, curLvHeight, EditBoard.Outside);
            foreach (var cell in blocks.EnumerateArray().Take(realBlocks).SelectMany(block => block.EnumerateArray()))
                board[cell.GetInt32() % curLvWidth][cell.GetInt32() / curLvWidth] = EditBoard.Free;
            return board;
        }

        public string GetErrorStr() =>
            string.IsNullOrWhiteSpace(key) ? "Read Key Error"
            : !level ? "Read Level Error"
            : curLvWidth == -1 ? "Read Width Error"
            : curLvHeight == -1 ? "Read Height Error"
            : "Exception";
    }
}
