namespace Cellora.Flow;

/// <summary>Wears the motif of the running season, also while its theme is off.</summary>
sealed class OfferButton : MenuButton
{
    public OfferButton(float width) : base("Offer", "", width)
    {
        Face.Add(new SeasonMotif(width * 0.64f) { Y = 2, IgnoresToggle = true });
        Add(new Badge { Offset = new(4, -8) });
    }
}
