using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Cellora.Net;

namespace Cellora.Tools;

// The way of an order to the web application, and of its answer back.
partial class GoogleSheetManager
{
    /// <summary>A script on a spreadsheet takes its time, but nobody should wait for ever.</summary>
    const float Timeout = 60;

    static readonly JsonSerializerOptions exactNames = new(Json.With(new EchoedNumber())) { PropertyNameCaseInsensitive = false };

    static GoogleSheetManager() => App.Resetting += static () => logResponse = false;

    /// <summary>Writes each answer to the log.</summary>
    public static bool logResponse { get; set; }

    static string webappURL => Addresses.Of(PlatformContext.ConfigurationTable.sheet_address);

    /// <summary>Unlike our other forms, this one writes a blank as "%20".</summary>
    [NonTryCatchable]
    static string Form(params (string Name, object? Value)[] fields) => string.Join('&', fields.Select(static field =>
    {
        ArgumentNullException.ThrowIfNull(field.Value, field.Name);
        return $"{field.Name}={Uri.EscapeDataString(Convert.ToString(field.Value, CultureInfo.InvariantCulture)!)}";
    }));

    static async Task<GoogleData?> Post(string form)
    {
        Log.Info("sending request...");
        using var request = new NetRequest("POST", webappURL) { Body = Encoding.UTF8.GetBytes(form), Timeout = Timeout };
        request.Headers[WebRequestHelper.CONTENT_TYPE] = "application/x-www-form-urlencoded";
        if ((await request.Send()).Result != NetResult.Success)
        {
            Debugger.Warning($"The spreadsheet (sheet_address) was not reached: {request.Error}");
            return null;
        }
        Log.Info($"done: {request.IsDone}");
        var text = request.Answer!.Text;
        if (logResponse)
            Log.Info("respond: " + text);
        return text.Length == 0 ? null : Parse(text);
    }

    static GoogleData? Parse(string text)
    {
        try
        {
            return Json.Read<GoogleData>(text, exactNames);
        }
        catch (JsonException failure)
        {
            Log.Error($"json deserialize error: {failure.Message}, respond text={text}");
            return new() { result = "error", msg = GetErrorMsg(text) };
        }
    }

    /// <summary>A script that fails answers with a whole page.</summary>
    static string GetErrorMsg(string fullHtmlString) =>
        ErrorMessage().Match(fullHtmlString) is { Success: true } found ? found.Groups[1].Value.Trim() : fullHtmlString;

    [GeneratedRegex("Exception: ([^<]+)")]
    private static partial Regex ErrorMessage();

    /// <summary>The script repeats the numbers of an order in whatever form it has them, which must not cost the answer.</summary>
    sealed class EchoedNumber : JsonConverter<int>
    {
        public override int Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            int.TryParse(JsonElement.ParseValue(ref reader).ToString(), CultureInfo.InvariantCulture, out var number) ? number : 0;

        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value);
    }
}
