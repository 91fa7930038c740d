namespace Cellora.Services;

/// <summary>Whoever lets alarms go off. It knows them by their numbers.</summary>
interface IAlarmBackend
{
    void Register(int index, DateTime date, AlarmNotice notice);

    void Unregister(IEnumerable<Alarm.Entry> entries);

    void AllUnregister(IEnumerable<Alarm.Entry> entries);
}
