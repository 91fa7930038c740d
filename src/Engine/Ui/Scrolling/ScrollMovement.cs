namespace Cellora.Engine;

/// <summary>What happens where the contents of a scroll view end.</summary>
public enum ScrollMovement
{
    /// <summary>They give way and spring back.</summary>
    Elastic,
    /// <summary>They stop.</summary>
    Clamped,
    /// <summary>They can be moved anywhere, and stay there.</summary>
    Unrestricted,
}
