namespace Cellora.Shop;

enum CP_Mode
{
    /// <summary>One app, and the next at each show.</summary>
    ROLLING,

    /// <summary>All apps side by side, in the banner's place.</summary>
    LINEUP,
}
