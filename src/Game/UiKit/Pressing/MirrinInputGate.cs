namespace Cellora;

/// <summary>Marks the object through which a page takes its input.</summary>
sealed class MirrinInputGate : Component;
