using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>
/// Prints of the copies that the server should have got since its latest answer. If it has one of them, only the answer was
/// lost: all that is there was on this device.
/// </summary>
static class UnansweredCopies
{
    const string StorageKey = "IMPRINTA_UNANSWERED";

    static string Prints => Preferences.GetText(ServerKeys.Of(StorageKey));

    /// <summary>
    /// Goes to the disk a frame later, and so not before the progress that it stands for: whoever has won that saves it in this one.
    /// </summary>
    public static void Add(Dictionary<string, string> copy)
    {
        var (prints, print) = (Prints, CopyPrint.Of(copy));
        if (prints.Contains(print, StringComparison.Ordinal))
            return;
        Preferences.Set(ServerKeys.Of(StorageKey), prints + print);
        Frames.Post(Preferences.Save);
    }

    public static bool Contains(Dictionary<string, string> copy) => Prints.Contains(CopyPrint.Of(copy), StringComparison.Ordinal);

    public static void Clear() => Preferences.Delete(ServerKeys.Of(StorageKey));
}
