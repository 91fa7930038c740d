using System.Numerics;

namespace Cellora.Playing;

/// <summary>A mouse that needs one frame for each thing it does: it speaks to the window itself, past the system.</summary>
sealed class QuickMouse(string window) : Mouse(window)
{
    public override Task MoveTo(Vector2 place) => Tell(place, WindowQueue.Move);

    public override Task Press() => Tell(Input.Pointer, WindowQueue.Press);

    public override Task Release() => Tell(Input.Pointer, WindowQueue.Release);

    public override async Task Click()
    {
        await Press();
        await Release();
    }

    static Task Tell(Vector2 place, Action<Vector2> what)
    {
        what(place);
        return Frames.Next();
    }
}
