namespace Cellora;

/// <summary>Turns the catalogue into the form in which it ships, and back.</summary>
static class DataBuilder
{
    public static T Deserialize<T>(ReadOnlySpan<byte> bytes) where T : IMessage, new()
    {
        var message = new T();
        message.Read(new(bytes));
        return message;
    }

    /// <summary>Without explicit zeros, an update number of 0 reads back as its default, -1.</summary>
    public static byte[] Serialize(IMessage message, bool zeros = true)
    {
        var writer = new WireWriter(zeros);
        message.Write(writer);
        return writer.ToArray();
    }
}
