namespace Cellora;

/// <summary>For pages that follow the finger beside the board.</summary>
sealed class InputManager : PointerManager<InputManager>;
