namespace Cellora.CloudSave;

/// <summary>How far the player has come in each daily mode today: the brain mode first, then the others.</summary>
interface IDailyCounters
{
    static readonly Link<IDailyCounters> Link = new();

    int Count { get; }

    int this[int mode] { get; set; }
}
