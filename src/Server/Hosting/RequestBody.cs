using System.IO.Compression;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

static class RequestBody
{
    static readonly UTF8Encoding strictText = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>The whole body as text, unpacked. One that breaks off is refused, so no call ever sees a part of it.</summary>
    public static async Task<string> Read(HttpRequest request, int longest)
    {
        try
        {
            await using var unpacked = request.Headers.ContentEncoding.ToString() switch
            {
                "" => null,
                "gzip" => new GZipStream(request.Body, CompressionMode.Decompress, leaveOpen: true),
                _ => throw new Refusal("unknown encoding", StatusCodes.Status415UnsupportedMediaType),
            };
            return await Read(unpacked ?? request.Body, longest);
        }
        catch (BadHttpRequestException failure)
        {
            throw new Refusal("unreadable body", failure.StatusCode);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or DecoderFallbackException)
        {
            throw Refusal.Malformed("unreadable body");
        }
    }

    static async Task<string> Read(Stream body, int longest)
    {
        using var whole = new MemoryStream();
        var piece = new byte[16 << 10];
        while (await body.ReadAsync(piece) is > 0 and var length)
        {
            if (whole.Length + length > longest)
                throw new Refusal("body too large", StatusCodes.Status413PayloadTooLarge);
            whole.Write(piece, 0, length);
        }
        return strictText.GetString(whole.GetBuffer(), 0, (int)whole.Length);
    }
}
