using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Cellora.Engine;

/// <summary>
/// What the game remembers between its runs: whole numbers, floats and texts by key. A write is seen at once and survives the
/// process from the next <see cref="Save"/> on; pausing and quitting save too. May be used from any thread.
/// </summary>
public static class Preferences
{
    /// <summary>Seconds between two attempts while the file takes nothing.</summary>
    const float RetrySeconds = 5;

    /// <summary>Seconds between an answer and the next word about the same trouble: a game may stay open for days.</summary>
    const float ReminderSeconds = 3600;

    static readonly Lock gate = new();
    static readonly ConcurrentQueue<PreferenceTrouble> untold = [];
    static readonly Dictionary<PreferenceTrouble, double> nextReminder = [];
    static readonly HashSet<string> unsaved = [];
    static Dictionary<string, object>? values; // read from the file at the first use
    static PreferenceFile? file;
    static string? folder;
    static bool inMemory;
    static bool isSavingHeld;
    static double nextRetry;
    static bool isAsking;

    /// <summary>The disk has just taken a save, and holds all that a game stopped now would leave. Tests stop it here.</summary>
    public static event Action? Stored;

    /// <summary>The disk now holds all that a power cut would leave. Tests cut the power later.</summary>
    public static event Action? Settled;

    /// <summary>Something that was written would not survive the process. Right after a save that means that it failed.</summary>
    public static bool HasUnsaved
    {
        get
        {
            lock (gate)
                return !inMemory && unsaved.Count > 0;
        }
    }

    /// <summary>Files with older values, such as a damaged one that was kept. <see cref="DeleteAll"/> leaves them alone.</summary>
    public static string[] OtherCopies
    {
        get
        {
            lock (gate)
            {
                _ = Values; // opens the file
                return file?.OtherCopies ?? [];
            }
        }
    }

    public static int GetInt(string key, int fallback = 0) => Find(key) is int number ? number : fallback;

    public static float GetFloat(string key, float fallback = 0) => Find(key) is float number ? number : fallback;

    [return: NotNullIfNotNull(nameof(fallback))]
    public static string? GetText(string key, string? fallback = "") => Find(key) as string ?? fallback;

