namespace Cellora;

/// <summary>For the board: its listeners pick up, move and drop the blocks.</summary>
sealed class InputManagerWithStylusPen : PointerManager<InputManagerWithStylusPen>;
