namespace Cellora.Engine;

/// <summary>How wide or high a row or column makes its children.</summary>
public enum ChildSize
{
    /// <summary>They keep their size; one that has none gets what its contents need.</summary>
    Own,
    /// <summary>As their contents need it.</summary>
    Preferred,
    /// <summary>They share all the room there is.</summary>
    Fill,
}
