namespace Cellora;

/// <summary>Passes the progress of one step on, at once, as its share of the whole.</summary>
sealed class PartOfProgress(IProgress<float>? whole, int index, int count) : IProgress<float>
{
    public static readonly PartOfProgress Unheard = new(null, 0, 1);

    public void Report(float value) => whole?.Report((index + value) / count);
}
