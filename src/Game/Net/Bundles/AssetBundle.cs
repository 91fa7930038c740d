using System.IO.Compression;

namespace Cellora.Net;

/// <summary>
/// Resources that come after the game was shipped: a zip archive, read by name and never unpacked onto the disk.
/// </summary>
sealed partial class AssetBundle : IDisposable
{
    /// <summary>In bytes: of a whole bundle, and of each thing in it when unpacked.</summary>
    public const int Largest = 256 << 20;

    readonly Lock gate = new(); // an archive is read by one thread at a time
    readonly ZipArchive archive;

    AssetBundle(ZipArchive archive) => (this.archive, Names) = (archive, [.. archive.Entries.Select(entry => entry.FullName)]);

    public IReadOnlyList<string> Names { get; }

    /// <summary>Nothing when the bytes are no bundle.</summary>
    public static AssetBundle? LoadFromMemory(byte[] bytes) => Load(new MemoryStream(bytes));

    /// <summary>
    /// Nothing when there is no such file, or it is no bundle. The file stays open until the bundle is disposed of.
    /// </summary>
    public static AssetBundle? LoadFromFile(string path) => File.Exists(path) ? Load(File.OpenRead(path)) : null;

    /// <summary>Nothing when the bundle has no such thing.</summary>
    public byte[]? Bytes(string name)
    {
        using var _ = gate.EnterScope();
        if (archive.GetEntry(name) is not { } entry)
            return null;
        if (entry.Length > Largest)
            throw new InvalidDataException($"'{name}' is too large to be unpacked.");

        using var stream = entry.Open();
        var bytes = new byte[entry.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public void Dispose()
    {
        lock (gate)
            archive.Dispose();
    }

    static AssetBundle? Load(Stream stream)
    {
        try
        {
            return new AssetBundle(new ZipArchive(stream));
        }
        catch (InvalidDataException)
        {
            stream.Dispose();
            return null;
        }
    }
}
