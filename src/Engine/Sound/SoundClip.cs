using System.Buffers.Binary;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

/// <summary>A sound by its name in resources/sounds. Its length is known at once; its samples are read while it plays.</summary>
public sealed class SoundClip
{
    const string Folder = "sounds/";
    const int HeaderSize = 12;

    static readonly Dictionary<string, SoundClip?> clips = [];

    readonly long start;

    SoundClip(string name, SDL_AudioSpec format, long start, int size) =>
        (Name, Format, this.start, Size) = (name, format, start, size);

    public string Name { get; }

    /// <summary>In seconds, at pitch 1.</summary>
    public float Length => Size / (float)BytesPerSecond;

    internal SDL_AudioSpec Format { get; }

    /// <summary>Bytes of all its samples.</summary>
    internal int Size { get; }

    internal int BytesPerSecond => Format.freq * Format.channels * sizeof(short);

    /// <summary>None when there is no such sound; the log says so once.</summary>
    public static SoundClip? Find(string name)
    {
        if (!clips.TryGetValue(name, out var clip))
            clips[name] = clip = Open(name);
        return clip;
    }

    /// <summary>Of the sample that comes after so many seconds, in bytes.</summary>
    internal int PlaceOf(double seconds) => Math.Min((int)(seconds * Format.freq) * Format.channels * sizeof(short), Size);

    /// <summary>Runs on any thread.</summary>
    internal void Read(int from, Span<byte> samples)
    {
        using var file = Resources.Open(Folder + Name) ?? throw new FileNotFoundException("Its file is gone.");
        file.Position = start + from;
        file.ReadExactly(samples);
    }

    internal static void Reset() => clips.Clear();

    static SoundClip? Open(string name)
    {
        using var file = Resources.Open(Folder + name);
        if (file == null)
            return null;

        try
        {
            return ReadHeader(name, file);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            Log.Error($"The sound '{name}' cannot be played, save it as a WAV file with 16 bits: {exception.Message}");
            return null;
        }
    }

    /// <summary>A WAV file is a list of named blocks; "fmt " comes before "data", others may stand between.</summary>
    static SoundClip ReadHeader(string name, Stream file)
    {
        Span<byte> block = stackalloc byte[16];
        var format = new SDL_AudioSpec();
        file.Position = HeaderSize;
        while (true)
        {
            file.ReadExactly(block[..8]);
            var isData = block.StartsWith("data"u8);
            var isFormat = block.StartsWith("fmt "u8);
            var length = BinaryPrimitives.ReadUInt32LittleEndian(block[4..]);
            var next = file.Position + length + length % 2;
            if (isData && format is { freq: > 0, channels: > 0 })
                return new SoundClip(name, format, file.Position, PlayableSize(name, format, length, file.Length - file.Position));
            if (isFormat)
            {
                file.ReadExactly(block);
                format = ReadFormat(block);
            }
            file.Position = next;
        }
    }

    /// <summary>A file that was cut off plays as far as it goes. The device takes no half sample.</summary>
    static int PlayableSize(string name, SDL_AudioSpec format, long promised, long present)
    {
        if (present < promised)
            Log.Warning($"The sound '{name}' is cut off: its file holds {present} of {promised} bytes.");
        var size = (int)Math.Min(promised, present);
        return size - size % (format.channels * sizeof(short));
    }

    static SDL_AudioSpec ReadFormat(ReadOnlySpan<byte> block)
    {
        var kind = BinaryPrimitives.ReadUInt16LittleEndian(block);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(block[14..]);
        if (kind != 1 || bits != 16)
            throw new InvalidDataException($"it has format {kind} with {bits} bits");

        return new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_S16LE,
            channels = BinaryPrimitives.ReadUInt16LittleEndian(block[2..]),
            freq = BinaryPrimitives.ReadInt32LittleEndian(block[4..]),
        };
    }
}
