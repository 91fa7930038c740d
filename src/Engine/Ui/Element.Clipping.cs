namespace Cellora.Engine;

// Keeping children inside.
partial class Element
{
    /// <summary>Shows only what lies inside this rectangle of everything below.</summary>
    public bool Clips { get; set; }

    /// <summary>Rounds the corners of the part that is shown.</summary>
    public float ClipRadius { get; set; }
}
