using System.Globalization;

namespace Cellora;

/// <summary>Numbers as the interface writes them, in every country alike.</summary>
static class Digits
{
    static readonly NumberFormatInfo spaced = new() { NumberGroupSeparator = " " };

    /// <summary>"1 240".</summary>
    public static string Group(long number) => number.ToString("N0", spaced);
}
