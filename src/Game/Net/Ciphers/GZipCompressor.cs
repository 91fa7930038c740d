namespace Cellora.Net;

/// <summary>The <see cref="Compressor"/> for bodies of requests: a failure is a warning, and nothing is answered.</summary>
[Guarded(GuardFamily.Network)]
static class GZipCompressor
{
    public static byte[]? Compress(string str) => Compressor.CompressFromString(str);

    public static string? Decompress(byte[] cmpData) => Compressor.DecompressFromBytes(cmpData);
}
