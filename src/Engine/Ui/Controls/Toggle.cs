namespace Cellora.Engine;

/// <summary>On or off, and the other way round with each click.</summary>
public class Toggle(string name = "") : Control(name), IPointerClick
{
    bool isOn;
    ToggleGroup? group;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || !value && group?.Current == this)
                return;
            if (value)
                group?.Choose(this);
            Turn(value);
        }
    }

    /// <summary>Toggles of which one is on at a time.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group = value;
            if (isOn)
                group?.Choose(this);
        }
    }

    /// <summary>It really is another way round now, by the player or by code.</summary>
    public event Action<bool>? Changed;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (Interactable)
            IsOn = !isOn;
    }

    internal void Turn(bool on)
    {
        isOn = on;
        ShowState();
        Listeners.Tell(Changed, this, on);
    }
}
