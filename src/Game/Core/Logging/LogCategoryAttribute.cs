namespace Cellora;

/// <summary>Names the category that a module's lines belong to.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class LogCategoryAttribute(string category) : Attribute
{
    public const string Diagnostics = "com.r7nplatform.diagnostics";

    public string Category => category;
}
