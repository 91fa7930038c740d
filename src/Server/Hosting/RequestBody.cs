using System.IO.Compression;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

static class RequestBody
{
    static readonly UTF8Encoding strictText = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>The body as it was sent. One that breaks off is refused, so no call ever sees a part of it.</summary>
    public static async Task<MemoryStream> Receive(HttpRequest request, int longest, Backlog.Share share)
    {
        try
        {
            return await Copy(request.Body, longest, share);
        }
        catch (BadHttpRequestException failure)
        {
            throw new Refusal("unreadable body", failure.StatusCode);
        }
        catch (IOException)
        {
            throw Refusal.Malformed("unreadable body");
        }
    }

    /// <summary>The whole of it as text.</summary>
    public static async Task<string> Unpack(MemoryStream sent, string encoding, int longest)
    {
        try
        {
            using var text = encoding switch
            {
                "" => sent,
                "gzip" => await Copy(new GZipStream(sent, CompressionMode.Decompress), longest),
                _ => throw new Refusal("unknown encoding", StatusCodes.Status415UnsupportedMediaType),
            };
            return strictText.GetString(text.GetBuffer(), 0, (int)text.Length);
        }
        catch (Exception failure) when (failure is InvalidDataException or DecoderFallbackException)
        {
            throw Refusal.Malformed("unreadable body");
        }
    }

    static async Task<MemoryStream> Copy(Stream body, int longest, Backlog.Share? share = null)
    {
        var whole = new MemoryStream();
        var piece = new byte[16 << 10];
        while (await body.ReadAsync(piece) is > 0 and var length)
        {
            if (whole.Length + length > longest)
                throw new Refusal("body too large", StatusCodes.Status413PayloadTooLarge);
            share?.Add(length);
            whole.Write(piece, 0, length);
        }
        whole.Position = 0;
        return whole;
    }
}
