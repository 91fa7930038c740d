namespace Cellora;

/// <summary>Decides whether log lines may leave the device.</summary>
interface IDebuggerInitializer
{
    /// <summary>True while nothing may be handed to the listeners of allowed lines.</summary>
    bool IsDebuggerBlocked();
}
