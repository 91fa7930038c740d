namespace Cellora;

/// <summary>
/// Names the writer while a record is being stored, so that a game that was stopped in between can tell who it was.
/// </summary>
static class SaveMarker
{
    public const string Key = "save_assert_key";

    /// <summary>Reports a write that never came to its end.</summary>
    public static void Check() => Debugger.Assert(!Preferences.Has(Key), Preferences.GetText(Key));

    /// <summary>Changes the entry's record and stores it on the disk.</summary>
    public static void SaveMarked<T>(this ContextHolder<T> entry, string writer, Action<T> change) where T : class, new() =>
        Around(writer, () =>
        {
            change(entry.record);
            entry.SaveContext();
        });

    public static void Around(string writer, Action write)
    {
        Check();
        Preferences.Set(Key, writer);
        Preferences.Save();
        write();
        Preferences.Delete(Key);
        Preferences.Save();
    }
}
