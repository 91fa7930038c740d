using System.Collections.ObjectModel;

namespace Cellora;

/// <summary>The names of the stores, for other modules.</summary>
static class PlatformConstants
{
    public static ReadOnlyDictionary<StoreType, string> storeLabels => StoreTypeExtensions.storeLabels;

    public static ReadOnlyDictionary<StoreType, string> storeAbbr => StoreTypeExtensions.storeAbbr;
}
