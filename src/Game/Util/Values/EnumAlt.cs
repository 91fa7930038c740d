namespace Cellora;

/// <summary>
/// Base of enumerations whose values carry more than a number. <typeparamref name="T"/> is the derived class, and its static
/// members are the values. Equal numbers are equal values.
/// </summary>
#pragma warning disable CA1036 // the order is there for sorted lists; nobody asks whether one value is less than another
class EnumAlt<T> : IEquatable<EnumAlt<T>>, IEquatable<int>, IComparable where T : EnumAlt<T>
#pragma warning restore CA1036
{
    protected readonly int val;
    protected readonly string name;

    protected EnumAlt(int val, string name) => (this.val, this.name) = (val, name);

    public static explicit operator int(EnumAlt<T> value) => value.val;

    /// <summary>Equal to the declared value with this number, but without its name.</summary>
    public static explicit operator EnumAlt<T>(int val) => new(val, "");

    public static bool operator ==(EnumAlt<T>? a, EnumAlt<T>? b) => a?.val == b?.val;

    public static bool operator !=(EnumAlt<T>? a, EnumAlt<T>? b) => !(a == b);

    public static bool operator ==(EnumAlt<T>? a, int b) => a?.val == b;

    public static bool operator !=(EnumAlt<T>? a, int b) => !(a == b);

    public virtual bool Equals(EnumAlt<T>? other) => this == other;

    public virtual bool Equals(int other) => val == other;

    [Guarded(GuardFamily.Utility)]
    public override bool Equals(object? obj) => val == NumberOf(obj);

    [Guarded(GuardFamily.Utility)]
    public virtual int CompareTo(object? obj) => val.CompareTo(NumberOf(obj));

    public override int GetHashCode() => val;

    public override string ToString() => name;

    static int NumberOf(object? other) => other switch
    {
        EnumAlt<T> value => value.val,
        int number => number,
        _ => throw new ArgumentException($"A {typeof(T).Name} can't be compared with '{other}'."),
    };
}
