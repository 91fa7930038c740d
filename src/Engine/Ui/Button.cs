namespace Cellora.Engine;

/// <summary>Does something when it is clicked. An error in one listener is logged and stops no other.</summary>
public class Button(string name = "") : Control(name), IPointerClick
{
    /// <summary>
    /// What the layout binds to it: a method or lambda without parameters. When it returns a task, its failure is logged.
    /// </summary>
    public Delegate? Clicked { get; set; }

    /// <summary>For code that joins in while the button is on the screen; it runs after <see cref="Clicked"/>.</summary>
    public event Action? Click;

    /// <summary>Removes all listeners of <see cref="Click"/>; what the layout bound stays.</summary>
    public void RemoveListeners() => Click = null;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!Interactable)
            return;

        var listeners = Click; // they may come and go meanwhile, and the button may be destroyed
        Call(Clicked);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Call(listener);
    }

    void Call(Delegate? listener)
    {
        try
        {
            switch (listener)
            {
                case Action action:
                    action();
                    break;
                case Func<Task> start:
                    start().Forget();
                    break;
                default:
                    listener?.DynamicInvoke(); // a lambda whose result nobody needs, such as () => count++
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Error($"A click on {this}", exception);
        }
    }
}
