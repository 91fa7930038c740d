namespace Cellora.Gallery;

enum ServerHealth
{
    Up,

    /// <summary>Answers after some seconds, in which the player goes on.</summary>
    Slow,

    /// <summary>Nobody listens.</summary>
    Down,

    /// <summary>Answers everything with an error.</summary>
    Refusing,

    /// <summary>Takes every call and says nothing.</summary>
    Silent,

    /// <summary>Does what it is asked, but its answers get lost.</summary>
    Unheard,

    /// <summary>The computer knows that it has no network.</summary>
    OutOfReach,
}
