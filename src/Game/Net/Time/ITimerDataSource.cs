namespace Cellora.Net;

/// <summary>Keeps the countdowns, by the number of their <see cref="TimerType"/>.</summary>
interface ITimerDataSource
{
    bool GetTimer(int key, out DateTime start, out DateTime end);

    void SaveTimer(int key, DateTime start, DateTime end);

    void ClearTimer(int key);
}
