using System.Reflection;
using System.Runtime.CompilerServices;

namespace Cellora.Net;

/// <summary>
/// Makes code ready without running it, so any thread may. Even a precompiled program compiles, for each async method, the
/// runtime's code that starts it and lets it wait.
/// </summary>
static class AheadCompiler
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>The members of tasks and awaiters through which a result passes.</summary>
    static readonly string[] handOvers =
        [".ctor", ".cctor", "GetAwaiter", "get_IsCompleted", "GetResult", "get_ResultOnSuccess", "TrySetResult"];

    /// <summary>With their nested types. What is generic is made ready for texts, and so for all classes.</summary>
    public static void Compile(params Type[] types)
    {
        foreach (var type in types)
        {
            foreach (var method in MethodsOf(type))
                Compile(method is MethodInfo { IsGenericMethodDefinition: true } open ? ForTexts(open) : method);
            var nested = type.GetNestedTypes(Declared).Where(static inner => !inner.IsSubclassOf(typeof(Delegate)));
            Compile([.. nested.Select(ForTexts)]);
            if (type.IsAssignableTo(typeof(IAsyncStateMachine)))
                CompileWaits(type);
        }
    }

    /// <summary>The builder's inner parts go by name: what a later runtime renames is compiled at its first use.</summary>
    static void CompileWaits(Type machine)
    {
        var fields = machine.GetFields(Declared).Select(static field => field.FieldType).ToList();
        var builder =
            fields.Find(static field => field.Name.StartsWith(nameof(AsyncTaskMethodBuilder), StringComparison.Ordinal));
        if (builder is not { IsGenericType: true })
            return;

        var awaiters = fields.FindAll(static field => field.IsAssignableTo(typeof(ICriticalNotifyCompletion)));
        var core = builder.Assembly.GetType("System.Runtime.CompilerServices.AsyncMethodBuilderCore");
        foreach (var method in builder.GetMethods(Declared).Concat(core?.GetMethods(Declared) ?? []))
        {
            Type[][] uses = (method.Name, method.GetGenericArguments().Length) switch
            {
                ("Start" or "GetStateMachineBox", 1) => [[machine]],
                ("AwaitUnsafeOnCompleted", 1) => [.. awaiters.Select(awaiter => new[] { awaiter })],
                ("AwaitUnsafeOnCompleted", 2) => [.. awaiters.Select(awaiter => new[] { awaiter, machine })],
                _ => [],
            };
            Array.ForEach(uses, arguments => Compile(method.MakeGenericMethod(arguments)));
            if (method.DeclaringType == builder && !method.IsGenericMethod)
                Compile(method);
        }
        var result = builder.GenericTypeArguments[0];
        Type[] carriers = [.. awaiters, typeof(Task<>).MakeGenericType(result), result];
        foreach (var type in carriers.Where(static carrier => carrier.IsGenericType))
            foreach (var method in MethodsOf(type).Where(static method => handOvers.Contains(method.Name)))
                Compile(method);
        if (builder.GetNestedType("AsyncStateMachineBox`1", Declared) is { } box)
            Compile(box.MakeGenericType(result, machine));
    }

    static void Compile(MethodBase method)
    {
        if (method.IsAbstract)
            return;
        Type[] arguments =
            [.. method.DeclaringType!.GenericTypeArguments, .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        if (method.IsVirtual)
            _ = method.MethodHandle.GetFunctionPointer(); // without an entry point of its own it would be passed over
        RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. arguments.Select(static argument => argument.TypeHandle)]);
    }

    static MethodBase[] MethodsOf(Type type) => [.. type.GetMethods(Declared), .. type.GetConstructors(Declared)];

    static MethodInfo ForTexts(MethodInfo method) => method.MakeGenericMethod(Texts(method.GetGenericArguments()));

    static Type ForTexts(Type type) =>
        type.IsGenericTypeDefinition ? type.MakeGenericType(Texts(type.GetGenericArguments())) : type;

    static Type[] Texts(Type[] parameters) => Array.ConvertAll(parameters, static _ => typeof(string));
}
