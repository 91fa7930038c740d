namespace Cellora.Services;

/// <summary>A desktop shows nothing for a game that has ended, so its alarms are only logged.</summary>
sealed class AlarmDummy : IAlarmBackend
{
    public void Register(int index, DateTime date, AlarmNotice notice) => R7NLogger.Log("Corvane.Alarm - Register");

    public void Unregister(IEnumerable<Alarm.Entry> entries) => R7NLogger.Log("Corvane.Alarm - Unregister");

    public void AllUnregister(IEnumerable<Alarm.Entry> entries) => R7NLogger.Log("Corvane.Alarm - AllUnregister");
}
