/*
 * Wraps an id in a struct, since the generic Call accepts only value types as data.
 */
namespace Cellora.Teams;

readonly struct TeamId(string? value)
{
    public readonly string? value = value;
}
