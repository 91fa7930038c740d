/*
 * Turns one event at a time into input on the desk or into a change of network, clock or
 * neighbours, and runs the frames in which the game meets it. CarryOut has Begin do the event,
 * then spends its Rest in further frames. Frames go through Tick, which lets the chat catch up
 * before it steps the game.
 */
using System.Numerics;
using static Cellora.Gallery.WildEvent;

namespace Cellora.Gallery;

// How each event is carried out. Frames are few and long: they are what a run costs.
partial class SteppedWild
{
    const float Short = 1 / 60f;

    void CarryOut(WildEvent next)
    {
        Begin(next);
        for (var left = next.Rest; left > 0; left -= Clock.LongestFrame)
            Tick(Math.Min(left, Clock.LongestFrame));
    }

    void Begin(WildEvent next)
    {
        switch (next)
        {
            case Click click:
                for (var time = 0; time < click.Times; time++)
                    Hold(() => desk.Press(click.At), () => desk.Release(click.At));
                // Hold and Pull have run their own frames, so these cases return; those that break
                // get one from the Tick at the end.
                return;
            case Drag drag:
                Pull(drag);
                return;
            case Press press:
                Key[] keys = press.With == Key.None ? [press.Key] : [press.With, press.Key];
                Hold(() => Array.ForEach(keys, desk.KeyDown), () => Array.ForEach(keys, desk.KeyUp));
                return;
            case Write write:
                desk.Type(write.Text.TrimEnd('\n'));
                // Trailing line ends are not typed: "ab\n\n" types "ab" and presses Enter once.
                if (write.Text.EndsWith('\n'))
                    Begin(new Press(Key.Enter));
                break;
            case Wheel wheel:
                desk.Move(wheel.At);
                desk.Scroll(new(0, wheel.Notches));
                break;
            case Resize size:
                desk.Resize(size.Width, size.Height);
                break;
            case Pause pause:
                Minimise(pause.Seconds);
                break;
            case MoveDays move:
                Time.Ahead += TimeSpan.FromDays(move.Days);
                break;
            case WildEvent.Server change:
                network.Become(change.Health);
                break;
            case Neighbour neighbour:
                neighbours.Act(neighbour.Luck);
                network.CatchUp(hasNews: true);
                break;
            case Restart restart:
                Restart(restart);
                break;
        }
        Tick();
    }

    void Hold(Action press, Action release)
    {
        press();
        Tick();
        release();
        Tick();
    }

    void Pull(Drag drag)
    {
        desk.Press(drag.From);
        Tick();
        desk.Move(Vector2.Lerp(drag.From, drag.To, 0.5f) + new Vector2(0, Screen.Height / 12f)); // far enough to be no tap
        Tick();
        // The other event is carried out in full, its rest included, while the button is still
        // down.
        if (drag.Interruption is { } other)
            CarryOut(other);
        Hold(() => desk.Move(drag.To), () => desk.Release(drag.To));
    }

    void Minimise(float seconds)
    {
        if (!App.IsRunning)
            return;
        desk.Minimise();
        Tick();
        // Unlike a rest, the whole pause passes in a single frame, after a short one in which the
        // desk is already minimised.
        Tick(seconds);
        desk.Restore();
    }

    /// <summary>A game that has quit runs no further frame.</summary>
    void Tick(float seconds = Short)
    {
        if (!App.IsRunning)
            return;
        // Must come before the frame, so that what the chat answers doesn't depend on real time.
        network.CatchUp();
        desk.BeginFrame();
        Step(seconds);
        desk.EndFrame();
    }
}
