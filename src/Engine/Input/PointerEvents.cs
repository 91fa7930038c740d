using System.Numerics;

namespace Cellora.Engine;

/// <summary>Brings what the pointer does to the elements of the interface.</summary>
public static class PointerEvents
{
    static PointerEvent pointer = new();
    static PointerPress? press;
    static SceneObject? hovered;
    static Control? selected;
    static bool isHoverStale;

    /// <summary>The nearest object, from this one upwards, on which somebody handles such events.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class, IPointerHandler
    {
        while (from is not null && !Handles<T>(from))
            from = from.Parent;
        return from;
    }

    /// <summary>
    /// Calls everybody on this object who handles such events; it also serves to hand an event on to another object. A handler that
    /// throws is logged and stops no other.
    /// </summary>
    public static void Send<T>(SceneObject? target, Action<T> call) where T : class, IPointerHandler
    {
        if (!IsAlive(target))
            return;

        if (target is T self)
            Call(target, self, call);
        foreach (var component in target.Components.ToArray())
            if (component is T handler && component.IsActive && !component.IsDestroyed)
                Call(component, handler, call);
    }

    /// <summary>For a press beside the interface: it is the second half of a click that has just uncovered this place.</summary>
    public static bool IsSlip(Vector2 place) => SlipGuard.IsSlip(null, place);

    internal static void Dispatch()
    {
        Try(static _ => LeaveWhatIsGone(), default);
        Try(static _ => HoverAnew(), default);
        if (Input.Events.Count > 0)
            App.Stir();
        foreach (var item in Input.Events)
            Try(Handle, item);
    }

    /// <summary>
    /// Page Up, Page Down, Home and End mean the list in the middle of the window, wherever the pointer rests. Where something else lies
    /// there, such as a board with lists beside it, they mean the one under the pointer.
    /// </summary>
    internal static void Page(Key key)
    {
        var views = ViewsOf(key);
        if (views == 0)
            return;
        var middle = Screen.Size / 2;
        var place = Handler<IPointerScroll>(HitTest.Top(middle)) is null ? pointer.Position : middle;
        Scroll(new() { Position = place, Wheel = new(0, views), IsPaging = true });
    }

    /// <summary>The press that is under way clicks nothing in there.</summary>
    internal static void DropClickIn(SceneObject area) => press?.DropClickIn(area);

    /// <summary>Things have moved under a pointer that may rest; the next frame looks what lies there now.</summary>
    internal static void DoubtHover() => isHoverStale = pointer.Target is not null;

    internal static void Reset()
    {
        (pointer, press, hovered, selected, isHoverStale) = (new(), null, null, null, false);
        HitTest.Reset();
        TextField.Forget();
    }

    internal static bool Handles<T>(SceneObject item) where T : class, IPointerHandler
    {
        if (item is T)
            return true;
        var components = item.Components;
        for (var i = 0; i < components.Count; i++) // asked for everything on the screen: an enumerator each time would add up
            if (components[i] is T && components[i] is { IsActive: true, IsDestroyed: false })
                return true;
        return false;
    }

    /// <summary>Things go away under a pointer that rests, and a field goes or is covered while somebody types.</summary>
    static void LeaveWhatIsGone()
    {
        if (hovered is { ActiveInTree: false })
            Hover(null);
        if (!IsAlive(selected))
            selected = null; // it would keep its closed screen
        if (TextField.Current is { } field && (!field.ActiveInTree || HitTest.IsCovered(field)))
            field.EndEdit();
    }

    static void HoverAnew()
    {
        if (!isHoverStale)
            return;
        isHoverStale = false;
        Hover(Handler<IPointerHover>(HitTest.Top(pointer.Position)));
    }

    static void Handle(InputEvent item)
    {
        switch (item.Kind)
        {
            case InputKind.Move:
                Move(item);
                break;
            case InputKind.Press when item.Key == Key.Mouse0:
                Move(item);
                Press(item);
                break;
            case InputKind.Release when item.Key == Key.Mouse0:
                Move(item);
                press?.End();
                press = null;
                Input.Consume(Key.Escape); // pressed at the same time, it would close what the click has just opened
                break;
            case InputKind.Cancel when item.Key == Key.Mouse0:
                press?.Cancel();
                press = null;
                break;
            case InputKind.Scroll:
                pointer.Wheel = item.Point;
                Scroll(pointer);
                break;
            case InputKind.KeyDown or InputKind.KeyRepeat or InputKind.Type or InputKind.Compose when TextField.Current is { } field:
                field.Take(item);
                break;
            case InputKind.KeyDown or InputKind.KeyRepeat when item.Key == Key.Tab:
                TextField.EditNext(item.Held);
                break;
            case InputKind.KeyDown or InputKind.KeyRepeat:
                Page(item.Key);
                break;
        }
    }

    static void Press(InputEvent item)
    {
        (pointer.PressPosition, pointer.Held) = (item.Point, item.Held);
        var isSlip = SlipGuard.IsSlip(pointer.Target, item.Point);
        if (!isSlip)
        {
            TextField.Current?.LeaveFor(pointer.Target);
            Select(Handler<IPointerDown>(pointer.Target) is Control { Interactable: true } control ? control : null);
        }
        press = new(pointer, isSlip);
        press.Begin();
    }

    static void Move(InputEvent item)
    {
        pointer.Delta = item.Point - pointer.Position;
        pointer.Position = item.Point;
        pointer.Target = HitTest.Top(item.Point);
        Hover(Handler<IPointerHover>(pointer.Target));
        press?.Move();
    }

    /// <summary>The pointer may rest while pages change below it, so its target is looked up.</summary>
    static void Scroll(PointerEvent turn)
    {
        turn.Target = HitTest.Top(turn.Position);
        Send<IPointerScroll>(Handler<IPointerScroll>(turn.Target), handler => handler.OnPointerScroll(turn));
    }

    static float ViewsOf(Key key) => key switch
    {
        Key.PageUp => 1,
        Key.PageDown => -1,
        Key.Home => float.PositiveInfinity,
        Key.End => float.NegativeInfinity,
        _ => 0,
    };

    static void Select(Control? now)
    {
        if (now == selected)
            return;
        if (IsAlive(selected))
            selected.IsSelected = false;
        selected = now;
        now?.IsSelected = true;
    }

    static void Hover(SceneObject? now)
    {
        if (now == hovered)
            return;

        var before = hovered;
        hovered = now;
        Send<IPointerExit>(before, static handler => handler.OnPointerExit(pointer));
        Send<IPointerEnter>(now, static handler => handler.OnPointerEnter(pointer));
    }

    static void Try(Action<InputEvent> handle, InputEvent item)
    {
        try { handle(item); }
        catch (Exception exception) { Log.Error($"Input ({item.Kind})", exception); }
    }

    static void Call<T>(object owner, T handler, Action<T> call)
    {
        try { call(handler); }
        catch (Exception exception) { Log.Error($"{typeof(T).Name} of {owner}", exception); }
    }
}
