namespace Cellora;

/// <summary>Where a band lies for somebody who walks its path.</summary>
enum LineOffset
{
    Centered,

    /// <summary>On the right.</summary>
    Inner,

    /// <summary>On the left.</summary>
    Outer,
}
