namespace Cellora.Server;

sealed record ServerOptions
{
    /// <summary>Keeps the database. Without a folder it lives in memory.</summary>
    public string? Folder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>In real time, whatever the clock above says. An answer may take as long again.</summary>
    public TimeSpan ChatPingInterval { get; init; } = TimeSpan.FromSeconds(25);

    /// <summary>So long a caller may take over the next piece of an answer. Games give up on a silent server as soon.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>Hears of the server's own failures, on any thread. What callers do wrong is only answered.</summary>
    public Action<string> Complain { get; init; } = static text => Console.Error.WriteLine(text);
}
