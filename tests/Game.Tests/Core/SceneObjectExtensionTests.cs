/*
 * Checks FindCameraForObject, which climbs from an object to the nearest IWidget that has an
 * active camera beside it.
 */
namespace Cellora.Game.Tests;

public sealed class SceneObjectExtensionTests : GameTest
{
    [Fact]
    public void An_object_is_shown_by_the_camera_of_the_nearest_handler_that_has_one()
    {
        SceneObject title, coins;
        Camera outer, inner;
        Scenes.Add(new SceneObject("screen")
        {
            new Handler(),
            (outer = new Camera()),
            (title = new SceneObject("title") { new Handler() }),
            new SceneObject("popup") { new Handler(), (inner = new Camera()), (coins = new SceneObject("coins")) },
        });

        // The title has a handler but no camera, so the search goes on to the screen.
        Assert.Same(outer, title.FindCameraForObject());
        Assert.Same(inner, coins.FindCameraForObject());
        inner.Active = false;
        Assert.Same(outer, coins.FindCameraForObject());
        // Without a handler above it, an object has no camera and gets null.
        Assert.Null(new SceneObject("elsewhere").FindCameraForObject());
    }

    sealed class Handler : Component, IWidget
    {
        public void DoDataExchange() { }
    }
}
