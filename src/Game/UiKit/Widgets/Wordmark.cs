namespace Cellora;

/// <summary>The game's name. In a season the motif stands on its o. Scale it to change its size.</summary>
sealed class Wordmark : Image
{
    public Wordmark() : base("wordmark")
    {
        SetNativeSize();
        Add(new SeasonMotif(64) { Offset = new(62, 60) });
    }
}
