/*
 * Names the two endings of an operation, with Success as the zero value.
 */
namespace Cellora;

enum R7NResultType
{
    Success,
    Fail,
}
