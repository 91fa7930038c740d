/*
 * Tells success from failure; Success comes first, so it is the default value.
 */
namespace Cellora;

public enum R7NResultType
{
    Success,
    Fail,
}
