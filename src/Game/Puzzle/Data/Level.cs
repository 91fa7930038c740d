namespace Cellora.Data;

/// <summary>One puzzle. Cells are numbered row by row and fit a byte, so a board has at most 256.</summary>
sealed partial class Level : ContextHolder<Level.Record>
{
    /// <summary>The best of a level that was never cleared.</summary>
    public const int NoBest = 999999;

    public string? author;

    /// <summary>Number within the package, and the seed of the board's colours.</summary>
    public int num;

    /// <summary>The board cells that each piece covers when solved: first the real pieces, then the decoys.</summary>
    public byte[][] level = [];
    public int width;
    public int height;

    /// <summary>Number of real pieces.</summary>
    public int blockcount;

    /// <summary>The pieces in the order in which they are dealt into the tray.</summary>
    public byte[] index = null!;

    /// <summary>Blocked cells.</summary>
    public byte[]? hinder;
    public bool isRotate;
    public bool isDouble;

    /// <summary>Has decoys.</summary>
    public bool isFake;

    /// <summary>Turns by 60° of each dealt piece, in the order of <see cref="index"/>.</summary>
    public byte[]? rotateIndex;

    public sealed class Record
    {
        public bool locked = true;
        public bool isClear;
        public bool isReplaying;

        /// <summary>Best time in seconds.</summary>
        public float playTime = NoBest;

        /// <summary>Fewest moves.</summary>
        public int moveCount = NoBest;
    }
}
