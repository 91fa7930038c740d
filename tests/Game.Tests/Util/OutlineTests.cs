using System.Numerics;
using Toolkit = Cellora.JxCommon.JxTool;

namespace Cellora.Game.Tests;

public class OutlineTests : GameTest
{
    [Fact]
    public void A_line_becomes_a_band_whose_texture_ends_on_a_whole_number()
    {
        static Mesh Line(float length) => Toolkit.CreateLineMesh([Vector2.Zero, new(length, 0)], 1, 1, false, false)!;

        Assert.Equal([new(0, -0.5f), new(0, 0.5f), new(2, -0.5f), new Vector2(2, 0.5f)], Line(2).Points);
        Assert.Equal([new(0, 0), new(0, 1), new(2, 0), new Vector2(2, 1)], Line(2).Uvs);
        Assert.Equal<ushort>([0, 3, 2, 0, 1, 3], Line(2).Triangles);
        Assert.Equal((2f, 3f), (Line(2.4f).Uvs[^1].X, Line(2.5f).Uvs[^1].X));
    }

    [Theory]
    [InlineData("00", "5", "")]
    [InlineData("00 10 20 01 21 02 12 22", "13", "5")]
    [InlineData("00 10 20 01 21", "13", "")]
    [InlineData("00 11", "9", "")]
    [InlineData("00 20", "5 5", "")]
    public void Groups_and_holes_get_one_path_each(string cells, string outlines, string holes)
    {
        var grid = new BlockGrid([.. cells.Split(' ').Select(cell => new Point(cell[0] - '0', cell[1] - '0'))]);

        Assert.Equal(outlines, string.Join(' ', grid.Outlines.Select(path => path.Count)));
        Assert.Equal(holes, string.Join(' ', grid.Holes.Select(path => path.Count)));
    }

    [Fact]
    public void A_block_is_rounded_and_the_outer_band_lies_on_its_side()
    {
        var mesh = Toolkit.CreateBoundMeshFromBlocks([new(0, 0)], 1, 0.25f, 0.1f, 1, LineOffset.Outer, LineOffset.Outer)!;

        Assert.Equal(30, mesh.Points.Count);
        Assert.Equal((new Vector2(-0.5f, -0.25f), new Vector2(-0.25f, -0.5f)), (mesh.Points[0], mesh.Points[4]));
        Assert.Equal(-0.425f, mesh.Points[2].X, 0.0001f);
        Assert.Equal(new Rect(-0.5f, -0.5f, 1, 1), mesh.Bounds);
    }

    [Fact]
    public void Blocks_off_the_grid_give_no_band()
    {
        AllowErrors();
        Assert.Null(Toolkit.CreateBoundMeshFromBlocks([], 1, 0, 1, 1, default, default));
        Assert.Empty(Toolkit.CreateBoundMeshFromBlocks([new(-1, 0), new(1, 1)], 1, 0, 1, 1, default, default)!.Points);
    }

    [Fact]
    public void Planes_and_spots_shape_their_mesh_and_the_bounds_hold_all_of_it()
    {
        var spot = new PlaneRoundSpotObject();
        var (plane, disc) = (Scenes.Add(new Mesh { new PlaneMeshObject { colors = new Color[3] } }), Scenes.Add(new Mesh { spot }));
        Step();
        Assert.Equal([new(-1, -1), new(-1, 1), new(1, -1), new Vector2(1, 1)], plane.Points);
        Assert.Equal(Color.White, plane.Colors[0]);
        Assert.Equal((37, 108, Color.Black, Color.White), (disc.Points.Count, disc.Triangles.Count, disc.Colors[0], disc.Colors[36]));
        Assert.Equal(MathF.Sin(MathF.PI / 36), disc.Points[0].X, 0.0001f);
        Assert.Equal(2, disc.Bounds.Width, 0.01f);

        (spot.divideCount, spot.innerRadius, spot.color, spot.colorOuterBlur) = (4, 0.5f, Palette.Coral, Palette.Coral);
        Assert.Equal("013032235254457476671610", string.Concat(disc.Triangles));
        Assert.Equal(Palette.Coral, disc.Colors[1]);

        ExpectError("count");
        spot.divideCount = -1;
        spot.BuildMesh();
        Assert.Equal(8, disc.Points.Count);
    }

    [Fact]
    public void The_band_of_a_hole_has_its_own_side_and_a_flipped_texture()
    {
        Point[] ring = [new(0, 0), new(1, 0), new(2, 0), new(0, 1), new(2, 1), new(0, 2), new(1, 2), new(2, 2)];
        var mesh = Toolkit.CreateBoundMeshFromBlocks(ring, 1, 0.25f, 0.1f, 1, LineOffset.Outer, LineOffset.Inner)!;

        var hole = mesh.Points.Count - 30;
        Assert.Equal((0f, 1f), (mesh.Uvs[0].Y, mesh.Uvs[hole].Y));
        Assert.Equal(new Vector2(0.5f, 0.75f), mesh.Points[hole + 1]);
        Assert.True(mesh.Points[hole].X < 0.5f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.5f, 0)]
    public void A_spot_without_segments_has_no_triangles(float innerRadius, int points)
    {
        var mesh = Scenes.Add(new Mesh { new PlaneRoundSpotObject { divideCount = 0, innerRadius = innerRadius } });
        Step();

        Assert.Equal((points, 0), (mesh.Points.Count, mesh.Triangles.Count));
    }
}
