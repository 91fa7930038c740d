/*
 * Copies a document's keys and values into a dictionary to write them, and sets each pair on a new
 * document to read them.
 */
namespace Cellora;

/// <summary>A whole document as one JSON object.</summary>
static class DocumentJsonSerializer
{
    public static string Serialize(IDocument previousDocument) =>
        Json.Write(previousDocument.GetKeys().ToDictionary(key => key, key => previousDocument.Get<object>(key, null)));

    public static T? Deserialize<T>(string json) where T : class, IDocument, new()
    {
        if (Json.Read<Dictionary<string, object?>>(json) is not { } values)
            return null;

        var document = new T();
        // A MemoryDocument lists its version among its keys, so the count of saves travels along
        // with the values.
        foreach (var (key, value) in values)
            document.Set(key, value);
        return document;
    }
}
