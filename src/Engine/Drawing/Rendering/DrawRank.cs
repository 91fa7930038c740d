namespace Cellora.Engine;

/// <summary>Says what is drawn earlier: the lower order, then what is farther away, then what comes first in the tree.</summary>
readonly record struct DrawRank(ulong Height, int Index) : IComparable<DrawRank>
{
    /// <summary>Order and depth in one number, so that comparing two graphics is one step.</summary>
    public static ulong HeightOf(int order, float z)
    {
        var bits = BitConverter.SingleToInt32Bits(z + 0f); // makes -0 into 0
        var ascending = bits < 0 ? ~(uint)bits : (uint)bits | 0x8000_0000;
        return (ulong)((uint)order ^ 0x8000_0000) << 32 | ~ascending;
    }

    public int Order => (int)((uint)(Height >> 32) ^ 0x8000_0000);

    public int CompareTo(DrawRank other) => Height != other.Height ? Height.CompareTo(other.Height) : Index.CompareTo(other.Index);
}
