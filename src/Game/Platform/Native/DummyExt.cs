namespace Cellora;

/// <summary>For a system that offers the game nothing.</summary>
sealed class DummyExt : NativeInterfaceBase;
