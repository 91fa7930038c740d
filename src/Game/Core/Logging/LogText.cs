using System.Globalization;

namespace Cellora;

/// <summary>What is logged comes from anybody, and may fail to say what it is.</summary>
static class LogText
{
    /// <summary>The same in every language. Never throws: the rest of the line still has to come through.</summary>
    public static string Of(object? value)
    {
        try { return Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""; }
        catch (Exception failure) { return $"({value!.GetType().Name} without a text: {failure.GetType().Name})"; }
    }

    public static string Join(IEnumerable<object?> values) => string.Join(", ", values.Select(Of));
}
