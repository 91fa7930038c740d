/*
 * Has a single value, None, which is also the enum's default.
 */
namespace Cellora.Services;

enum RemoteConfigError
{
    None,
}
