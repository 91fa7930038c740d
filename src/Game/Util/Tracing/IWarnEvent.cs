namespace Cellora;

/// <summary>Hears of tasks that held up the game for longer than a threshold.</summary>
interface IWarnEvent
{
    void OnWarn(string name, int milliseconds);
}
