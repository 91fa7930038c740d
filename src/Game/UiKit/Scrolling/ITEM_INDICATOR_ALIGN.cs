namespace Cellora;

/// <summary>Where the dots of a <see cref="HorizontalScrollRectSnap"/> stand.</summary>
enum ITEM_INDICATOR_ALIGN { DISABLE, TOP, BOTTOM }
