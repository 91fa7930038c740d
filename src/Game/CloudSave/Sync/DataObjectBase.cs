namespace Cellora.CloudSave;

/// <summary>A snapshot: one piece of the player's progress, as the cloud keeps it.</summary>
abstract class DataObjectBase
{
    /// <summary>The index of a converter's only snapshot.</summary>
    public const int NoIndex = -1;

    public const char IndexMark = '@';

    public string Key { get; set; } = "";

    public string ConverterKey { get; set; } = "";

    public int Index { get; set; }

    /// <summary>"questdata", or "packageleveldata@3".</summary>
    public static string KeyOf(string converterKey, int index) =>
        index == NoIndex ? converterKey : FormattableString.Invariant($"{converterKey}{IndexMark}{index}");

    /// <summary>Nothing when it can't be written.</summary>
    public abstract string? ToJsonStr();

    /// <summary>Whether something that the player has earned would be lost if the other took its place.</summary>
    public virtual bool IsAheadOf(DataObjectBase other) => false;
}
