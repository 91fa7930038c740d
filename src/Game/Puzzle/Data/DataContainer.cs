namespace Cellora;

/// <summary>
/// The level catalogue in use, loaded at the first look. The postfix picks one of the variants that ship. Look through
/// <see cref="Data"/> each time: a change of the variant replaces the whole catalogue.
/// </summary>
[Guarded]
static partial class DataContainer
{
    const string TableName = "Data.Root";

    static Data.Root? instance;
    static string? postfix;

    static DataContainer() => App.Resetting += () => (instance, postfix) = (null, null);

    /// <summary>Without its variant the game goes on with the catalogue that has no postfix.</summary>
    [NonTryCatchable]
    public static Data.Root Data => instance ??= LoadBinary(postfix) ?? LoadBinary(null)
        ?? throw new InvalidDataException($"The game has no levels: {ResourceName(null)} is missing or broken.");

    public static string? GetPostfix() => postfix;

    /// <summary>Counts from the next <see cref="Reload"/> on.</summary>
    public static void SetPostfix(string? pf)
    {
        Log.Info($"DataContainer.SetPostfix : {pf}");
        postfix = pf;
        Profile.SetPrefix("." + pf);
    }

    /// <summary>A variant that is missing or broken leaves the present catalogue in place.</summary>
    public static void Reload() => instance = LoadBinary(postfix) ?? instance;

    static Data.Root? LoadBinary(string? variant) =>
        Resources.Bytes(ResourceName(variant)) is { } bytes ? Decode(bytes, $"{TableName}.{variant}") : null;

    static Data.Root? Decode(byte[] bytes, string name)
    {
        try
        {
            var start = Clock.RealTime;
            var root = DataBuilder.Deserialize<Data.Root>(bytes);
            Log.Info($"{name} Binary Loading done - {Clock.RealTime - start}");
            return root;
        }
        catch (InvalidDataException broken)
        {
            Log.Error(name, broken);
            return null;
        }
    }

    static string ResourceName(string? variant) =>
        string.IsNullOrEmpty(variant) ? $"data/{TableName}.bin" : $"data/{TableName}.{variant}.bin";
}
