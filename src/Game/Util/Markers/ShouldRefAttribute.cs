namespace Cellora;

/// <summary>A scene has to fill the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class ShouldRefAttribute : Attribute;
