/*
 * Checks the arguments of the Create methods, asserting on a bad one and handing the outcome back
 * so that the caller can return null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Cellora.Ads;

/// <summary>What banners, interstitials and videos check alike before one is made.</summary>
static class AdFactory
{
    /// <summary>
    /// A bad stype ends the check, so key1 is then not reported.
    /// </summary>
    public static bool HasNames([NotNullWhen(true)] string? stype, [NotNullWhen(true)] string? key1, string prefix = "") =>
        Holds(!string.IsNullOrEmpty(stype), $"{prefix}stype is null")
        && Holds(!string.IsNullOrEmpty(key1), $"{prefix}key1 is null");

    /// <summary>
    /// An empty array passes.
    /// </summary>
    public static bool HasPlacements([NotNullWhen(true)] string[]? pID) => Holds(pID != null, "pID is null");

    public static T? Unknown<T>(string network) where T : class
    {
        Assertion.Check(false, $"Fail - UnknownType {network}");
        return null;
    }

    static bool Holds(bool condition, string otherwise)
    {
        Assertion.Check(condition, otherwise);
        return condition;
    }
}
