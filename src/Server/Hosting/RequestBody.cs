using System.IO.Compression;
using System.IO.Pipelines;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

static class RequestBody
{
    static readonly UTF8Encoding strictText = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>The body as it was sent. One that breaks off is refused, so no call ever sees a part of it.</summary>
    public static async Task<Stream> Receive(HttpRequest request, int longest, Backlog.Share share)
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
    public static async Task<string> Unpack(Stream sent, string encoding, int longest)
    {
        try
        {
            var text = encoding switch
            {
                "" => sent,
                "gzip" => await Copy(new GZipStream(sent, CompressionMode.Decompress), longest),
                _ => throw new Refusal("unknown encoding", StatusCodes.Status415UnsupportedMediaType),
            };
            using var reader = new StreamReader(text, strictText, detectEncodingFromByteOrderMarks: false);
            return await reader.ReadToEndAsync();
        }
        catch (Exception failure) when (failure is InvalidDataException or DecoderFallbackException)
        {
            throw Refusal.Malformed("unreadable body");
        }
    }

    /// <summary>Like an answer it lies in pieces that are used again and again.</summary>
    static async Task<Stream> Copy(Stream body, int longest, Backlog.Share? share = null)
    {
        var whole = new Pipe(new(pauseWriterThreshold: 0, minimumSegmentSize: 16 << 10));
        for (var total = 0; await body.ReadAsync(whole.Writer.GetMemory()) is > 0 and var length;)
        {
            if ((total += length) > longest)
                throw new Refusal("body too large", StatusCodes.Status413PayloadTooLarge);
            share?.Add(length);
            whole.Writer.Advance(length);
        }
        await whole.Writer.CompleteAsync();
        return whole.Reader.AsStream();
    }
}
