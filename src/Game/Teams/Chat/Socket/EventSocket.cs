using System.Reflection;

namespace Cellora.Teams;

/// <summary>The named events of one namespace of a Socket.IO connection.</summary>
sealed class EventSocket(SocketManager manager, string name = EventSocket.Root)
{
    public const string Root = "/";

    readonly Dictionary<string, Delegate[]> subscriptions = [];

    public SocketManager Manager { get; } = manager;

    public string Namespace { get; } = name;

    /// <param name="callback">The arguments are read as an event's first callback takes them. Missing ones are empty.</param>
    public void On(string eventName, Delegate callback) =>
        subscriptions[eventName] = [.. subscriptions.GetValueOrDefault(eventName, []), callback];

    /// <returns>Whether the connection has taken it. That says nothing of the server.</returns>
    public bool Emit(string eventName, params object?[] args) =>
        Manager.Send(Manager.Parser.CreateOutgoing(this, SocketIOEventType.Event, IncomingPacket.NoId, eventName, args));

    public Type[] ParameterTypesOf(string? eventName) => CallbacksOf(eventName) is [var first, ..]
        ? [.. first.Method.GetParameters().Select(static each => each.ParameterType)]
        : [];

    public void Deliver(IncomingPacket packet) => Deliver(packet.EventName, packet.DecodedArgs ?? [packet.DecodedArg]);

    public void Deliver(string? eventName, params object?[] args)
    {
        foreach (var callback in CallbacksOf(eventName))
            Call(callback, args);
    }

    Delegate[] CallbacksOf(string? eventName) => subscriptions.GetValueOrDefault(eventName ?? "", []);

    [Guarded]
    static void Call(Delegate callback, object?[] args)
    {
        Array.Resize(ref args, callback.Method.GetParameters().Length);
        callback.Method.Invoke(callback.Target, BindingFlags.DoNotWrapExceptions, null, args, null);
    }
}
