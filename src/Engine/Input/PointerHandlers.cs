namespace Cellora.Engine;

// What elements and components implement to hear of the pointer. An event goes to the top element under the pointer, or to the
// nearest one above it in the tree that handles this kind; there the element itself and all its active components get it.

/// <summary>Whoever handles some pointer event; its element stops the pointer from reaching what lies below.</summary>
public interface IPointerHandler;

/// <summary>Entering and leaving go to the same element, whichever of the two it handles.</summary>
public interface IPointerHover : IPointerHandler;

public interface IPointerEnter : IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>Also while the button is held.</summary>
public interface IPointerExit : IPointerHover
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Comes to the element that got the down, wherever the pointer is by then, and as soon as a drag takes over.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Down and up on the same element, without a drag in between.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerScroll : IPointerHandler
{
    void OnPointerScroll(PointerEvent pointer);
}

/// <summary>All events of one drag go to the same element, whichever of them it handles.</summary>
public interface IDragHandler : IPointerHandler;

/// <summary>The button went down on something that may be dragged from here on.</summary>
public interface IDragPrepare : IDragHandler
{
    void OnDragPrepare(PointerEvent pointer);
}

public interface IDragBegin : IDragHandler
{
    void OnDragBegin(PointerEvent pointer);
}

public interface IDrag : IDragHandler
{
    void OnDrag(PointerEvent pointer);
}

public interface IDragEnd : IDragHandler
{
    void OnDragEnd(PointerEvent pointer);
}
