namespace Cellora;

/// <summary>The edge of the screen that something keeps clear of.</summary>
enum AlignOption { TOP, BOTTOM }
