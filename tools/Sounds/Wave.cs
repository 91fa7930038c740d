/*
 * Converts samples, with 1.0 as full scale, to a mono 16-bit WAV and back. Both directions build
 * the 44-byte header with the same method: writing puts it before the samples, reading demands it
 * byte for byte. Amplifying returns a new record and clips nothing; that waits until the bytes are
 * written.
 */
using System.Buffers.Binary;
using System.Text;

namespace Cellora.Synthesis;

/// <summary>One channel of 16-bit samples as it lies in a WAV file.</summary>
sealed record Wave(int Rate, double[] Samples)
{
    const int HeaderSize = 44;

    public Wave Amplify(double decibels)
    {
        // 20 dB multiplies by 10, 0 dB by 1, -20 dB by 0.1.
        var factor = Math.Pow(10, decibels / 20);
        return this with { Samples = [.. Samples.Select(sample => sample * factor)] };
    }

    public byte[] ToBytes()
    {
        var bytes = new byte[HeaderSize + (Samples.Length * 2)];
        Header(Rate, Samples.Length).CopyTo(bytes, 0);
        for (var i = 0; i < Samples.Length; i++)
        {
            // 1.0 becomes 32767; 2.0 would give 65534, which no short holds, so it is clamped to
            // 32767.
            var sample = (short)Math.Clamp(Math.Round(Samples[i] * short.MaxValue), short.MinValue, short.MaxValue);
            BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(HeaderSize + (i * 2)), sample);
        }
        return bytes;
    }

    /// <summary>Reads back what <see cref="ToBytes"/> wrote, and refuses anything else.</summary>
    public static Wave FromBytes(ReadOnlySpan<byte> bytes)
    {
        // Input shorter than a header gets rate 0, which the check below rejects.
        var rate = bytes.Length < HeaderSize ? 0 : BinaryPrimitives.ReadInt32LittleEndian(bytes[24..]);
        var samples = new double[Math.Max(0, bytes.Length - HeaderSize) / 2];
        // The expected sizes come from the actual length, so a file cut short by a sample fails
        // too.
        if (rate <= 0 || !bytes.StartsWith(Header(rate, samples.Length)))
            throw new InvalidDataException("not a WAV file with one channel of 16 bits");
        for (var i = 0; i < samples.Length; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(bytes[(HeaderSize + (i * 2))..]) / (double)short.MaxValue;
        return new(rate, samples);
    }

    static byte[] Header(int rate, int samples)
    {
        using var stream = new MemoryStream(HeaderSize);
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // The size leaves out the first 8 bytes: 10 samples give 36 + 20 = 56.
        writer.Write(HeaderSize - 8 + (samples * 2));
        writer.Write("WAVEfmt "u8);
        writer.Write(16); // size of the format block
        writer.Write((short)1); // plain samples
        writer.Write((short)1); // one channel
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples * 2);
        return stream.ToArray();
    }
}
