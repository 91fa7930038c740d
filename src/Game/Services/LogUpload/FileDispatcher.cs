using Cellora.Net;

namespace Cellora.Services;

/// <summary>Posts log files as forms, one request each and all at once.</summary>
static class FileDispatcher
{
    /// <summary>In seconds. Somebody waits to hear how it went.</summary>
    const float Timeout = 60;

    /// <param name="endCall">Once for every file, with the error's text unless it arrived.</param>
    public static Task Dispatch(string url, string[] filePaths, Action<NetResult, string?>? endCall) =>
        Task.WhenAll(filePaths.Select(async path =>
        {
            var (result, error) = await Upload(url, path);
            endCall.Raise(result, error);
        }));

    static async Task<(NetResult Result, string? Error)> Upload(string url, string path)
    {
        var name = Path.GetFileName(path);
        using var request = new NetRequest("POST", url) { Timeout = Timeout };
        try
        {
            FillForm(request, name, File.ReadAllBytes(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Error($"The log file {name} cannot be sent: {exception.Message}");
            return (NetResult.DataProcessingError, exception.Message);
        }

        Log.Info($"Send : zip file ({name})");
        await request.Send();
        if (request.Error == null)
            Log.Info($"File upload complete! (Response : {request.Answer?.Text})");
        else if (request.Address != null)
            Log.Error(request.Error);
        return (request.Result, request.Error);
    }

    static void FillForm(NetRequest request, string name, byte[] bytes)
    {
        var file = new ByteArrayContent(bytes) { Headers = { ContentType = new("application/zip") } };
        file.Headers.ContentDisposition = new("form-data") { Name = "\"file\"", FileName = $"\"{name}\"" };
        using var form = new MultipartFormDataContent
        {
            file,
            { new StringContent(name.Split('_').ElementAtOrDefault(1) ?? ""), "\"username\"" },
        };
        using var body = new MemoryStream();
        form.CopyTo(body, null, CancellationToken.None);
        (request.Body, request.Headers["Content-Type"]) = (body.ToArray(), form.Headers.ContentType!.ToString());
    }
}
