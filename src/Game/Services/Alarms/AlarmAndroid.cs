/*
 * Passes alarms on to the phone's service and logs how each call went. Alarm picks the numbers and
 * keeps the list of entries; here the date is only turned into text. Both ways of unregistering
 * share one loop and differ in the name under which failures are logged.
 */
using System.Globalization;

namespace Cellora.Services;

/// <summary>Hands alarms to the phone. What it refuses is only logged.</summary>
[Guarded]
sealed class AlarmAndroid(IPhoneNotifications phone) : IAlarmBackend
{
    public void Register(int index, DateTime date, AlarmNotice notice)
    {
        Assertion.Check(!string.IsNullOrEmpty(notice.Title), "AlarmAndroid.Register title instance is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(notice.Message), "AlarmAndroid.Register messgae instance is null or empty");
        // The invariant culture keeps the slashes, colons and digits in the form the service
        // takes, whatever the player's language: 7 pm is written 19:00:00.
        var time = date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        var isScheduled = phone.Schedule(index, time, notice);
        R7NLogger.Log($"AlarmRegister : {Outcome(isScheduled)}  ({notice.Title} - {time})");
    }

    public void Unregister(IEnumerable<Alarm.Entry> entries) => UnregisterEntries(entries, "AlarmUnregister");

    public void AllUnregister(IEnumerable<Alarm.Entry> entries) => UnregisterEntries(entries, "AllUnregister");

    void UnregisterEntries(IEnumerable<Alarm.Entry> entries, string operation)
    {
        var failures = 0;
        foreach (var entry in entries)
        {
            var isCancelled = phone.Cancel(entry.index);
            R7NLogger.Log($"AlarmUnregister : {Outcome(isCancelled)}");
            // A refusal is only counted, so the remaining entries still get their turn.
            failures += isCancelled ? 0 : 1;
        }
        if (failures > 0)
            R7NLogger.Log($"{operation} failCnt : {failures}");
    }

    static string Outcome(bool hasWorked) => hasWorked ? "Success" : "Fail";
}
