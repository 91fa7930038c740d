namespace Cellora.Playing;

/// <summary>The stations of a life, in their order.</summary>
enum Moment
{
    /// <summary>The process has begun.</summary>
    Start,

    /// <summary>The start is over, and all that was promised has been found.</summary>
    Title,

    /// <summary>The next click or block decides.</summary>
    Act,

    /// <summary>The screen shows what came of it.</summary>
    Shown,

    /// <summary>Nothing more will happen.</summary>
    End,
}
