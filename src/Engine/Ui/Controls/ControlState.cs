/*
 * Names the states that a control's looks follow.
 */
namespace Cellora.Engine;

/// <summary>
/// Disabled outranks the others; Pressed holds only while the pointer is over the control.
/// </summary>
public enum ControlState { Normal, Hovered, Pressed, Disabled }