    public static bool Has(string key) => Find(key) != null;

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key)
    {
        lock (gate)
            if (Values.Remove(key))
                unsaved.Add(key);
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            unsaved.UnionWith(Values.Keys);
            Values.Clear();
        }
    }

    /// <summary>Cheap enough to call after every change that must not be lost: what is written here survives a killed process.</summary>
    public static void Save()
    {
        lock (gate)
        {
            if (isSavingHeld || unsaved.Count == 0 || file == null || !file.Write(Values, unsaved))
                return;
            unsaved.Clear();
            Stored?.Invoke();
        }
    }

    /// <summary>
    /// Saves and waits for the disk, which takes milliseconds. True says that not even a power cut takes what was written: only then
    /// may a store or server forget what the player has from it.
    /// </summary>
    public static bool SaveForGood()
    {
        lock (gate)
        {
            Save();
            if (HasUnsaved || file?.Settle() == false)
                return false;
            Settled?.Invoke();
            return true;
        }
    }

    /// <summary>Saves what the action writes in one piece, however often it saves on the way. Other threads wait meanwhile.</summary>
    public static void InOneSave(Action write)
    {
        lock (gate)
        {
            var wasHeld = isSavingHeld;
            isSavingHeld = true;
            try
            {
                write();
            }
            finally
            {
                isSavingHeld = wasHeld;
                Save();
            }
        }
    }

    /// <summary>As <see cref="InOneSave"/>, but when the action answers false or throws, all its writes are taken back.</summary>
    public static bool AllOrNothing(Func<bool> write)
    {
        var succeeded = false;
        InOneSave(() =>
        {
            var before = new Dictionary<string, object>(Values);
            try
            {
                succeeded = write();
            }
            finally
            {
                values = succeeded ? values : before;
            }
        });
        return succeeded;
    }

    /// <summary>Goes on with the preferences of another folder. Without this call they live in <see cref="Device.DataFolder"/>.</summary>
    public static void UseFolder(string path) => Restart(path, false);

    /// <summary>Starts empty and writes no file: tests begin like this.</summary>
    public static void UseMemory() => Restart(null, true);

    /// <summary>Reads the file on another thread: opening a database takes as long as a few frames.</summary>
    internal static void LoadAhead()
    {
        if (!inMemory)
            Task.Run(static () => Has("")).Forget();
    }

    /// <summary>
    /// Once a frame: tells the player what went wrong, and catches up on failed saves. A player who is still being asked whether to lose
    /// their progress wanted to leave: as soon as it is saved, the game closes.
    /// </summary>
    internal static void Watch()
    {
        while (untold.TryDequeue(out var trouble))
            Show(trouble).Forget();
        if (file is { IsFailing: true } && Clock.UnscaledTime >= nextRetry)
        {
            nextRetry = Clock.UnscaledTime + RetrySeconds;
            Save();
        }
        if (isAsking && file is { IsFailing: false })
            App.Quit();
    }

    /// <summary>
    /// True when closing the game now would lose progress: the player is asked then, and not twice. Behind another alert nobody would
    /// see the question, so the game closes.
    /// </summary>
    internal static bool AskBeforeClosing()
    {
        Save();
        if (file is not { IsFailing: true } || !HasUnsaved)
            return false;
        if (!Alerts.IsOpen)
            AskToClose().Forget();
        return isAsking;
    }

    /// <summary>
    /// Saves and lets go of the file. Only that moves the database's journal into it, so that a copy of the one file is whole.
    /// A later save opens it again.
    /// </summary>
    public static void Close()
    {
        lock (gate)
        {
            Save();
            file?.Dispose();
        }
    }

    internal static void Reset()
    {
        (Stored, Settled) = (null, null);
        UseMemory();
    }

    static Dictionary<string, object> Values => values ??= Load();

    static Dictionary<string, object> Load()
    {
        var loaded = new Dictionary<string, object>();
        if (!inMemory)
            (file = new(folder ?? Device.DataFolder, Tell)).Read(loaded);
        return loaded;
    }

    static void Tell(PreferenceTrouble trouble)
    {
        if (Clock.UnscaledTime < nextReminder.GetValueOrDefault(trouble))
            return;
        nextReminder[trouble] = double.PositiveInfinity;
        untold.Enqueue(trouble);
    }

    /// <summary>The hour begins with the answer: whoever comes back after a night finds one alert, not ten.</summary>
    static async Task<int> Show(PreferenceTrouble trouble, params string[] buttons)
    {
        var answer = await Alerts.Show(trouble.Title, trouble.Text, buttons);
        lock (gate)
            nextReminder[trouble] = Clock.UnscaledTime + ReminderSeconds;
        return answer;
    }

    static async Task AskToClose()
    {
        isAsking = true;
        lock (gate)
            nextReminder[PreferenceTrouble.CannotSave] = double.PositiveInfinity; // the question says it
        untold.Clear();
        if (await Show(PreferenceTrouble.CannotSave, "Quit", "Play on") == 0)
            App.Quit();
        isAsking = false;
    }

    static object? Find(string key)
    {
        lock (gate)
            return Values.GetValueOrDefault(key);
    }

    static void Put(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        lock (gate)
        {
            Values[key] = value;
            unsaved.Add(key);
        }
    }

    static void Restart(string? path, bool memory)
    {
        lock (gate)
        {
            file?.Dispose();
            unsaved.Clear();
            untold.Clear();
            nextReminder.Clear();
            (file, values, folder, inMemory, nextRetry, isSavingHeld, isAsking) = (null, null, path, memory, 0, false, false);
        }
    }
}
