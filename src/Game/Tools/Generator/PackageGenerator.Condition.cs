namespace Cellora.Tools;

sealed partial class PackageGenerator
{
    /// <summary>What a run has drawn from a row for the level it is making.</summary>
    public sealed class Condition
    {
        public string? packName;
        public int index, boardSize, blockCount, fakeCount, minBlockTile, maxBlockTile;
        public bool rotate;

        public void ResetCondition()
        {
            packName = "";
            index = boardSize = blockCount = fakeCount = minBlockTile = maxBlockTile = -1;
            rotate = false;
        }
    }
}
