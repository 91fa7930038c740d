/*
 * Pins down two ways to place nested objects: adding up positions without scale, and bounds that
 * include scale and can take in colliders.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class PlaceTests : GameTest
{
    [Fact]
    public void Added_up_places_ignore_a_scale_that_the_bounds_obey()
    {
        var leaf = new Element { X = 1, Size = new(2, 4) };
        var branch = new SceneObject { X = 10, Scale = 2, With = { leaf } };
        var trunk = Scenes.Add(new SceneObject { X = 100, With = { branch } });

        // Adds 100 + 10 + 1 and leaves out the scale of 2. The bounds below apply it: centre 100 +
        // 10 + 2 * 1 = 112, width 4, hence 110 to 114.
        Assert.Equal(new Vector3(111, 1, 0), ComponentHelper.ConvertLocalToWorldPos(leaf, Vector3.UnitY));
        Assert.Equal(new Vector3(11, 0, 0), ComponentHelper.ConvertLocalToWorldPos(leaf, Vector3.Zero, trunk));
        Assert.Equal(new Rect(110, -4, 4, 8), leaf.GetBounds());
    }

    [Fact]
    public void The_bounds_of_a_thing_hold_its_place_its_active_pictures_and_on_request_its_colliders()
    {
        var thing = Scenes.Add(new SceneObject
        {
            X = 10,
            With =
            {
                new Element { X = 3, Size = new(2) },
                new Element { X = 50, Size = new(2), Active = false },
                new BoxCollider { Size = new(2, 6, 1) },
            },
        });

        // In world places: the thing's own point at 10 joined with the picture from 12 to 14.
        // GetBound counts from the thing itself: collider -1 to 1 and picture 2 to 4 give -1 to 4.
        // The inactive picture at 50 counts in neither.
        Assert.Equal(new Rect(10, -1, 4, 2), Scene.GetRenderBound(thing));
        Assert.Equal(new Rect(-1, -3, 5, 6), Scene.GetBound(thing));
    }
}
