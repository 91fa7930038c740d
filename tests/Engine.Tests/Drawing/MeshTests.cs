/*
 * Covers graphics that build their own shapes: a mesh with a colour at each corner, and particles,
 * whose lifetime is followed by stepping the clock in large steps. Positions are checked in
 * pixels, 7.5 to a world unit.
 */
namespace Cellora.Engine.Tests;

public class MeshTests : DrawingTest
{
    [Fact]
    public void Colours_of_the_corners_run_into_each_other()
    {
        var mesh = Scenes.Add(new Mesh());
        mesh.Set([new(-5, -5), new(5, -5), new(5, 5), new(-5, 5)], [0, 1, 2, 0, 2, 3], [Red, Color.Clear, Color.Clear, Red]);
        Assert.Equal(new Rect(-5, -5, 10, 10), mesh.Bounds);
        // 36 pixels are 4.8 units, so this point is 2 % of the way from the red edge to the clear
        // one and keeps about 0.98 of the red; halving the alpha later gives 0.49.
        Assert.InRange(See(right: -36).R, 0.9f, 1);
        Assert.InRange(See().R, 0.4f, 0.6f);

        mesh.Color = new(1, 1, 1, 0.5f);
        Assert.InRange(See(right: -36).R, 0.45f, 0.5f);
    }

    [Fact]
    public void Particles_start_with_their_object_and_end_by_themselves()
    {
        var burst = new Particles { Life = 1, Duration = 0.5f, Active = false };
        Scenes.Add(burst);
        Assert.False(burst.IsPlaying);

        burst.Active = true;
        Assert.True(burst.IsPlaying);
        // Emission lasts 0.5 seconds and a particle lives for 1, so the end is due at 1.5: after
        // 1.25 seconds it still plays, after 1.75 no longer.
        Step(5, 0.25f);
        Assert.True(burst.IsPlaying);
        Step(2, 0.25f);
        Assert.False(burst.IsPlaying);

        burst.Loops = true;
        burst.Play();
        Step(40, 0.25f);
        Assert.True(burst.IsPlaying);
        burst.Stop();
        // Stop ends the emission only; particles already in the air live on for up to a second.
        Assert.True(burst.IsPlaying);
        Step(5, 0.25f);
        Assert.False(burst.IsPlaying);
    }

    [Fact]
    public void Particles_take_the_scale_of_their_parents()
    {
        var burst = new Particles("square") { Count = 1, Life = 100, Duration = 0, Speed = 1, Direction = 90, Spin = 0, Size = 1, Drag = 0, Gravity = new(0, 0) };
        Scenes.Add(new SceneObject { burst }).Scale = 2;
        Step(40, 0.1f);
        Assert.Equal(Color.White, See(up: 60)); // 4 seconds are 8 world units of 7.5 pixels
        // The picture of 2 units is doubled to 30 pixels and spans 45 to 75. Unscaled it would end
        // at 52.5, and this pixel would be black.
        Assert.Equal(Color.White, See(up: 50));
        Assert.Equal(Color.Black, See(up: 35));
    }
}
