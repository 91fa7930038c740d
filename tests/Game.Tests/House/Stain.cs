using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Cellora.Game.Tests;

/// <summary>
/// Leaves a trace in a static field, whatever its type: another value, or an item in a collection that starts empty.
/// </summary>
sealed class Stain(FieldInfo member)
{
    readonly object? before = member.GetValue(null);

    object? Value
    {
        get => member.GetValue(null);
        set => member.SetValue(null, value);
    }

    public bool Survives(Action reset)
    {
        if (IsEmpty(before) && Method("Clear") is { } clear && Method("Add", "TryAdd", "Enqueue", "Push") is { } add)
        {
            object?[] item = [.. add.GetParameters().Select(static parameter => OtherThan(null, parameter.ParameterType))];
            return Survives(reset, () => add.Invoke(before, item), () => !IsEmpty(Value), () => clear.Invoke(before, null));
        }
        return !member.IsInitOnly && OtherThan(before, member.FieldType) is { } other
            && Survives(reset, () => Value = other, () => other.Equals(Value), () => Value = before);
    }

    static bool Survives(Action reset, Action stain, Func<bool> isThere, Action wash)
    {
        try
        {
            stain();
            reset();
            return isThere();
        }
        catch (Exception)
        {
            return false; // the reset did look at it, and stumbled because it is hollow
        }
        finally
        {
            wash();
        }
    }

    static bool IsEmpty(object? value) => value is IEnumerable items && !items.GetEnumerator().MoveNext();

    MethodInfo? Method(params string[] names) =>
        Array.Find(before!.GetType().GetMethods(), method => names.Contains(method.Name));

    /// <summary>Nothing for a type of which none can be made up.</summary>
    static object? OtherThan(object? value, Type type) => (Nullable.GetUnderlyingType(type) ?? type) switch
    {
        var plain when plain == typeof(bool) => value is not true,
        var plain when plain == typeof(string) => "a stain",
        { IsEnum: true } plain => Enum.ToObject(plain, 99),
        { IsPrimitive: true } plain when plain.IsAssignableTo(typeof(IConvertible)) => Convert.ChangeType(99, plain, null),
        { IsValueType: true } plain => StainedStruct(plain),
        { IsArray: true } => Array.CreateInstanceFromArrayType(type, new int[type.GetArrayRank()]),
        { IsInterface: true } => DispatchProxy.Create(type, typeof(Hollow)),
        { IsAbstract: true } => HeirOf(type) is { } heir ? OtherThan(value, heir) : null,
        _ when type.IsSubclassOf(typeof(Delegate)) => IdleDelegate(type),
        { IsPointer: true } => null,
        _ => Unbuilt(type),
    };

    static Type? HeirOf(Type type) =>
        Array.Find(type.Assembly.GetTypes(),
            heir => heir.IsSubclassOf(type) && heir is { IsAbstract: false, IsGenericType: false });

    static object StainedStruct(Type type)
    {
        var box = RuntimeHelpers.GetUninitializedObject(type);
        if (type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is [var first, ..])
            first.SetValue(box, OtherThan(null, first.FieldType));
        return box;
    }

    static Delegate IdleDelegate(Type type)
    {
        var shape = type.GetMethod("Invoke")!;
        var parameters = shape.GetParameters().Select(static parameter => Expression.Parameter(parameter.ParameterType));
        return Expression.Lambda(type, Expression.Default(shape.ReturnType), parameters).Compile();
    }

    static object Unbuilt(Type type)
    {
        var hollow = RuntimeHelpers.GetUninitializedObject(type);
        GC.SuppressFinalize(hollow);
        return hollow;
    }

    [System.Diagnostics.CodeAnalysis.SuppressMessage("Performance", "CA1852", Justification = "Its heirs are made at run time.")]
    class Hollow : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => throw new NotSupportedException();
    }
}
