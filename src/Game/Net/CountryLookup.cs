/*
 * Asks a configured address without encryption; null without an address, empty after a failed
 * request.
 */
namespace Cellora.Net;

sealed class CountryLookup : ICountryLookup
{
    public async Task<string?> Ask(string setting) =>
        Addresses.Of(setting) is { Length: > 0 } address ? await CorvaneRequest.GetAsyncWithoutEncrypt(address) : null;
}
