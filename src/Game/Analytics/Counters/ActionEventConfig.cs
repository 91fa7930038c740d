namespace Cellora.Analytics;

/// <summary>Says from afar at which value of its related counter a one-shot event is sent.</summary>
sealed class ActionEventConfig
{
    public string key = "";
    public int cv30BoundaryValue;
}
