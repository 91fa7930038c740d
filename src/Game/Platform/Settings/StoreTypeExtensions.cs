namespace Cellora;

/// <summary>The stores' names in resources and on servers.</summary>
[Guarded(GuardFamily.Platform)]
static class StoreTypeExtensions
{
    // In the order of StoreType.
    static readonly string[] storeLabels =
        ["none", "ios", "android", "amazon", "macosx", "windows", "windowsstandalone", "linux"];
    static readonly string[] storeAbbr = ["none", "ap", "go", "am", "ma", "ms", "windowsstandalone", "linux"];

    public static string ToLabel(this StoreType store) => storeLabels.ElementAtOrDefault((int)store) ?? "";

    public static string ToAbbr(this StoreType store) => storeAbbr.ElementAtOrDefault((int)store) ?? "";

    public static StoreType FromLabel(string argLabel) => Find(storeLabels, argLabel, "StoreLabel");

    public static StoreType FromAbbr(string argAbbr) => Find(storeAbbr, argAbbr, "StoreAbbr");

    static StoreType Find(string[] names, string name, string kind)
    {
        var index = Array.FindIndex(names, known => known.Equals(name, StringComparison.OrdinalIgnoreCase));
        Assertion.Check(
            index >= 0, $"Unknown {kind}: {name}. It may perform actions that are not appropriate for the current store");
        return (StoreType)Math.Max(index, 0);
    }
}
