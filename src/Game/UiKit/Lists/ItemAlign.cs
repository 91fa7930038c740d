namespace Cellora;

/// <summary>The edge at which a list begins.</summary>
enum ItemAlign { LeftOrTop, RightOrBottom }
