/*
 * Copies a tree in three passes that share one map from each original to its copy. CopyTree first
 * clones objects and components and fills the map, then Redirect rewrites their reference fields
 * through it, and OnCopied runs last, when those fields already point to their final targets. The
 * map must be complete before the second pass, because a field may refer to any part of the tree.
 */
using System.Collections;
using System.Reflection;

namespace Cellora.Engine;

/// <summary>
/// Copies living objects with their present state. References to something inside the copied tree point to its copy, those to the
/// outside stay; running tweens, routines and event listeners are not copied.
/// </summary>
static class Cloning
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [OutlivesReset]
    static readonly Dictionary<Type, FieldInfo[]> fields = [];

    public static SceneObject Copy(SceneObject source)
    {
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = source.CopyTree(copies);
        foreach (var item in copies.Values)
            Redirect(item, copies);
        foreach (var item in copies.Values)
            (item as SceneObject)?.OnCopied();
        return copy;
    }

    static void Redirect(object item, Dictionary<object, object> copies)
    {
        foreach (var field in FieldsOf(item.GetType()))
            if (field.GetValue(item) is { } value)
                field.SetValue(item, Redirected(value, field, copies));
    }

    static object? Redirected(object value, FieldInfo field, Dictionary<object, object> copies)
    {
        if (copies.TryGetValue(value, out var copy))
            return copy;

        switch (value)
        {
            case Delegate call:
                return Rebind(call, field, copies);
            // Arrays of references and lists get a container of their own, one level deep: if only
            // A was copied, to A2, then [A, B] becomes [A2, B]. Other collections, and arrays of
            // value types, stay shared unless OnCopied replaces them.
            case Array array when !array.GetType().GetElementType()!.IsValueType:
                var clone = (Array)array.Clone();
                for (var i = 0; i < clone.Length; i++)
                    if (clone.GetValue(i) is { } part && copies.TryGetValue(part, out copy))
                        clone.SetValue(copy, i);
                return clone;
            case IList list when value.GetType().IsGenericType && value.GetType().GetGenericTypeDefinition() == typeof(List<>):
                var items = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var part in list)
                    items.Add(part is not null && copies.TryGetValue(part, out copy) ? copy : part);
                return items;
            default:
                return value;
        }
    }

    /// <summary>A button of the copy calls the copy's own handler; whoever listens to an event of the original doesn't hear the copy.</summary>
    static Delegate? Rebind(Delegate call, FieldInfo field, Dictionary<object, object> copies)
    {
        // The backing field of a field-like event bears the event's name, which tells it from a
        // plain delegate field.
        if (field.DeclaringType!.GetEvent(field.Name, Own) is not null)
            return null;
        // A static handler, or one whose target wasn't copied, is kept as it is.
        return call.Target is { } target && copies.TryGetValue(target, out var copy) ? call.Method.CreateDelegate(call.GetType(), copy) : call;
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known))
            return known;

        var found = new List<FieldInfo>();
        // Reflection leaves out inherited private fields, so each class is asked for its own. The
        // walk stops before SceneObject and Component, whose fields stay as CopyTree and CopyFor
        // left them.
        for (var at = type; at != typeof(SceneObject) && at != typeof(Component); at = at.BaseType!)
            found.AddRange(at.GetFields(Own).Where(static field => !field.FieldType.IsValueType && field.FieldType != typeof(string)));
        return fields[type] = [.. found];
    }
}
