/*
 * Checks the two static locks that keep input from the screen. ScreenLock ends with one Unlock
 * however often it was locked, while ScreenMultiLock counts its owners and ends with the last.
 * Each shows an indicator of its own, and Shown collects these to tell what the player sees.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class ScreenLockTests : GameTest
{
    /// <summary>
    /// The button and the block both lie at this point, so one place serves for clicks and rays.
    /// </summary>
    static readonly Vector2 middle = new(320, 480);

    int clicks;

    [Fact]
    public void Neither_buttons_nor_rays_get_through_a_lock()
    {
        var camera = Scenes.Add(new Camera { Z = -10 });
        var block = Scenes.Add(new SceneObject("block") { new BoxCollider() });
        // The lock has to catch the pointer even above a canvas of this order.
        var canvas = Scenes.Add(new Canvas { Order = 5000 });
        canvas.Add(new Button("button") { Size = new(100), CatchesPointer = true, Clicked = () => clicks++ });

        using (new ScreenLock())
        {
            Click();
            Assert.NotEqual(block, Ray.First(camera, middle)?.Object);
        }
        Assert.Equal(0, clicks);

        Click();
        Assert.Equal((1, block), (clicks, Ray.First(camera, middle)?.Object));
    }

    [Fact]
    public void The_counted_lock_ends_with_its_last_owner()
    {
        var first = new ScreenMultiLock();
        var second = new ScreenMultiLock("Saving");
        first.Dispose();
        // A second Dispose of the same owner must not count, or it would release the lock that the
        // other still holds.
        first.Dispose();
        Assert.Equal((true, "Saving"), (ScreenMultiLock.IsLock, Shown.Single().Text));
        second.Dispose();
        Assert.Empty(Shown);

        // An Unlock without a Lock is logged and leaves the lock open.
        ScreenMultiLock.Unlock();
        Assert.False(ScreenMultiLock.IsLock);
        Assert.Contains(Console, static line => line.Text.Contains("Cannot Unlock: check your Lock,Unlock pair"));
    }

    [Fact]
    public void The_single_lock_ends_with_the_first_release_and_leaves_the_other_alone()
    {
        ScreenMultiLock.Lock();
        ScreenLock.Lock();
        ScreenLock.Lock(true);
        // One indicator for each kind of lock; the second ScreenLock.Lock added none.
        Assert.Equal(2, Shown.Count);
        ScreenLock.Unlock();
        Assert.Equal((false, true), (ScreenLock.IsLock, ScreenMultiLock.IsLock));
        Assert.Single(Shown);
    }

    /// <summary>
    /// Without a curtain the message is dropped and the cover is fully transparent. A curtain
    /// brings the spinner even when it was not asked for.
    /// </summary>
    [Theory]
    [InlineData(false, "Wait", false, 0, "", false)]
    [InlineData(false, "Wait", true, 0, "", true)]
    [InlineData(true, "Wait", false, 0.8f, "Wait", true)]
    public void A_lock_shows_what_was_asked_for(bool curtain, string message, bool spinner, float dark, string text, bool spins)
    {
        ScreenLock.Lock(curtain, message, spinner);
        var shown = Shown.Single();
        Assert.Equal(Color.Black.Fade(dark), shown.FindBelow<Cover>()!.Color);
        Assert.Equal((text, spins), (ScreenLock.Text, shown.FindBelow<HexSpinner>(inactive: false) != null));
    }

    static List<IndicatorWithMessage> Shown => Scenes.FindAll<IndicatorWithMessage>();

    void Click()
    {
        // Press and release get a Step each, so that the button sees them in separate frames.
        Input.Press(middle);
        Step();
        Input.Release(middle);
        Step();
    }
}
