using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Cellora.Engine;

/// <summary>
/// The preferences on disk, through all that can happen to them. What is readable is read; a damaged file is kept, never
/// overwritten; a file that takes nothing now is tried again at every save.
/// </summary>
sealed class PreferenceFile(string folder, Action<PreferenceTrouble> tell) : IDisposable
{
    const string FileName = "preferences.db";
    const string SpareName = "preferences-spare.db";

    static readonly string[] parts = ["", "-wal", "-shm"];

    string path = Path.Combine(folder, FileName);
    PreferenceTable? table;

    /// <summary>A fresh file has yet to take its place.</summary>
    bool isDamaged;

    /// <summary>The game began without what the file holds, and must not write its beginner's values over that.</summary>
    bool isUnread;

    /// <summary>Another file lies in its place, and the next start will find that one.</summary>
    bool isReplaced;

    /// <summary>
    /// Nothing is left of it, though the game has run here. The database would take it for a new one, and throw the journal away. A
    /// first start that was killed leaves such a file too, but alone.
    /// </summary>
    bool IsCutToNothing => new FileInfo(path) is { Exists: true, Length: 0 }
        && Directory.EnumerateFileSystemEntries(folder).Select(Path.GetFileName).Any(static name =>
            name is not (HeldFolder.FileName or CodeProfile.FileName) && !name!.StartsWith(FileName, StringComparison.Ordinal));

    /// <summary>The last attempt to open or to save failed.</summary>
    public bool IsFailing { get; private set; }

    /// <summary>
    /// What else lies in the folder: files that were put aside as damaged, half written ones, and that of a run which found its own
    /// locked.
    /// </summary>
    public string[] OtherCopies => Directory.Exists(folder)
        ? [.. Directory.GetFiles(folder, FileName + '*').Concat(Directory.GetFiles(folder, SpareName + '*'))
            .Except(parts.Select(part => path + part))]
        : [];

    /// <summary>Fills in what the folder remembers.</summary>
    public void Read(Dictionary<string, object> values)
    {
        try
        {
            if (IsCutToNothing)
                throw new InvalidDataException("Nothing is left of the file.");
            Table().Read(values);
        }
        catch (SqliteException exception) when (IsLocked(exception) && Path.GetFileName(path) == FileName)
        {
            Log.Error($"Another program locks the preferences {path}: this run uses {SpareName} beside them.");
            tell(PreferenceTrouble.Locked);
            Dispose();
            path = Path.Combine(folder, SpareName);
            Read(values);
        }
        catch (Exception exception)
        {
            Dispose();
            Salvage(values, exception);
        }
    }

    /// <summary>Stores the changed keys together. False when that has to wait for the next save.</summary>
    public bool Write(Dictionary<string, object> values, HashSet<string> changed)
    {
        if (isUnread || (isReplaced && table is null)) // once ours is closed, single values would mix with the other file's
            return false;
        try
        {
            if (isDamaged)
                Replace(values);
            else
                Table().Store(values, changed);
            LookForReplacement(values);
            return !(IsFailing = false);
        }
        catch (Exception exception) when (!isDamaged && IsDamage(exception))
        {
            isDamaged = true; // while the game ran: all values are in memory, so nothing is lost
            return Write(values, changed);
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    /// <summary>Waits for the disk. False when a power cut could still take what was stored.</summary>
    public bool Settle()
    {
        try
        {
            return !isDamaged && !isReplaced && Table().Settle();
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    public void Dispose()
    {
        table?.Dispose();
        table = null;
    }

    PreferenceTable Table()
    {
        if (table is not null)
            return table;
        Directory.CreateDirectory(folder);
        var isNew = new FileInfo(path) is not { Exists: true, Length: > 0 };
        try
        {
            return table = new(path);
        }
        catch (SqliteException exception) when (isNew && !IsLocked(exception))
        {
            File.Delete(path); // on a full disk it stays empty, and the next start would take it for one that was cut to nothing
            throw;
        }
    }

    void Salvage(Dictionary<string, object> values, Exception reason)
    {
        values.Clear();
        try
        {
            PreferenceSalvage.Read(path, values);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences {path} cannot be read, this run forgets its own: {exception.Message}");
            isUnread = true;
            tell(PreferenceTrouble.Unreadable);
            return;
        }

        isDamaged = IsDamage(reason);
        if (!isDamaged)
        {
            Fail(reason);
            return;
        }
        tell(PreferenceTrouble.Damaged);
        Write(values, []);
    }

    /// <summary>The damaged file steps aside only when the fresh one is whole: on a full disk it is all that there is.</summary>
    void Replace(Dictionary<string, object> values)
    {
        Dispose();
        var fresh = path + ".new";
        Array.ForEach(parts, part => File.Delete(fresh + part));
        using (var filled = new PreferenceTable(fresh))
            filled.Store(values, values.Keys);

        var kept = $"{path}.damaged-{Clock.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture)}";
        Move(path, kept);
        Move(fresh, path);
        isDamaged = false;
        Log.Error($"The preferences were damaged. They are kept as {kept}; {values.Count} values were carried over.");
    }

    /// <summary>
    /// A cloud drive may put another file in its place while the game runs. We go on saving, since nothing better is left, but
    /// the player has to know, and no store may take a purchase for kept.
    /// </summary>
    void LookForReplacement(Dictionary<string, object> values)
    {
        var wasReplaced = isReplaced;
        isReplaced = table is { HasMoved: true } && !WillBeFound(values);
        if (!isReplaced || wasReplaced)
            return;
        Log.Error($"Another program has replaced the preferences {path} while the game was using them.");
        tell(PreferenceTrouble.Replaced);
    }

    /// <summary>Some network drives give a file a new number now and then, so we read what lies there before we alarm anybody.</summary>
    bool WillBeFound(Dictionary<string, object> values)
    {
        try
        {
            table!.EmptyJournal();
            var found = new Dictionary<string, object>();
            PreferenceSalvage.Read(path, found);
            return found.Count == values.Count && values.All(entry => entry.Value.Equals(found.GetValueOrDefault(entry.Key)));
        }
        catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    void Fail(Exception exception)
    {
        Dispose(); // a file that was opened while it was read-only would stay so
        if (!IsFailing)
            Log.Error($"The preferences {path} cannot be saved now, the next save tries again: {exception.Message}");
        IsFailing = true;
        tell(PreferenceTrouble.CannotSave);
    }

    static void Move(string from, string to)
    {
        foreach (var part in parts)
            if (File.Exists(from + part))
                File.Move(from + part, to + part);
    }

    static bool IsLocked(SqliteException exception) => exception.SqliteErrorCode is 5 or 6;

    /// <summary>Not a database, a broken one, or one with other tables.</summary>
    static bool IsDamage(Exception exception) =>
        exception is InvalidDataException or SqliteException { SqliteErrorCode: 1 or 11 or 26 };
}
