/*
 * Appends one line per callback to a list owned by the test, which can then compare the order of
 * the calls and the deltas of begin and drag.
 */
namespace Cellora.Engine.Tests;

/// <summary>Writes down how its object is dragged.</summary>
sealed class DragRecorder(List<string> log) : Component, IDragPrepare, IDragBegin, IDrag, IDragEnd
{
    public void OnDragPrepare(PointerEvent pointer) => log.Add("prepare");

    public void OnDragBegin(PointerEvent pointer) => log.Add($"begin {pointer.Delta.X} {pointer.Delta.Y}");

    public void OnDrag(PointerEvent pointer) => log.Add($"drag {pointer.Delta.X} {pointer.Delta.Y}");

    public void OnDragEnd(PointerEvent pointer) => log.Add("end");
}
