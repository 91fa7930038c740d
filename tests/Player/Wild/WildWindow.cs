using static System.FormattableString;

namespace Cellora.Playing;

/// <summary>One stretch of <see cref="Wild"/> play. It takes the window over once that is there, and runs its frames.</summary>
sealed class WildWindow(Leg leg, int seed) : Setup
{
    bool held;

    public override string Name => "Cellora";

    public static int Run(Leg leg)
    {
        var stretch = new WildWindow(leg, leg.Stretch!.Value);
        return Window.Run(stretch) == 0 && stretch.held ? 0 : 1;
    }

    public override void OpenFirstScene() { }

    internal override void OnShown()
    {
        Device.KeepsAddresses = true;
        var desk = new WindowDesk();
        using var game = new SteppedWild(seed, desk);
        try
        {
            Play(game, desk);
            var watch = game.Run.Watch;
            new WildReport(game.Run.Count, desk.RealPresses, desk.Pictures, [.. watch.Screens]).Leave(leg);
            Console.WriteLine(Invariant($"Stretch {seed}: {watch.Holdings}, {string.Join(' ', watch.Reasons)}"));
            held = true;
        }
        catch (WildFailure failure)
        {
            Console.Error.WriteLine($"{failure.Message}\n{failure.InnerException}");
        }
        desk.Photograph(Path.Combine(leg.Folder, Invariant($"{seed}-{(held ? "end" : "failure")}.png")));
    }

    static void Play(SteppedWild game, WindowDesk desk)
    {
        game.Play(Wild.EventsEach);
        desk.Resize(430, 860);
        desk.HasRealMouse = true;
        var mayDo = game.Run.Player.MayDo;
        game.Run.Player.MayDo = next => mayDo(next) && next is not (WildEvent.Resize or WildEvent.Restart or { Rest: > 1 });
        game.Play(game.Run.Count + Wild.RealEventsEach);
        if (desk.RealPresses == 0)
            throw new WildFailure($"No press of the real mouse has reached the window.");
    }
}
