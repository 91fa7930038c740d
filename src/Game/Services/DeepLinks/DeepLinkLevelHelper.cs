/*
 * Asks a server for the level that the starting link names and keeps it as JSON in LevelData.
 * Level and version come from the link's parameters, which DeepLinkReceiver reads, and are looked
 * up again on each use of Level or IsCurrentVersion. GetLevelDataFromServer sends the request, and
 * Take sorts the answers. Nothing is asked when the link wants the current version or no address
 * is configured.
 */
using System.Globalization;
using System.Text.Json;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>For testers: fetches the level that the starting link names, as another version of the game has it.</summary>
[Guarded(GuardFamily.Platform)]
static class DeepLinkLevelHelper
{
    const string CURRENT_VERSION_STRING = "current";
    const string LEVEL_KEY_STRING = "level";
    const string VERSION_KEY_STRING = "version";
    const string ServerError = "Server error";
    const int Forbidden = 403;
    const float Timeout = 15;

    static string version = CURRENT_VERSION_STRING;
    static int level;

    /// <summary>
    /// Static values outlive a reset of the game, so each of them has to be set back here, or an
    /// old link's level would stay in force.
    /// </summary>
    static DeepLinkLevelHelper() => App.Resetting += () => (version, level, LevelData) = (CURRENT_VERSION_STRING, 0, "");

    /// <summary>
    /// Reading this first takes the version from the link. An empty version counts as the current
    /// one.
    /// </summary>
    public static bool IsCurrentVersion
    {
        get
        {
            SetVersion();
            return version is CURRENT_VERSION_STRING or "";
        }
    }

    public static int Level
    {
        get
        {
            SetLevel();
            return level;
        }
    }

    /// <summary>As JSON; only a sound answer replaces it.</summary>
    public static string LevelData { get; set; } = "";

    public static async Task Initialize() => await GetLevelDataFromServer();

    public static bool HasLevelParam() => Parameter(LEVEL_KEY_STRING) != null;

    /// <summary>
    /// A version counts only together with a level: "version=1.3" alone changes nothing, and
    /// "level=12" alone keeps the version held so far.
    /// </summary>
    public static void SetVersion()
    {
        if (HasLevelParam())
            version = Parameter(VERSION_KEY_STRING) ?? version;
    }

    /// <summary>
    /// Text that is no whole number leaves the level as it was. That includes a level given twice,
    /// since the receiver joins the two as "3,4".
    /// </summary>
    public static void SetLevel()
    {
        if (int.TryParse(Parameter(LEVEL_KEY_STRING), CultureInfo.InvariantCulture, out var number))
            level = number;
    }

    /// <summary>Empty when there is nothing to fetch, and after a failure.</summary>
    [Guarded(Failure = "")]
    public static async Task<string> GetLevelDataFromServer()
    {
        var address = Addresses.Of(PlatformContext.ConfigurationTable.leveldata_address, "/?");
        // IsCurrentVersion has to be asked before the query is built, because asking it is what
        // brings the version field up to date.
        if (IsCurrentVersion || address == "")
            return "";

        var query = UrlEscape.Form(
        [
            new("repoid", DeepLinkConstant.RepoId),
            new(LEVEL_KEY_STRING, Level.ToString(CultureInfo.InvariantCulture)),
            new(VERSION_KEY_STRING, version),
        ]);
        using var request = await new NetRequest("GET", address + query) { Timeout = Timeout }.Send();
        try
        {
            // Null stands for a failure that Take has already shown or logged.
            return Take(request) ?? "";
        }
        catch (JsonException exception)
        {
            // Reached when the answer is valid JSON but doesn't fit the expected record, or
            // carries no data.
            ShowAlert("Deserialize Exception. Please ask the platform team", "");
            R7NLogger.Log(exception.Message);
            return "";
        }
    }

    public static void ShowAlert(string title, string message) => NativeInterface.SystemAlert(title, message, "OK", null, null);

    static string? Parameter(string name) => DeepLinkReceiver.UrlParamDict?.GetValueOrDefault(name);

    /// <summary>
    /// The order of the cases matters. A 403 comes first, whatever its body holds, because its
    /// advice differs. The body must then prove to be JSON before either record is read from it.
    /// Only a successful answer with data gets to the last case, so every failure leaves the
    /// earlier LevelData in place.
    /// </summary>
    [NonTryCatchable]
    static string? Take(NetRequest request)
    {
        var body = request.Answer?.Text ?? "";
        if (request.Answer?.Status == Forbidden)
            ShowAlert(ServerError, "Please check the VPN settings.");
        else if (!JsonValidator.Validate(body))
            R7NLogger.LogWarning($"The level of the link was not fetched: {request.Error ?? "the answer is no JSON"}");
        else if (request.Result != NetResult.Success)
            ShowAlert(ServerError, Json.Read<ErrorResponse>(body)?.detail ?? "");
        else
            return LevelData = Json.Write(Json.Read<SuccessResponse>(body)?.data ?? throw new JsonException("No data."));
        return null;
    }

    /// <summary>
    /// The level itself is in data, whose values stay raw JSON, so they can be written out again
    /// without knowing their shape.
    /// </summary>
    sealed record SuccessResponse(string? project_path, string? tag, Dictionary<string, JsonElement>? data);

    /// <summary>
    /// The server's own words about a failure, shown to the tester as the text of the alert.
    /// </summary>
    sealed record ErrorResponse(string? detail);
}
