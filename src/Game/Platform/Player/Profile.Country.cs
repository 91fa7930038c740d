/*
 * Keeps the player's country in the preferences, where UserCountry reads it. GetUserCountry asks
 * the linked lookup and hands the country it finds to SetUserCountry, which stores it.
 */
namespace Cellora;

// Where the player is, as a server sees it.
partial class Profile
{
    /// <summary>Unknown.</summary>
    const string DEFAULT_COUNTRY = "ZZ";

    /// <summary>
    /// True while a lookup runs: a second caller returns at once, without waiting for the first
    /// one's answer.
    /// </summary>
    static bool isCountryDataDownloading;

    public static string UserCountry => Preferences.GetText("Profile.country", DEFAULT_COUNTRY);

    /// <summary>Without the address of a service, or without a network, the country stays as it was.</summary>
    public static async Task GetUserCountry()
    {
        var address = PlatformContext.ConfigurationTable.geolocation_address;
        if (address == "" || !Device.IsOnline)
            return;
        if (isCountryDataDownloading)
        {
            R7NLogger.Log("Core :: Profile :: GetUserCountry :: already asked");
            return;
        }

        isCountryDataDownloading = true;
        try
        {
            // An answer without "country" leaves the stored value alone, but an empty one,
            // {"country":""}, gets through and SetUserCountry turns it into "ZZ".
            if (ICountryLookup.Link.Other is { } lookup && await lookup.Ask(address) is { } answer
                && JsonValidator.Validate(answer)
                && Json.Read<Dictionary<string, string>>(answer)?.GetValueOrDefault("country") is { } country)
            {
                R7NLogger.Log($"Core :: Profile :: GetUserCountry :: User Country: {country}");
                SetUserCountry(country);
            }
        }
        finally
        {
            // Also reached when the lookup throws; a flag left set would turn away later calls.
            isCountryDataDownloading = false;
        }
    }

    public static void SetUserCountry(string? userCountry)
    {
        if (string.IsNullOrEmpty(userCountry))
            R7NLogger.Log("Profile.SetUserCountry: country is null or empty");
        Preferences.Set("Profile.country", string.IsNullOrEmpty(userCountry) ? DEFAULT_COUNTRY : userCountry);
        R7NLogger.Log($"Profile.SetUserCountry: {UserCountry}");
    }
}
