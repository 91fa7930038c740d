namespace Cellora;

/// <summary>A mark for the object through which a page takes its input. It gates nothing by itself.</summary>
sealed class MirrinInputGate : Component;
