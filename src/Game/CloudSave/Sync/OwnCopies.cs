using System.Security.Cryptography;
using System.Text;
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>
/// The copies of this device that the server may have by now: the one that both agreed on last, and those sent since without an
/// answer. Each has the stamp under which the server keeps it, and a print that tells whether the device has changed since.
/// </summary>
static class OwnCopies
{
    const string StorageKey = "IMPRINTA_AGREED_COPY";

    public static string LatestStamp => StampOf(Notes[^1]);

    /// <summary>In their order, as the server reads them.</summary>
    public static string AllStamps => string.Join(' ', Notes.Select(StampOf));

    public static int CountUnanswered => Notes.Length - 1;

    /// <summary>A line for each. Where an older game has saved in between, only its stamp is true.</summary>
    static string[] Notes
    {
        get
        {
            var (notes, agreed) = (Preferences.GetText(ServerKeys.Of(StorageKey)), $"{ImprintaHelper.LastUpdatedAt} ");
            return notes.StartsWith(agreed, StringComparison.Ordinal) ? notes.Split('\n') : [agreed];
        }
        set => Preferences.Set(ServerKeys.Of(StorageKey), string.Join('\n', value));
    }

    public static bool Contains(string? stamp) => Notes.Any(note => StampOf(note) == stamp);

    /// <summary>Nothing was sent after that stamp, and the device still has what it had then.</summary>
    public static bool IsLatest(string? stamp, Dictionary<string, string> copy) => Notes[^1] == Note(stamp, copy);

    /// <summary>
    /// For one that is about to be sent. This goes to the disk a frame later, and so not before the progress that it stands for:
    /// the screen that has told of a win saves it in this one.
    /// </summary>
    /// <returns>Its stamp.</returns>
    public static string Add(Dictionary<string, string> copy)
    {
        var stamp = RandomNumberGenerator.GetHexString(32, lowercase: true);
        Notes = [.. Notes, Note(stamp, copy)];
        Frames.Post(Preferences.Save);
        return stamp;
    }

    /// <summary>The server has this one, and takes none from before that comes late.</summary>
    public static void Agree(string stamp, Dictionary<string, string> copy) => Preferences.InOneSave(() =>
    {
        ImprintaHelper.LastUpdatedAt = stamp;
        Notes = [Note(stamp, copy)];
    });

    static string StampOf(string note) => note[..note.LastIndexOf(' ')];

    static string Note(string? stamp, Dictionary<string, string> copy) => $"{stamp} {PrintOf(copy)}";

    static string PrintOf(Dictionary<string, string> copy) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(
        string.Join('\n', copy.OrderBy(static entry => entry.Key, StringComparer.Ordinal)))), 0, 8);
}
