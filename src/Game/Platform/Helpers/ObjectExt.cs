using System.Reflection;

namespace Cellora;

/// <summary>
/// Public fields and properties by their names, for code that gets these from data. A missing one is an error in the log.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class ObjectExt
{
    public static bool HasProperty(this object src, string propName) => src.GetType().GetProperty(propName) != null;

    public static T? GetPropValue<T>(this object src, string propName) =>
        (T?)(src.GetType().GetField(propName) is { } field ? field.GetValue(src) : Property(src, propName).GetValue(src));

    public static void SetPropValue<T>(this object src, string propName, T val)
    {
        if (src.GetType().GetField(propName) is { } field)
            field.SetValue(src, val);
        else
            Property(src, propName).SetValue(src, val);
    }

    public static void SetFieldValue<T>(this object src, string propName, T val) =>
        (src.GetType().GetField(propName) ?? throw new MissingFieldException(src.GetType().Name, propName)).SetValue(src, val);

    static PropertyInfo Property(object src, string name) =>
        src.GetType().GetProperty(name) ?? throw new MissingMemberException(src.GetType().Name, name);
}
