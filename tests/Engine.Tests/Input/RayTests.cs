/*
 * Casts rays from a camera at box colliders and checks which are hit, in which order and where.
 * The hit tests ask again right after a change, without a Step between, so a box has to count with
 * its present place, size and state.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class RayTests : EngineTest
{
    readonly Camera camera = Scenes.Add(new Camera());

    [Fact]
    public void A_ray_finds_all_boxes_the_nearest_front_first()
    {
        var board = Scenes.Add(new SceneObject("board") { Position = new(3, 0, 1), Scale = 2 });
        Add("flat", board, new(1, 1, 0));
        Add("deep", board, new(1, 1, 3));
        Add("beside", board, new(1, 1, 9)).Position = new(1.1f, 0, 0);

        // Scale 2 widens the boxes but not their depth: "flat" and "deep" span x 2 to 4, "beside"
        // starts at 4.2 and is missed at 3.9. The front of "deep" is 1 - 3 / 2 = -0.5, before
        // "flat" at 1.
        var hits = Ray.Hits(camera, camera.WorldToScreen(new(3.9f, 0)));
        Assert.Equal(["deep", "flat"], hits.Select(hit => hit.Object.Name));
        Assert.Equal(-0.5f, hits[0].Point.Z);
        Assert.Equal(3.9f, hits[0].Point.X, 3);
    }

    [Fact]
    public void A_box_moves_with_its_object_in_the_same_call_and_is_only_hit_while_it_counts()
    {
        var box = Add("box", Scenes.Current, Vector3.One);
        Assert.True(IsHit());
        box.X = 5;
        Assert.False(IsHit());
        box.X = 0;

        var collider = box.FindComponent<BoxCollider>()!;
        collider.Enabled = false;
        Assert.False(IsHit());
        collider.Enabled = true;
        box.Active = false;
        Assert.False(IsHit());
        box.Active = true;
        collider.Size = new(1, 0, 1);
        Assert.False(IsHit());
        collider.Size = Vector3.One;
        Assert.True(IsHit());
        box.Destroy();
        Assert.False(IsHit());
    }

    bool IsHit() => Ray.First(camera, Screen.Size / 2) is not null;

    static SceneObject Add(string name, SceneObject parent, Vector3 size)
    {
        var item = new SceneObject(name) { new BoxCollider { Size = size } };
        parent.Add(item);
        return item;
    }
}
