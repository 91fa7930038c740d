/*
 * Translates between StoreType and two sets of names, in both directions. The tables are built
 * once, when the class is first used; a store is looked up by key, a name by a search through the
 * values that ignores case.
 */
using System.Collections.ObjectModel;

namespace Cellora;

/// <summary>The stores' names in resources and on servers.</summary>
[Guarded(GuardFamily.Platform)]
static class StoreTypeExtensions
{
    /// <summary>
    /// Position decides: "amazon" is at index 3 because AmazonStore is 3. A store added to the enum
    /// needs its name at the same place in both lists, or Table reads past the end and the class
    /// can't initialize.
    /// </summary>
    public static readonly ReadOnlyDictionary<StoreType, string> storeLabels =
        Table("none", "ios", "android", "amazon", "macosx", "windows", "windowsstandalone", "linux");
    public static readonly ReadOnlyDictionary<StoreType, string> storeAbbr =
        Table("none", "ap", "go", "am", "ma", "ms", "windowsstandalone", "linux");

    public static string ToLabel(this StoreType store) => storeLabels.GetValueOrDefault(store, "");

    public static string ToAbbr(this StoreType store) => storeAbbr.GetValueOrDefault(store, "");

    public static StoreType FromLabel(string argLabel) => Find(storeLabels, argLabel, "StoreLabel");

    public static StoreType FromAbbr(string argAbbr) => Find(storeAbbr, argAbbr, "StoreAbbr");

    /// <summary>From the names in the order of <see cref="StoreType"/>.</summary>
    static ReadOnlyDictionary<StoreType, string> Table(params string[] names) =>
        Enum.GetValues<StoreType>().ToDictionary(static store => store, store => names[(int)store]).AsReadOnly();

    static StoreType Find(ReadOnlyDictionary<StoreType, string> names, string name, string kind)
    {
        var store = names.FirstOrDefault(known => known.Value.Equals(name, StringComparison.OrdinalIgnoreCase));
        // Without a match the pair is empty: its key is None, as for a real "none", and only the
        // null value tells them apart.
        Assertion.Check(
            store.Value != null, $"Unknown {kind}: {name}. It may perform actions that are not appropriate for the current store");
        return store.Key;
    }
}
