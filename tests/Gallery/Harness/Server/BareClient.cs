using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Cellora.Gallery;

/// <summary>
/// Another player, or a stranger: plain requests that share no code with the game. Each returns with its answer.
/// </summary>
sealed class BareClient(string address)
{
    static readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = RealWait.Longest };

    public string UserId { get; set; } = "";

    public string Password { get; set; } = "";

    public string Token { get; set; } = "";

    /// <summary>Further headers of every request.</summary>
    public Dictionary<string, string> Headers { get; init; } = [];

    public static byte[] Gzip(byte[] content)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(content);
        return packed.ToArray();
    }

    public BareClient CreateAccount()
    {
        var account = Post("/account/auth/CreateId");
        (UserId, Password, Token) = (account["userId"]!, account["password"]!, account["accessToken"]!);
        return this;
    }

    public BareAnswer Login() => Post("/account/auth/Login", new { userId = UserId, password = Password });

    public BareChat OpenChat() => new(address, UserId, Token);

    /// <param name="body">Anonymous objects do well.</param>
    public BareAnswer Post(string path, object? body = null) =>
        Send(HttpMethod.Post, path, body == null ? [] : JsonSerializer.SerializeToUtf8Bytes(body));

    /// <summary>A web form, packed.</summary>
    public BareAnswer PostForm(string path, params (string Name, string Value)[] fields)
    {
        var form = string.Join(
            '&', fields.Select(static field => $"{Uri.EscapeDataString(field.Name)}={Uri.EscapeDataString(field.Value)}"));
        return Send(HttpMethod.Post, path, Gzip(Encoding.UTF8.GetBytes(form)), "gzip");
    }

    public BareAnswer Send(HttpMethod method, string path, byte[]? body = null, string? encoding = null)
    {
        using var request =
            new HttpRequestMessage(method, address + path) { Content = body == null ? null : new ByteArrayContent(body) };
        request.Headers.TryAddWithoutValidation("userId", UserId);
        if (Token != "")
            request.Headers.TryAddWithoutValidation("Authorization", $"Bearer {Token}");
        foreach (var (name, value) in Headers)
            request.Headers.TryAddWithoutValidation(name, value);
        if (encoding != null)
            request.Content?.Headers.ContentEncoding.Add(encoding);
        request.Headers.ExpectContinue = body?.Length > 1 << 20; // so that a refusal arrives, and not a closed connection

        using var response = http.Send(request);
        using var reader = new StreamReader(response.Content.ReadAsStream());
        return new((int)response.StatusCode, reader.ReadToEnd());
    }
}
