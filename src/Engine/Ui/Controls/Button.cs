namespace Cellora.Engine;

/// <summary>Does something when it is clicked. An error in one listener is logged and stops no other.</summary>
public class Button(string name = "") : Control(name), IPointerClick
{
    /// <summary>
    /// Its click costs something or can't be undone. So it takes no press in the half second after it has appeared or been uncovered,
    /// which was meant for what lay there before, nor in the one after its own click.
    /// </summary>
    public bool IsSerious { get; set; }

    /// <summary>The last look that has found it within reach, and the time of the first in an unbroken row of them.</summary>
    internal (int Look, double Since) InReach { get; set; }

    /// <summary>What the layout binds to it.</summary>
    public Action? Clicked { get; set; }

    /// <summary>The same for a method that takes its time. Nobody waits for it; its failure is logged.</summary>
    public Func<Task>? ClickedAsync { get; set; }

    /// <summary>For code that joins in while the button is on the screen; it runs after <see cref="Clicked"/>.</summary>
    public event Action? Click;

    /// <summary>Removes all listeners of <see cref="Click"/>; what the layout bound stays.</summary>
    public void RemoveListeners() => Click = null;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!Interactable)
            return;

        var listeners = Click; // they may come and go meanwhile, and the button may be destroyed
        Listeners.Tell(Clicked, this);
        if (ClickedAsync is { } start)
            Listeners.Tell(() => start().Forget(), this);
        Listeners.Tell(listeners, this);
    }
}
