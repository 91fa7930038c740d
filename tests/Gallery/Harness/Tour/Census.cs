using System.Net.Sockets;
using System.Net.WebSockets;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Cellora.Gallery;

/// <summary>
/// Counts all that the static fields of game and engine hold on to, however far away, and so all that a collection leaves
/// of them. Each object is booked to the first field from which it was reached: a leak has an address.
/// </summary>
sealed class Census
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What grows when something leaks.</summary>
    static readonly Dictionary<string, Func<object, bool>> kinds = new()
    {
        ["living objects and components"] = static thing => IsOfScene(thing) && IsAlive(thing),
        ["destroyed ones that are still held"] = static thing => IsOfScene(thing) && !IsAlive(thing),
        ["listeners and other delegates"] = static thing => thing is Delegate,
        ["endless tweens and routines"] = static thing => thing is Tween { IsEndless: true } or Routine,
        ["waiting tasks"] = static thing => thing is Task { IsCompleted: false },
    };

    static readonly Dictionary<Type, FieldInfo[]> leads = [];

    readonly Dictionary<object, FieldInfo> holders = new(ReferenceEqualityComparer.Instance);
    readonly Queue<(object Thing, FieldInfo Holder)> waiting = [];

    public Census()
    {
        FieldInfo[] fields = [.. StaticFields()];
        foreach (var field in fields)
            field.GetValue(null); // runs its class's constructor, which may add a listener to another
        foreach (var field in fields)
            Meet(field.GetValue(null), field);
        while (waiting.TryDequeue(out var next))
            foreach (var part in PartsOf(next.Thing))
                Meet(part, next.Holder);
    }

    public static IEnumerable<string> Kinds => kinds.Keys;

    public Dictionary<string, int> Counts => kinds.ToDictionary(static kind => kind.Key, kind => holders.Keys.Count(kind.Value));

    /// <summary>How many of each kind each field holds. Unlike the census, this keeps nothing alive.</summary>
    public Dictionary<string, int> Holdings => kinds
        .SelectMany(kind => holders.Where(held => kind.Value(held.Key)).Select(held => $"{kind.Key} in {NameOf(held.Value)}"))
        .CountBy(static place => place).ToDictionary();

    /// <summary>For a message: where there is more than there was.</summary>
    public string GrowthSince(Dictionary<string, int> holdings) => string.Join('\n',
        from now in Holdings
        let more = now.Value - holdings.GetValueOrDefault(now.Key)
        where more > 0
        select $"{more} more {now.Key}");

    /// <summary>Nothing for what a collection would take.</summary>
    public string? HolderOf(object thing) => holders.TryGetValue(thing, out var holder) ? NameOf(holder) : null;

    static string NameOf(FieldInfo holder) => $"{holder.DeclaringType}.{holder.Name}";

    static bool IsOfScene(object thing) => thing is SceneObject or Component;

    /// <summary>A generic base class has its own for each heir. The compiler's only keep each lambda once.</summary>
    static IEnumerable<FieldInfo> StaticFields() => new[] { typeof(App), typeof(CelloraGame) }
        .SelectMany(static type => type.Assembly.GetTypes()).SelectMany(Lineage).Distinct()
        .Where(static type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
        .Where(static type => type.Namespace?.StartsWith(nameof(Cellora), StringComparison.Ordinal) == true)
        .SelectMany(static type => type.GetFields(Own | BindingFlags.Static))
        .Where(static field => !field.IsLiteral && MayLead(field.FieldType));

    static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type;
    }

    static bool MayLead(Type type) => !(type.IsPrimitive || type.IsEnum || type.IsPointer || type.IsFunctionPointer)
        && (!type.IsValueType || LeadsOf(type).Length > 0);

    static FieldInfo[] LeadsOf(Type type) => leads.GetValueOrDefault(type) ?? (leads[type] =
    [
        .. Lineage(type).SelectMany(static type => type.GetFields(Own | BindingFlags.Instance))
            .Where(static field => MayLead(field.FieldType)),
    ]);

    static IEnumerable<object?> PartsOf(object thing) => thing switch
    {
        Tween => [], // what drifts about has a new one every few seconds
        SpriteImage => [], // each knows how to draw itself, and new levels bring new tiles
        Array items => MayLead(items.GetType().GetElementType()!) ? items.Cast<object?>() : [],
        Delegate call => call.HasSingleTarget ? [call.Target] : call.GetInvocationList(),
        _ => LeadsOf(thing.GetType()).Select(field => field.GetValue(thing)),
    };

    void Meet(object? thing, FieldInfo holder)
    {
        if (thing is null || IsForeign(thing))
            return;
        if (thing is ValueType || holders.TryAdd(thing, holder))
            waiting.Enqueue((thing, holder));
    }

    /// <summary>
    /// From here on one would count the runtime, the test's server or its runner. Any timer leads to all others of its processor,
    /// and the web server keeps a pool of socket operations that is as large as its busiest moment.
    /// </summary>
    static bool IsForeign(object thing) =>
        thing is MemberInfo or Thread or ITimer or ExecutionContext or HttpMessageInvoker or WebSocket or SocketAsyncEventArgs
            or JsonSerializerOptions or SteppedGame or ScriptedWeb or ScriptedChat;
}
