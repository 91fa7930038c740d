using System.IO.Pipelines;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Server;

/// <summary>
/// An answer as it is sent, in pieces that are used again and again: whole ones of megabytes would fill the memory faster than
/// the garbage collector looks.
/// </summary>
sealed class AnswerText
{
    readonly Pipe text = new(new(pauseWriterThreshold: 0, minimumSegmentSize: 64 << 10));

    public AnswerText(JsonObject answer)
    {
        using var writer = new Utf8JsonWriter(text.Writer, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        answer.WriteTo(writer);
        writer.Flush();
        Length = (int)writer.BytesCommitted;
        text.Writer.Complete();
    }

    public int Length { get; }

    /// <summary>Once.</summary>
    public async Task CopyTo(Stream receiver, CancellationToken end)
    {
        await text.Reader.CopyToAsync(receiver, end);
        await text.Reader.CompleteAsync();
    }
}
