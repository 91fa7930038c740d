/*
 * Loads or stores the records of all catalogue entries in one pass.
 */
namespace Cellora;

/// <summary>All entries of the catalogue that have a record.</summary>
[Guarded]
static class ContextPool
{
    public static IEnumerable<ContextHolder> list => DataContainer.Data.Entries;

    /// <summary>
    /// Changes that were not saved are lost.
    /// </summary>
    public static void LoadAllContext()
    {
        Log.Info("LoadAllContext");
        foreach (var entry in list)
            entry.LoadContext();
    }

    /// <summary>
    /// Lasts only once Preferences.Save has run; records never read are passed over.
    /// </summary>
    public static void SaveAllContext()
    {
        Log.Info("SaveAllContext");
        foreach (var entry in list)
            entry.SaveContext();
    }
}
