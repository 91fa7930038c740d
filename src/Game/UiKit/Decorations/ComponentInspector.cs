namespace Cellora;

/// <summary>Marks what a developer wants to look at. It does nothing in the game.</summary>
sealed class ComponentInspector;
