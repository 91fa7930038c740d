namespace Cellora;

/// <summary>For the board: its listeners pick up, move and drop the blocks.</summary>
public sealed class InputManagerWithStylusPen : PointerManager<InputManagerWithStylusPen>;
