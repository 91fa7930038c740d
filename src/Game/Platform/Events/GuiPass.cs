/*
 * Draws its listeners' notes: Draw moves the origin to the window's corner, then hands the same
 * painter to one listener after the other, each behind its own guard.
 */
namespace Cellora;

/// <summary>Where <see cref="IOnGUIListener"/>s draw.</summary>
sealed class GuiPass : Canvas
{
    readonly List<IOnGUIListener> listeners = [];

    public GuiPass() : base("gui") => Order = int.MaxValue;

    public void Add(IOnGUIListener listener)
    {
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public void Remove(IOnGUIListener listener) => listeners.Remove(listener);

    protected override void Draw(Painter painter)
    {
        painter.Canvas.Translate(Rect.Left, Rect.Top);
        // A copy, so that a listener may come or go while it is drawing.
        foreach (var listener in listeners.ToArray())
            Call(listener, painter);
    }

    [Guarded(GuardFamily.Platform)]
    static void Call(IOnGUIListener listener, Painter painter) => listener.OnGUI(painter);
}
