/*
 * Answers whether an index is at least -1: -1 passes, -2 does not.
 */
namespace Cellora;

public sealed partial class EditGenerator
{
    bool Save(int index) => index >= -1;
}
