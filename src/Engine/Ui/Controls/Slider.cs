using System.Numerics;

namespace Cellora.Engine;

/// <summary>A number that the player sets by pulling a handle from left to right.</summary>
public class Slider(string name = "") : Control(name), IDrag
{
    float value;

    /// <summary>Stands at the value; its anchor is moved along the slider.</summary>
    public Element? Handle
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>Reaches from the left end to the value.</summary>
    public Element? Bar
    {
        get;
        set
        {
            field = value;
            field?.SizeDelta = Vector2.Zero;
            ShowState();
        }
    }

    public float Min
    {
        get;
        set
        {
            field = value;
            Value = this.value;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = this.value;
        }
    } = 1;

    public bool WholeNumbers
    {
        get;
        set
        {
            field = value;
            Value = this.value;
        }
    }

    public float Value
    {
        get => value;
        set
        {
            var next = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Math.Max(Min, Max));
            var isNew = next != this.value;
            this.value = next;
            ShowState();
            if (isNew)
                Listeners.Tell(Changed, this, next);
        }
    }

    /// <summary>The value as part of its range: 0 is the left end, 1 the right one.</summary>
    public float Part
    {
        get => Max > Min ? (value - Min) / (Max - Min) : 0;
        set => Value = float.Lerp(Min, Max, value);
    }

    /// <summary>It really is another value now, set by the player or by code.</summary>
    public event Action<float>? Changed;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected override void ShowState()
    {
        if (Handle is { } handle)
            handle.Anchor = Anchor.At(Part, 0.5f);
        if (Bar is { } bar)
            bar.Anchor = new(Vector2.Zero, new(Part, 1));
    }

    void Follow(PointerEvent pointer)
    {
        if (Interactable)
            Part = Math.Clamp((pointer.In(this).X - Rect.Left) / Width, 0, 1);
    }
}
