using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// What an event carries: named parameters, a plain list of values, or both. Adding a key twice is a mistake: it is logged, the
/// first value stays, and the call answers null.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed partial class EventParameters
{
    public EventParameters() : this(new Data()) { }

    /// <summary>Shares what the data holds.</summary>
    public EventParameters(Data data) => (dict, array) = (data.dict ?? [], data.array ?? []);

    public OrderedDictionary<string, object?> dict { get; set; }

    public object?[] array { get; set; }

    public static EventParameters CreateFromStringDict(Dictionary<string, string> paramDict)
    {
        var parameters = new EventParameters();
        foreach (var (key, value) in paramDict)
            parameters.dict.Add(key, value ?? "");
        return parameters;
    }

    /// <summary>The values as texts named "v1", "v2" and so on.</summary>
    public static EventParameters CreateDictFromValues(object?[] values)
    {
        var parameters = new EventParameters();
        for (var i = 0; i < values.Length; i++)
            parameters.dict.Add(Invariant($"v{i + 1}"), AnalyticsUtils.TextOf(values[i]));
        return parameters;
    }

    public EventParameters Add(string key, object? value)
    {
        dict.Add(key, value);
        return this;
    }

    public EventParameters AddDict<T>(IEnumerable<KeyValuePair<string, T>> paramDict)
    {
        foreach (var (key, value) in paramDict)
            dict.Add(key, value);
        return this;
    }

    public EventParameters Remove(string key)
    {
        dict.Remove(key);
        return this;
    }

    public EventParameters SetValues(object?[]? values)
    {
        array = values ?? [];
        return this;
    }

    /// <summary>The event's own parameters go before user properties of the same name.</summary>
    public void AddUserProperties(Dictionary<string, string> userPropertyDict)
    {
        foreach (var (key, value) in userPropertyDict)
            if (!dict.TryAdd(key, value))
                R7NLogger.LogWarning($"UserProperty Key {key} already exists. The existing value is kept.");
    }

    /// <summary>Keys end up in addresses, so none that is unsafe may stay: one whose safe form is taken has to go.</summary>
    public void SafeDictToAlphaNumericOrUnderscore()
    {
        for (var i = 0; i < dict.Count; i++)
        {
            var (key, value) = dict.GetAt(i);
            var safeKey = AnalyticsUtils.Convert2AlphanumericOrUnderscore(key);
            if (safeKey == key || !dict.ContainsKey(safeKey))
                dict.SetAt(i, safeKey, value ?? "");
            else
            {
                R7NLogger.LogError($"EventParameters: '{key}' is left out, because there is a parameter '{safeKey}' already.");
                dict.RemoveAt(i--);
            }
        }
    }

    /// <summary>The values go to the services, but not into the game's own log.</summary>
    public bool IsSecret { get; init; }

    /// <summary>The values themselves are shared.</summary>
    public EventParameters Clone() => new(new Data { dict = new(dict), array = [.. array] });

    /// <summary>A copy for one sender, in which the values have got their names. None when such a name is taken.</summary>
    public EventParameters? Build(IAnalyticsSender sender)
    {
        var copy = Clone();
        foreach (var (key, value) in sender.MakeParamsFromValues(copy.array).dict)
            copy.dict.Add(key, value);
        copy.array = [];
        if (R7NLogger.IsLogWritten && !IsSecret) // the text costs more than all the rest
            R7NLogger.Log($"EventParameters Build. sender: {sender.AnalyticsType}, value:{copy.ToJson()}");
        return copy;
    }

    public Dictionary<string, object?> GetDict() => new(dict);

    public string GetString(string key) => AnalyticsUtils.TextOf(dict.GetValueOrDefault(key));

    public Dictionary<string, string> ToStringDictionary()
    {
        Assertion.Check(!dict.ContainsValue(null), "EventParameters.ToStringDictionary param.Value is null");
        return dict.ToDictionary(entry => entry.Key, entry => AnalyticsUtils.TextOf(entry.Value));
    }
}
