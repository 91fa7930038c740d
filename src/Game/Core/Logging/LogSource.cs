/*
 * Names a line's origin; LogOriginInfo stores the member's name as text, so renaming one changes
 * its logSource value.
 */
namespace Cellora;

enum LogSource
{
    Game,
    Module,
    Unknown,
}
