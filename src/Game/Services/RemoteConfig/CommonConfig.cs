namespace Cellora.Services;

/// <summary>A record that the server keeps as JSON under one key of the remote settings.</summary>
abstract record CommonConfig
{
    public abstract bool IsUpdateNeeded(string? clientValue);
}
