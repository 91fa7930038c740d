using System.Text.Json;

namespace Cellora.Services;

/// <summary>
/// Reminders by key. The system knows each by a small number and keeps it beyond the end of the game, so the numbers are stored:
/// a later run needs them to cancel it.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class Alarm
{
    const string RegistryKey = "Alarm";
    const string PREFIX = "Jx_ALARM_";

    static List<Entry>? entries;

    static Alarm() => App.Resetting += () => entries = null;

    public static int AlarmCount => Entries.Count;

    static List<Entry> Entries => entries ??= Init();

    static IAlarmBackend Backend => IPhoneNotifications.Current is { } phone ? new AlarmAndroid(phone) : new AlarmDummy();

    /// <summary>At a local time. One that has passed schedules nothing.</summary>
    public static void Register(string key, string title, string message, DateTime alarmTime,
        bool isSoundEnabled = true, bool bigText = false, string? pictureName = null, string? background = null)
    {
        Check(key, title, message);
        if (alarmTime > Clock.Now)
            RegisterInternal(key, alarmTime, new(title, message, isSoundEnabled, bigText, pictureName, background));
    }

    /// <summary>So many hours from now. Like the other form it replaces an alarm of the same key.</summary>
    public static void Register(string key, string title, string message, double intervalHours,
        bool isSoundEnabled = true, bool bigText = false, string? pictureName = null, string? background = null)
    {
        Check(key, title, message);
        RegisterInternal(key, Clock.Now.AddHours(intervalHours),
            new(title, message, isSoundEnabled, bigText, pictureName, background));
    }

    public static void Unregister(string key)
    {
        if (!Preferences.Has(PREFIX + key))
            return;

        var index = Preferences.GetInt(PREFIX + key);
        R7NLogger.Log($"Alarm.Unregister index:{index}");
        Backend.Unregister(Entries.FindAll(entry => entry.index == index));
        Entries.RemoveAll(entry => entry.index == index);
        Preferences.Delete(PREFIX + key);
        Store();
        Preferences.Save();
    }

    public static void AllUnregister()
    {
        R7NLogger.Log("Alarm.AllUnregister");
        Backend.AllUnregister(Entries);
        foreach (var entry in Entries)
            Preferences.Delete(PREFIX + entry.key);
        Entries.Clear();
        Store();
    }

    static void RegisterInternal(string key, DateTime date, AlarmNotice notice)
    {
        Unregister(key);
        Entries.Sort((first, second) => first.index.CompareTo(second.index));
        var index = Enumerable.Range(0, Entries.Count + 1).Except(Entries.Select(entry => entry.index)).First();
        R7NLogger.Log($"Alarm.Register index : {index} title:{notice.Title} message:{notice.Message} date:{date}"
            + $" isSoundEnabled:{notice.IsSoundEnabled} bigText:{notice.BigText} pictureName:{notice.PictureName}");

        Entries.Add(new(key, index, notice.Title, notice.Message));
        Backend.Register(index, date, notice);
        Preferences.Set(PREFIX + key, index);
        Store();
        Preferences.Save();
    }

    /// <summary>A stored text that can't be read counts as empty; the next change replaces it.</summary>
    static List<Entry> Init()
    {
        R7NLogger.Log("Alarm static initializer called");
        NotificationHelper.Init();
        var stored = Preferences.GetText(RegistryKey);
        try
        {
            return stored != "[]" && JsonValidator.Validate(stored) ? [.. Json.Read<Entry?[]>(stored!)!.OfType<Entry>()] : [];
        }
        catch (JsonException exception)
        {
            R7NLogger.LogError(exception);
            return [];
        }
    }

    static void Store() => Preferences.Set(RegistryKey, Entries is [] ? "[]" : Json.Write(Entries));

    static void Check(string key, string title, string message)
    {
        Assertion.Check(!string.IsNullOrEmpty(key), "Alarm.Register key instance is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(title), "Alarm.Register title instance is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(message), "Alarm.Resgister message instance is null or empty");
    }

    /// <summary>Stored under these names.</summary>
    public sealed record Entry(string key, int index, string title = "", string msg = "");
}
