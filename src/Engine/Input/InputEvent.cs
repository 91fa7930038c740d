using System.Numerics;

namespace Cellora.Engine;

/// <summary>One thing that the player did. <see cref="Point"/> is where the pointer was, or how far the wheel turned.</summary>
readonly record struct InputEvent(
    InputKind Kind, Vector2 Point = default, Key Key = Key.None, string Text = "", Modifiers Held = Modifiers.None);
