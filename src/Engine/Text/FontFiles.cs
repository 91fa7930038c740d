using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// The files of the game's own font. They came as a resource of another assembly, which is embedded as it is and never run: an
/// index (its length, a version, the number of files, then path, offset and size of each), and the files right behind it.
/// </summary>
static unsafe class FontFiles
{
    static readonly Dictionary<string, (int Offset, int Size)> index = [];
    static readonly byte* files;

    static FontFiles()
    {
        // Resources of a loaded assembly lie in memory already and stay there, so nothing is copied.
        var stream = (UnmanagedMemoryStream)typeof(FontFiles).Assembly.GetManifestResourceStream("Inter")!;
        using var assembly = new PEReader(stream.PositionPointer, (int)stream.Length);
        var resource = assembly.GetSectionData(assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);

        var start = resource.Pointer + sizeof(int); // behind the length of the resource, which is the only one
        using var reader = new BinaryReader(new UnmanagedMemoryStream(start, resource.Length - sizeof(int)));
        files = start + sizeof(int) + reader.ReadInt32();
        reader.ReadInt32(); // version
        for (var left = reader.ReadInt32(); left > 0; left--)
            index[Path.GetFileNameWithoutExtension(reader.ReadString())] = (reader.ReadInt32(), reader.ReadInt32());
    }

    public static SKTypeface Load(int weight)
    {
        var (offset, size) = index[weight switch
        {
            < 450 => "Inter-Regular",
            < 550 => "Inter-Medium",
            < 650 => "Inter-SemiBold",
            _ => "Inter-Bold",
        }];
        using var file = SKData.Create((nint)(files + offset), size);
        return SKTypeface.FromData(file);
    }
}
