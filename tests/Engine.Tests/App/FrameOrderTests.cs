/*
 * Pins down the order in which one frame does its different kinds of work. The test sets up one
 * piece of each kind, runs a single Step and compares the log. Part and Picture are handed the
 * same list as the test, so all entries land in one sequence.
 */
using System.Collections;

namespace Cellora.Engine.Tests;

public class FrameOrderTests : EngineTest
{
    readonly List<string> log = [];

    [Fact]
    public void Everything_has_its_place_in_the_frame()
    {
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(Screen.Width, Screen.Height));
        Renderer.Target = surface.Canvas;
        var button = new Button { Size = new(100, 100), Clicked = () => log.Add("click") };
        Scenes.Add(new Canvas { button, new Picture(log) });
        Finger.Down(button);
        // Drops whatever the set-up has logged, so that only the Step below counts.
        log.Clear();

        var part = new Part(log);
        Scenes.Add(new SceneObject { part });
        part.Run(Steps());
        part.Later(0, () => log.Add("delayed call"));
        Tween.Number(0, 1, 0, _ => log.Add("tween"));
        Wait().Forget();
        Frames.Post(() => log.Add("posted"));
        // Comes last in the set-up, yet "click" is expected first: the list shows the frame's
        // order, not the order of the calls here.
        Input.Release(Input.Pointer);
        Step();
        Assert.Equal(
        [
            "click", "posted", "awaited", "started", "frame", "delayed call", "routine", "tween", "late", "drawn",
            "routine after drawing", "awaited after drawing", "destroyed",
        ], log);

        // The first yield leaves "routine" to the frame, the second holds the rest back until the
        // picture is drawn.
        IEnumerator Steps()
        {
            yield return null;
            log.Add("routine");
            yield return Engine.Wait.EndOfFrame;
            log.Add("routine after drawing");
        }

        async Task Wait()
        {
            await Frames.Next();
            log.Add("awaited");
            await Frames.EndOfFrame();
            log.Add("awaited after drawing");
        }
    }

    sealed class Part(List<string> log) : Component
    {
        protected internal override void OnStarted() => log.Add("started");

        protected internal override void OnFrame() => log.Add("frame");

        /// <summary>
        /// Destroy is asked for before drawing, but "destroyed" is expected at the very end: the
        /// object still finishes its frame, its routine included.
        /// </summary>
        protected internal override void OnLate()
        {
            log.Add("late");
            Owner.Destroy();
        }

        protected internal override void OnDestroyed() => log.Add("destroyed");
    }

    sealed class Picture(List<string> log) : Element
    {
        protected internal override void Draw(Painter painter) => log.Add("drawn");
    }
}
