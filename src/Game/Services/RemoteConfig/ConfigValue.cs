using System.Globalization;

namespace Cellora.Services;

/// <summary>
/// One remote setting. Its numbers read the same in every language; a text that is none gives 0 and an error line.
/// </summary>
record struct ConfigValue(ValueSource Source, string StringValue)
{
    long? asLong;
    double? asDouble;
    bool? asBool;

    public long LongValue => (asLong ??= Parse<long>("long")) ?? 0;

    public double DoubleValue => (asDouble ??= Parse<double>("double")) ?? 0;

    public bool BoolValue => (asBool ??= Parse<bool>("bool")) ?? false;

    public override readonly string ToString() => $"ConfigValue[{StringValue}-{Source}]";

    readonly T? Parse<T>(string kind) where T : struct, IParsable<T>
    {
        if (T.TryParse(StringValue, CultureInfo.InvariantCulture, out var value))
            return value;
        InternalLog.Assert(false, $"{this} Failed to parse {StringValue} as {kind}");
        return null;
    }
}
