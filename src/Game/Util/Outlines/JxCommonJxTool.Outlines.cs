/*
 * Builds band meshes around groups of blocks, around a rectangle or along a given line. BlockGrid
 * finds the paths around blocks, MakeRound cuts their right angles, and Bands collects points and
 * triangles until ToMesh makes one mesh of them all.
 */
using System.Numerics;

namespace Cellora.JxCommon;

partial class JxTool
{
    [Guarded(GuardFamily.Utility)]
    public static Mesh? CreateBoundMeshFromBlocks(
        Point[] blks, float blockSize, float round, float lineWidth, float lineUVScale,
        LineOffset outsideLineOffset, LineOffset insideLineOffset) =>
        CreateBoundMeshFromBlocks(blks, blockSize, blockSize, round, lineWidth, lineUVScale, outsideLineOffset, insideLineOffset);

    /// <summary>
    /// A band around each group of square blocks and around each hole in them. The block (0, 0) is centred on the origin.
    /// </summary>
    [Guarded(GuardFamily.Utility)]
    public static Mesh? CreateBoundMeshFromBlocks(
        Point[] blks, float blockSizeX, float blockSizeY, float round, float lineWidth, float lineUVScale,
        LineOffset outsideLineOffset, LineOffset insideLineOffset)
    {
        // This comes before the check for negative blocks: an empty array, or one whose largest X
        // or Y is negative, throws here. Other negative blocks lead to the warning and a mesh
        // without bands.
        var grid = new BlockGrid(blks);
        var bands = new Bands(lineWidth, lineUVScale);
        if (blks.Any(block => block.X < 0 || block.Y < 0))
        {
            Debugger.Warning("JxTool.CreateBoundMeshFromBlocks : blocks are counted from (0, 0), none lies below or left of it.");
            return bands.ToMesh();
        }

        // Path points lie half a step from the cell centres, so with sizes of 10 the block (0, 0)
        // reaches from -5 to 5. Scaling comes before rounding, which keeps the radius in mesh
        // units instead of blocks.
        Vector2[] Placed(List<Vector2> path) =>
            MakeRound([.. path.Select(at => at * new Vector2(blockSizeX, blockSizeY))], round);

        foreach (var outline in grid.Outlines)
            bands.Add(Placed(outline), flipY: false, closed: true, outsideLineOffset);
        // A hole's path has the blocks on its right, an outline has them on its left. The flip
        // keeps the texture's v = 1 on the side of the blocks for both.
        foreach (var hole in grid.Holes)
            bands.Add(Placed(hole), flipY: true, closed: true, insideLineOffset);
        return bands.ToMesh();
    }

    [Guarded(GuardFamily.Utility)]
    public static Mesh? CreateBoundMeshFromRect(
        Rect rc, float lineWidth, float radius, float uvScale, LineOffset offset = LineOffset.Centered)
    {
        // Five points for four corners: MakeRound and the closed band expect the first one again
        // at the end.
        Vector2[] path = [rc.Min, new(rc.Left, rc.Top), rc.Max, new(rc.Right, rc.Bottom), rc.Min];
        return CreateLineMesh(MakeRound(path, radius), lineWidth, uvScale, flipY: false, closed: true, offset);
    }

    /// <summary>A band along a path. A closed path ends with its first point.</summary>
    [Guarded(GuardFamily.Utility)]
    public static Mesh? CreateLineMesh(
        Vector2[] pos, float lineWidth, float uvScale, bool flipY, bool closed, LineOffset offset = LineOffset.Centered)
    {
        // With a single point, a closed band would have no next-to-last point to take its
        // direction at the seam from.
        Debugger.Assert(pos.Length >= 2, $"JxTool.CreateLineMesh pos lenth fail : {pos.Length}");
        var bands = new Bands(lineWidth, uvScale);
        bands.Add(pos, flipY, closed, offset);
        return bands.ToMesh();
    }

    /// <summary>Puts three points in the place of each right angle of a closed path.</summary>
    static Vector2[] MakeRound(Vector2[] path, float radius) => [.. path.SelectMany(IEnumerable<Vector2> (point, i) =>
    {
        // The last point repeats the first, so the neighbour before the first is the next to last,
        // and the one after the last is at index 1.
        var back = Bands.Unit(path[i == 0 ? ^2 : i - 1] - point);
        var ahead = Bands.Unit(path[i == path.Length - 1 ? 1 : i + 1] - point);
        // The dot product of unit directions is near 0 at a right angle and -1 on a straight line,
        // where the point stays. A corner at (0, 0) with neighbours above and to the right and
        // radius 1 becomes (0, 1), (0.3, 0.3), (1, 0).
        return Math.Abs(Vector2.Dot(back, ahead)) < 0.1f
            ? [point + back * radius, point + (back + ahead) * radius * 0.3f, point + ahead * radius]
            : [point];
    })];
}
