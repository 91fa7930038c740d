namespace Cellora;

/// <summary>A scene may leave the field empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class CanNullAttribute : Attribute;
