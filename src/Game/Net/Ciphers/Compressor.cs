using System.IO.Compression;
using System.Text;

namespace Cellora.Net;

/// <summary>Texts as gzip, in memory and in files. Whatever is missing, cut off or no gzip at all fails in the caller.</summary>
static class Compressor
{
    /// <summary>Header, an empty last block, checksum and length. The library writes nothing at all for no bytes.</summary>
    static ReadOnlySpan<byte> EmptyStream => [0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 0xFF, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    public static byte[] CompressFromString(string str)
    {
        if (str == "")
            return EmptyStream.ToArray();

        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, new ZLibCompressionOptions { CompressionLevel = 6 }))
            gzip.Write(Encoding.UTF8.GetBytes(str));
        return packed.ToArray();
    }

    /// <summary>A stream that ends too early is noticed only because Directory.Build.props asks for strict validation.</summary>
    public static string DecompressFromBytes(byte[] bytes)
    {
        if (bytes.Length == 0)
            throw new InvalidDataException("No bytes are no gzip stream.");
        using var reader = new StreamReader(new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    public static void CompressFile(string fromFile, string toFile) =>
        File.WriteAllBytes(toFile, CompressFromString(File.ReadAllText(fromFile)));

    public static void DecompressFile(string fromFile, string toFile) =>
        File.WriteAllText(toFile, DecompressFromBytes(File.ReadAllBytes(fromFile)));
}
