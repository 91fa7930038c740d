/*
 * Checks how position, rotation and scale combine when an object gets a new parent. Worked
 * positions are compared with a small tolerance, but two equal local places under one parent must
 * agree exactly.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class PlacementTests : EngineTest
{
    [Fact]
    public void A_new_parent_keeps_either_the_local_or_the_world_place()
    {
        var pivot = new SceneObject { Position = new(3, 1, -2), Rotation = 90, Scale = 2 };
        var item = new SceneObject { Position = new(1, 0, -1), Scale = 3 };

        item.AttachTo(pivot);
        // (1, 0) scaled by 2 is (2, 0), turned by 90 degrees (0, 2), and moved by (3, 1) it is (3,
        // 3). Depth is only added: -1 - 2 = -3.
        Near(new(3, 3, -3), item.WorldPosition);

        item.AttachTo(null);
        item.AttachKeepingWorld(pivot);
        // To stay where it was, the item must undo its parent: 0 - 90 degrees and 3 / 2 = 1.5.
        Near(new(1, 0, -1), item.WorldPosition);
        Assert.Equal(-90, item.Rotation, 3);
        Assert.Equal(1.5f, item.Scale, 3);
    }

    [Fact]
    public void Equal_local_places_give_the_same_world_place_to_the_last_bit()
    {
        var parent = new SceneObject { Position = new(0.1f, 0.7f, 0), Rotation = 33, Scale = 0.3f };
        var near = new SceneObject { Position = new(1.1f, 2.3f, -9) };
        var far = new SceneObject { Position = new(1.1f, 2.3f, 5), Rotation = 12 };
        parent.Add(near);
        parent.Add(far);

        // Compared without tolerance on purpose. Depth and rotation differ between the two and
        // must not disturb x and y even by rounding.
        Assert.True(near.WorldPosition.X == far.WorldPosition.X && near.WorldPosition.Y == far.WorldPosition.Y);
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"expected {expected}, got {actual}");
}
