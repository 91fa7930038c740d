namespace Cellora.Analytics;

/// <summary>Fetches the counters' settings from somewhere.</summary>
abstract class ActionEventConfigHelper
{
    public abstract event Action<ActionEventConfigHelper>? OnFetchComplete;

    public abstract ActionEventConfig[] Configs { get; }

    public abstract void Init();
}
