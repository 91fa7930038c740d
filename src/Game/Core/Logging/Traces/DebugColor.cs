/*
 * A colour added here needs its own arm in ColoredDebug.GetHtmlColorCode, which otherwise throws.
 */
namespace Cellora;

enum DebugColor
{
    Cyan,
    Lime,
    Yellow,
    White,
    Orange,
    Purple,
    Red,
}
