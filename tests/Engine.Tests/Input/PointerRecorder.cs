/*
 * Appends its name and the event to a log that the test owns, so recorders that share one list
 * also show the order of events between objects.
 */
namespace Cellora.Engine.Tests;

/// <summary>Writes down what the pointer does to its object.</summary>
sealed class PointerRecorder(string name, List<string> log)
    : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>
    /// Runs after the entry is written, so an action that destroys the object still leaves its
    /// "down" behind.
    /// </summary>
    public Action? WhenDown { get; init; }

    public void OnPointerEnter(PointerEvent pointer) => log.Add($"{name} enter");

    public void OnPointerExit(PointerEvent pointer) => log.Add($"{name} exit");

    public void OnPointerDown(PointerEvent pointer)
    {
        log.Add($"{name} down");
        WhenDown?.Invoke();
    }

    public void OnPointerUp(PointerEvent pointer) => log.Add($"{name} up");

    public void OnPointerClick(PointerEvent pointer) => log.Add($"{name} click");
}
