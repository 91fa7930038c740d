using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>Reports arguments that were forgotten. The operation goes on with what it has.</summary>
static class Missing
{
    public static void Check(
        string? text,
        string type,
        [CallerMemberName] string operation = "",
        [CallerArgumentExpression(nameof(text))] string argument = "") =>
        Assertion.Check(!string.IsNullOrEmpty(text), $"{type}.{operation} {argument} instance is null or empty");
}
