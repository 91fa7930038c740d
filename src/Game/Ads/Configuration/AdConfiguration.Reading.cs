/*
 * Reads the ad configuration and the list of interstitial zones from JSON text. LoadFromJson fills
 * a new object with the orders first and the other settings after them, so a wrong shape in the
 * settings leaves the orders in place. Parse, TextOf and StringOf do the reading, and the type of
 * exception they raise decides how much survives.
 */
using System.Globalization;
using System.Text.Json;
using Members = System.Collections.Generic.Dictionary<string, System.Text.Json.JsonElement>;

namespace Cellora.Ads;

// A value of the wrong shape (a JsonException) ends the reading, and what was read before it stays. A missing key, an unknown
// name or a text that is no JSON makes the whole file unusable: those go up to the guard of LoadFromJson.
partial class AdConfiguration
{
    static readonly JsonDocumentOptions lenient =
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <summary>
    /// Set when a JsonException cut the reading short, so later orders or settings may be missing.
    /// </summary>
    bool isReadInPart;

    public static AdConfiguration? LoadFromJson(string? json)
    {
        R7NLogger.Log($"json: {json}");
        if (json == null || !JsonValidator.Validate(json))
            return null;

        var config = new AdConfiguration();
        try
        {
            var root = Parse<Members>(json)!;
            if (!JsonValidator.Validate(TextOf(root, "order")))
                return null;
            Parse<List<Members>>(TextOf(root, "order"))!.ForEach(config.ReadOrder);
            config.ReadSettings(root);
        }
        catch (JsonException wrongShape)
        {
            WarnOf(wrongShape);
            config.isReadInPart = true;
        }
        R7NLogger.Log($"Configuration.LoadFromJson Mediation:{config.Mediation}, Order Count:{config.Orders.Count}, ");
        return config;
    }

    /// <summary>None for a list that is empty or can't be read.</summary>
    public static List<InterstitialZone>? LoadZoneListByJson(string? json)
    {
        Assertion.Check(!string.IsNullOrEmpty(json), "Configuration.LoadZoneList zonelist is null or empty!!");
        if (json == null || !JsonValidator.Validate(json))
            return null;
        try
        {
            // Null entries are dropped first, so [null] counts as an empty list and gives null.
            var zones = Parse<List<InterstitialZone?>>(json)!.OfType<InterstitialZone>().ToList();
            Assertion.Check(zones.Count > 0, "Configuration.LoadZoneList zone is null or empty!!");
            return zones.Count > 0 ? zones : null;
        }
        catch (JsonException wrongShape)
        {
            WarnOf(wrongShape);
            return null;
        }
    }

    [NonTryCatchable]
    void ReadOrder(Members entry)
    {
        var placements = TextOf(entry, "placementID");
        // Skips this order alone; the following ones are still read.
        if (!JsonValidator.Validate(placements))
            return;
        var type = TextOf(entry, "adType");
        var lowKey = entry.ContainsKey(AdManager.LOW_MEMORY_CONFIG_KEY) ? TextOf(entry, AdManager.LOW_MEMORY_CONFIG_KEY) : "";
        Orders.Add(new(TextOf(entry, "adNetwork"), type, Parse<string[]>(placements)!, TextOf(entry, "primaryKey"), lowKey));
        // Read after the order is added, so a bad limit doesn't cost the order. Video orders
        // overwrite each other's limit: 10 and then 5 leave 5.
        if (type == nameof(AdManager.AdType.VIDEO) && entry.TryGetValue("dailyVideoViewLimit", out var limit))
            ReadDailyLimit(limit.ToString());
    }

    /// <summary>
    /// A text such as "5.5" or "" changes nothing, so a limit from an earlier order stays.
    /// </summary>
    void ReadDailyLimit(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var limit))
        {
            RewardDailyLimit = limit;
            return;
        }
        R7NLogger.Log("The daily video view limit is not valid. The default value is used.");
        R7NLogger.LogWarning($"error message : the \"dailyVideoViewLimit\" of the adconfig is '{text}', not a whole number");
    }

    [NonTryCatchable]
    void ReadSettings(Members root)
    {
        Assertion.Check(root.ContainsKey("networks"), "AdManager.LoadFromJson adconfig should have 'networks' colume");
        // The key must exist, but a value that is no string gives null.
        Mediation = StringOf(root["mediation"]);
        // The name must match exactly, case included; Enum.Parse alone would also take a number
        // such as "1". Without the key, BannerSize stays as it is.
        if (root.TryGetValue("bannerSize", out var size))
            BannerSize = StringOf(size) is { } name && Enum.GetNames<AdSize>().Contains(name)
                ? Enum.Parse<AdSize>(name)
                : throw new FormatException("\"bannerSize\" must be a name.");
        if (root.TryGetValue("mediationKey", out var key))
            MediationKey = StringOf(key);
        // An absent key or an empty text leaves the list as it was.
        if (root.ContainsKey("blackCountryList") && TextOf(root, "blackCountryList") is { Length: > 0 } countries)
            InterstitialBlockedCountries = Parse<List<string>>(countries) ?? [];
    }

    /// <summary>
    /// The syntax check comes first and turns its JsonException into a FormatException, so a
    /// JsonException that leaves here means valid JSON of the wrong shape. "[1" raises the former,
    /// "{}" read as a list the latter.
    /// </summary>
    [NonTryCatchable]
    static T? Parse<T>(string text)
    {
        try
        {
            JsonDocument.Parse(text, lenient).Dispose();
        }
        catch (JsonException broken)
        {
            throw new FormatException(broken.Message);
        }
        return Json.Read<T>(text);
    }

    /// <summary>
    /// A nested part may be an array or a string that holds one: [1] and "[1]" both give the text
    /// [1]. A missing key throws too, from the indexer.
    /// </summary>
    [NonTryCatchable]
    static string TextOf(Members members, string key) => members[key] is { ValueKind: not JsonValueKind.Null } value
        ? value.ToString()
        : throw new FormatException($"\"{key}\" must not be null.");

    static string? StringOf(JsonElement value) => value.ValueKind == JsonValueKind.String ? value.GetString() : null;

    static void WarnOf(JsonException wrongShape) => R7NLogger.LogWarning(
        $"AdManager.LoadFromJson JsonSerializationException : {wrongShape.Message} " +
        $"on Line:{wrongShape.LineNumber + 1}  Col:{wrongShape.BytePositionInLine}");
}
