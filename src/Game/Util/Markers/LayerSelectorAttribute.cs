namespace Cellora;

/// <summary>The number is one of the <see cref="Layers"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class LayerSelectorAttribute : Attribute;
