namespace Cellora;

/// <summary>Steps through the values of an enumeration in a circle. Negative ones come last.</summary>
[Guarded(GuardFamily.Utility)]
static class EnumExtension
{
    public static T NextOrFirst<T>(this T src) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return values[(Array.IndexOf(values, src) + 1) % values.Length];
    }

    public static T PrevOrLast<T>(this T src) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        var place = Array.IndexOf(values, src);
        return values[place == 0 ? values.Length - 1 : place - 1];
    }
}
