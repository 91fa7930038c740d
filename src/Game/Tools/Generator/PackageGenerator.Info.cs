namespace Cellora.Tools;

sealed partial class PackageGenerator
{
    /// <summary>One row of the generation sheet: a stretch of levels of a package.</summary>
    public sealed class Info
    {
        /// <summary>Only for display in the editor.</summary>
        public string title = "";
        public string packName = "NewPack";

        /// <summary>Level numbers, counted from 1. Ranges such as "1-20" or "20".</summary>
        public string index = "1-20";

        /// <summary>Free cells of the board.</summary>
        public string boardSize = "20-30";

        /// <summary>Real blocks per level.</summary>
        public string blockCount = "3-7";

        /// <summary>Decoys of a hard level.</summary>
        public int fakeCount = -1;

        /// <summary>Cells of a block.</summary>
        public int minBlockTile = -1, maxBlockTile = -1;
        public bool rotatePackage;

        public void SetTitle(int idx) => title = $"{packName} {idx} : Index ({(index == "" ? "None" : index)})";

        public void Reset()
        {
            index = boardSize = "";
            blockCount = "0";
            fakeCount = minBlockTile = maxBlockTile = 0;
        }
    }
}
