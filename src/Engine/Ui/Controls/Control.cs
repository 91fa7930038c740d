namespace Cellora.Engine;

/// <summary>Something to press. It has no looks of its own: they follow <see cref="State"/> in <see cref="ShowState"/>.</summary>
public abstract class Control(string name = "") : Element(name), IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    bool interactable = true;
    bool isOver;
    bool isDown;

    /// <summary>When off it ignores the player, but still keeps the pointer from what lies below.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            ShowState();
        }
    }

    public ControlState State =>
        !interactable ? ControlState.Disabled
        : isDown && isOver ? ControlState.Pressed
        : isOver ? ControlState.Hovered
        : ControlState.Normal;

    /// <summary>It was pressed last, and nothing else since. Only controls whose looks ask for it show that.</summary>
    public bool IsSelected
    {
        get;
        internal set
        {
            field = value;
            ShowState();
        }
    }

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        isOver = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        isOver = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        isDown = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        isDown = false;
        ShowState();
    }

    /// <summary>Makes the looks agree with <see cref="State"/>. Everything that changes the state calls it.</summary>
    protected virtual void ShowState() { }
}
