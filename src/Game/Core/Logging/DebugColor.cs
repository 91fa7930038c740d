/*
 * Names colours numbered from 0 in this order, so inserting one renumbers those after it.
 */
namespace Cellora;

public enum DebugColor
{
    Cyan,
    Lime,
    Yellow,
    White,
    Orange,
    Purple,
    Red,
}
