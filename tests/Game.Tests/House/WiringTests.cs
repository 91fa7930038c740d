/*
 * Starts the real game and compares, after its phases, what the marked static receivers hold with
 * the classes marked as their providers. Watched runs the game's setup and reports each finished
 * phase but the opening of the first scene; the test then notes the receivers whose two sets have
 * become equal. Marked reads the expected set from the attributes, while Received searches the
 * static fields of the receiver's class, and for methods those of its namespace if need be. A
 * receiver that never matches, or matches in a phase its mark does not name, fails.
 */
using System.Collections;
using System.Reflection;
using Phase = Cellora.ReceiveInterfaceLoadType;

namespace Cellora.Game.Tests;

/// <summary>The marks on receivers and providers say who gets what at the start; the setups do it. Both must say the same.</summary>
public sealed class WiringTests : GameTest
{
    /// <summary>
    /// Lacks Static and Instance, which the callers add. DeclaredOnly keeps an inherited member
    /// from being listed again under a derived type.
    /// </summary>
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Type[] types = typeof(CelloraGame).Assembly.GetTypes();

    static readonly MemberInfo[] receivers =
        [.. types.SelectMany(static type => type.GetMembers(Own | BindingFlags.Static)).Where(static member => MarkOf(member) is not null)];

    [Fact]
    public void Each_marked_receiver_gets_its_marked_providers_in_its_phase()
    {
        var served = new Dictionary<MemberInfo, Phase>();
        IDeviceFacts.Link.Replace(null); // the game connects its own
        App.Start(new Watched(phase =>
        {
            // The first phase with equal sets is kept and later ones do not overwrite it, so a
            // receiver that is served too early is noticed as well.
            foreach (var receiver in receivers.Where(receiver => !served.ContainsKey(receiver) && IsServed(receiver)))
                served[receiver] = phase;
        }));

        // The other direction: a provider marked for a type that no receiver takes would otherwise
        // go unnoticed.
        Assert.All(types.SelectMany(static type => type.GetCustomAttributes<SendInterfaceAttribute>()),
            static mark => Assert.Contains(mark.DesiredType, receivers.Select(Wanted)));
        Assert.All(receivers, receiver =>
        {
            Assert.True(served.TryGetValue(receiver, out var phase), $"{receiver} has {Names(Received(receiver))} and not {Names(Marked(receiver))}.");
            Assert.Contains(phase, MarkOf(receiver)!.LoadTypes);
            Assert.True(receiver is MethodInfo || Marked(receiver).Count == 1, $"{receiver} takes only one.");
        });
    }

    static AbstractReceiveInterfaceAttribute? MarkOf(MemberInfo member) => member.GetCustomAttribute<AbstractReceiveInterfaceAttribute>();

    static bool IsServed(MemberInfo receiver) => Received(receiver).SetEquals(Marked(receiver));

    static HashSet<Type> Marked(MemberInfo receiver) =>
        [.. types.Where(type => type.GetCustomAttributes<SendInterfaceAttribute>().Any(mark => mark.DesiredType == Wanted(receiver)))];

    /// <summary>
    /// A marked method is known by its first parameter, a property by its own type. A mark on
    /// another kind of member would fail in the cast.
    /// </summary>
    static Type Wanted(MemberInfo receiver) =>
        receiver is MethodInfo method ? method.GetParameters()[0].ParameterType : ((PropertyInfo)receiver).PropertyType;

    /// <summary>What the receiver's class keeps. One that keeps nothing has handed it on within its folder.</summary>
    static HashSet<Type> Received(MemberInfo receiver)
    {
        var (home, wanted) = (receiver.DeclaringType!, Wanted(receiver));
        var kept = Kept([home], wanted);
        return kept.Count > 0 || receiver is PropertyInfo ? kept : Kept(types.Where(type => type.Namespace == home.Namespace), wanted);
    }

    /// <summary>
    /// Searches the object graph below the static fields with a stack instead of recursion, and
    /// returns the runtime types of the instances that fit `wanted`.
    /// </summary>
    static HashSet<Type> Kept(IEnumerable<Type> homes, Type wanted)
    {
        var (found, seen) = (new HashSet<Type>(), new HashSet<object>(ReferenceEqualityComparer.Instance));
        // Base types are added because DeclaredOnly hides their fields. The pattern drops a
        // missing base type and open generic types, whose static fields cannot be read.
        var open = new Stack<object?>(homes.SelectMany(static home => new[] { home, home.BaseType })
            .Where(static home => home is { ContainsGenericParameters: false })
            .SelectMany(static home => home!.GetFields(Own | BindingFlags.Static))
            .Where(static field => !field.IsLiteral).Select(static field => field.GetValue(null)));
        while (open.TryPop(out var item))
        {
            // Strings would be opened as sequences of characters, and scene objects would lead
            // into the whole scene. Comparing by reference ends cycles without calling an Equals
            // of the game.
            if (item is null or string or SceneObject || !seen.Add(item))
                continue;
            // A provider that was found is not opened, so others that it holds itself do not count
            // for this receiver.
            if (wanted.IsInstanceOfType(item))
                found.Add(item.GetType());
            else
                foreach (var part in PartsOf(item))
                    open.Push(part);
        }
        return found;
    }

    /// <summary>
    /// The order of the cases matters: a dictionary is also a sequence, but of pairs, and those are
    /// library types that the last case would drop. A delegate leads to the objects it calls; a
    /// static call gives null, which the search skips.
    /// </summary>
    static IEnumerable<object?> PartsOf(object item) => item switch
    {
        IDictionary pairs => pairs.Values.Cast<object?>(),
        IEnumerable items => items.Cast<object?>(),
        Delegate calls => calls.GetInvocationList().Select(static call => call.Target),
        _ when item.GetType().Assembly == typeof(CelloraGame).Assembly =>
            item.GetType().GetFields(Own | BindingFlags.Instance).Select(field => field.GetValue(item)),
        _ => [],
    };

    static string Names(IEnumerable<Type> providers) => $"({string.Join(", ", providers.Select(static type => type.Name))})";

    /// <summary>The game as players get it, up to its first scene.</summary>
    sealed class Watched(Action<Phase> passed) : Setup
    {
        readonly CelloraGame game = new();

        public override string Name => game.Name;

        public override void Register() => Pass(game.Register, Phase.SubsystemRegistration);

        public override void AssembliesLoaded() => Pass(game.AssembliesLoaded, Phase.AfterAssembliesLoaded);

        public override void BeforeFirstScene() => Pass(game.BeforeFirstScene, Phase.BeforeSceneLoad);

        /// <summary>
        /// Not reported, so what is served while the scene opens is counted under AfterSceneLoad.
        /// </summary>
        public override void OpenFirstScene() => game.OpenFirstScene();

        public override void AfterFirstScene() => Pass(game.AfterFirstScene, Phase.AfterSceneLoad);

        void Pass(Action phase, Phase name)
        {
            // The phase must have run before the report, which looks at what it left behind.
            phase();
            passed(name);
        }
    }
}
