using System.Reflection;

namespace Cellora;

/// <summary>The field holds the name of one of a type's public static fields.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class StaticFieldNamesInClass(Type type) : Attribute
{
    public string[] fieldNames { get; set; } =
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Static)
            .OrderBy(item => item.MetadataToken)
            .Select(item => item.Name)];
}
