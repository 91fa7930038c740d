namespace Cellora.Engine;

/// <summary>Does something when it is clicked. An error in one listener is logged and stops no other.</summary>
public class Button(string name = "") : Control(name), IPointerClick
{
    readonly List<Action> listeners = [];

    /// <summary>
    /// What the layout binds to it: a method or lambda without parameters. When it returns a task, its failure is logged.
    /// </summary>
    public Delegate? Clicked { get; set; }

    /// <summary>For code that joins in while the button is on the screen; listeners run after <see cref="Clicked"/>.</summary>
    public void AddListener(Action listener) => listeners.Add(listener);

    public void RemoveListener(Action listener) => listeners.Remove(listener);

    /// <summary>Removes what <see cref="AddListener"/> added; what the layout bound stays.</summary>
    public void RemoveListeners() => listeners.Clear();

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    /// <summary>Does what a click does.</summary>
    public void Click()
    {
        if (!Interactable)
            return;

        var called = listeners.ToArray(); // they may come and go meanwhile, and the button may be destroyed
        Call(Clicked);
        foreach (var listener in called)
            Call(listener);
    }

    void Call(Delegate? listener)
    {
        try
        {
            if (listener is Action action)
                action();
            else if (listener?.DynamicInvoke() is Task task)
                task.Forget();
        }
        catch (Exception exception)
        {
            Log.Error($"A click on {this}", exception);
        }
    }
}
